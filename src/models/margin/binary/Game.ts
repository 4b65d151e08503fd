export class Game {
  inactive() {}
}
