import { action, computed, makeObservable, observable, observableRef } from 'mobx'
import {
  COMMODITY_FUTURE,
  COMMODITY_PERPETUAL,
  COMMODITY_SPOT,
  type CommodityKind,
} from './trading/commodities'

export type Group = { name: string; list: string[] }
/** What this store reads of an engine's quote row; rows change in place. */
export type Row = { code: string }
type Table = Record<string, Row>
type Groups = Record<string, Row[]>
export type PerpetualInfo = { code: string; flagPrice?: unknown; indexPrice?: unknown; fundRate?: unknown }

const mapOf = (groups: Group[]) => Object.fromEntries(groups.map(({ name, list }) => [name, list]))
const rowsOf = (table: Table, { list }: Group) => list.flatMap((key) => table[key] ?? [])
const codesOf = (groups: Groups) =>
  Object.values(groups)
    .flatMap((rows) => rows.map(({ code }) => code))
    .join(',')

/** The session's flags, the products by group and zone, and their quote rows, for the whole app. */
class GlobalStore {
  loading = false
  isDemo = false
  login = false
  token: string | null = null
  /** Which engines have finished their start. */
  cfd = false
  spot = false
  perpetual = false
  appState = ''
  /** Counts logins, so that a late response from before a login can be recognised. */
  loginTurn = 0
  /** Quote rows by group. Replaced as a whole; views that render rows also read the change counter. */
  data: Groups = {}
  dataSpot: Groups = {}
  dataPerpetual: Groups = {}
  countData = 0
  countData_Spot = 0

  /** How many wait for an answer under the loading overlay. */
  private waiting = 0
  private zones: Group[] = []
  private groups: Group[] = []
  private spotGroups: Group[] = []
  private perpetualGroups: Group[] = []
  private readonly rows: Table = {}
  private readonly favor: Record<CommodityKind, string[]> = {
    [COMMODITY_FUTURE]: [],
    [COMMODITY_SPOT]: [],
    [COMMODITY_PERPETUAL]: [],
  }

  constructor() {
    makeObservable<this, 'zones' | 'groups'>(this, {
      loading: observable,
      isDemo: observable,
      login: observable,
      token: observable,
      cfd: observable,
      spot: observable,
      perpetual: observable,
      appState: observable,
      data: observableRef,
      dataSpot: observableRef,
      dataPerpetual: observableRef,
      countData: observable,
      countData_Spot: observable,
      zones: observableRef,
      groups: observableRef,
      zone: computed,
      group: computed,
      hasToken: computed,
      setLoading: action,
      addWaiting: action,
      setLogin: action,
      setToken: action,
      setIsDemo: action,
      setAppState: action,
      initCFD: action,
      initSpot: action,
      initPerpetual: action,
      addZone: action,
      addGroup: action,
      replaceGroup: action,
      addData: action,
      addDataSpot: action,
      addDataPerpetual: action,
      updateDataPerpetualData: action,
      updateDataPerpetualInfo: action,
      updateData: action,
      updateDataSpot: action,
    })
  }

  /** The overlay stays until the last of those who wait has its answer. */
  setLoading(loading: boolean) {
    this.loading = loading || this.waiting > 0
  }

  addWaiting(change: 1 | -1) {
    this.waiting += change
    this.setLoading(false)
  }

  setLogin(login: boolean) {
    if (login && !this.login) this.loginTurn += 1
    this.login = login
  }

  /** Whatever has been asked for or pressed so far is over. */
  endLogin() {
    this.loginTurn += 1
  }

  setToken(token: string | null) {
    this.token = token
  }

  setIsDemo(isDemo: boolean) {
    this.isDemo = isDemo
  }

  setAppState(appState: string) {
    this.appState = appState
  }

  initCFD() {
    this.cfd = true
  }

  initSpot() {
    this.spot = true
  }

  initPerpetual() {
    this.perpetual = true
  }

  /** `loginTurn` for views, which draw again when it changes: the count is not observable, but the flag is. */
  get shownLoginTurn() {
    void this.login
    return this.loginTurn
  }

  get hasToken() {
    return !!this.token
  }

  get zone() {
    return this.zones
  }

  get group() {
    return this.groups
  }

  get groupMap() {
    return mapOf(this.groups)
  }

  get spotGroup() {
    return this.spotGroups
  }

  get spotGroupMap() {
    return mapOf(this.spotGroups)
  }

  get perpetualGroup() {
    return this.perpetualGroups
  }

  get perpetualGroupMap() {
    return mapOf(this.perpetualGroups)
  }

  /** The perpetual rows by group and code. */
  get perpetualDataMap() {
    return Object.fromEntries(
      this.perpetualGroups
        .filter(({ name }) => this.dataPerpetual[name])
        .map(({ name }) => [
          name,
          Object.fromEntries((this.dataPerpetual[name] ?? []).map((row) => [row.code, row])),
        ]),
    )
  }

  /** Every row of every engine by its key. */
  get dataTotal() {
    return this.rows
  }

  addZone(name: string, list: string[]) {
    this.zones = [...this.zones, { name, list }]
  }

  addGroup(name: string, list: string[]) {
    this.groups = [...this.groups, { name, list }]
  }

  addSpotGroup(name: string, list: string[]) {
    this.spotGroups = [...this.spotGroups, { name, list }]
  }

  addPerpetualGroup(name: string, list: string[]) {
    this.perpetualGroups = [...this.perpetualGroups, { name, list }]
  }

  replaceGroup(index: number, group: Group) {
    this.groups = this.groups.map((kept, at) => (at === index ? group : kept))
  }

  replaceSpotGroup(index: number, group: Group) {
    this.spotGroups = this.spotGroups.map((kept, at) => (at === index ? group : kept))
  }

  replacePerpetualGroup(index: number, group: Group) {
    this.perpetualGroups = this.perpetualGroups.map((kept, at) => (at === index ? group : kept))
  }

  addData(table: Table) {
    Object.assign(this.rows, table)
    this.data = this.filled(this.data, table, [...this.groups, ...this.zonesNamed('deriv', 'ustock')])
    this.updateData()
  }

  addDataSpot(table: Table) {
    Object.assign(this.rows, table)
    this.dataSpot = this.filled(this.dataSpot, table, [...this.spotGroups, ...this.zonesNamed('spot')])
    this.updateDataSpot()
  }

  addDataPerpetual(table: Table) {
    Object.assign(this.rows, table)
    this.dataPerpetual = this.filled(this.dataPerpetual, table, this.perpetualGroups)
  }

  updateDataPerpetualData(table: Table) {
    this.dataPerpetual = this.filled({}, table, this.perpetualGroups)
  }

  /** Writes a contract's mark price, index price and funding rate onto its row and publishes the row's groups. */
  updateDataPerpetualInfo({ code, flagPrice, indexPrice, fundRate }: PerpetualInfo) {
    const row = this.rows[code]
    if (!row) return
    Object.assign(row, { flagPrice, indexPrice, fundRate })
    const groups = { ...this.dataPerpetual }
    for (const name in groups) if (groups[name]!.includes(row)) groups[name] = groups[name]!.slice()
    this.dataPerpetual = groups
  }

  /** Increments the margin rows' change counter, once per frame. */
  updateData() {
    this.countData = this.countData >= 10000000 ? 1 : this.countData + 1
  }

  updateDataSpot() {
    this.countData_Spot = this.countData_Spot >= 100000 ? 0 : this.countData_Spot + 1
  }

  /** The codes of all known rows, joined by ",", for subscribing. */
  getSymbol() {
    return codesOf(this.data)
  }

  getSpotSymbol() {
    return codesOf(this.dataSpot)
  }

  getPerpetualSymbol() {
    return this.perpetualGroups.flatMap(({ list }) => list).join(',')
  }

  addFavor(codes: string | string[], kind: CommodityKind) {
    this.favor[kind]?.push(...[codes].flat())
  }

  removeFavor(code: string, kind: CommodityKind) {
    if (this.favor[kind]) this.favor[kind] = this.favor[kind].filter((kept) => kept !== code)
  }

  private zonesNamed(...names: string[]) {
    return names.flatMap((name) => this.zones.find((zone) => zone.name === name) ?? [])
  }

  private filled(before: Groups, table: Table, groups: Group[]): Groups {
    return { ...before, ...Object.fromEntries(groups.map((group) => [group.name, rowsOf(table, group)])) }
  }
}

export const Store = new GlobalStore()
