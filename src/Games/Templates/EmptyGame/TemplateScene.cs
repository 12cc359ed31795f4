using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.TemplateGames.EmptyGame;

// With a grade in place of "", the menus list the planet.
[Planet(Planet, GameBuild.Plain, typeof(GameManager_Template), "Template")]
class TemplateScene : MiniGameScene<GameManager_Template>
{
    public const string Planet = "901";

    protected override void Build(GameManager_Template game)
    {
        Backdrop(Backdrops.Evening());
        Task("How much is it?");
        using (Inside(Sprite("board", Look.Board(900, 560), 0, 210)))
        {
            using (Inside(Sprite("display", Look.Display(800, 220), 0, 130)))
                game.lblQuestion = Text("question", "", 0, 0, Letters.Number, 740, 180);
            Text("equals", "=", -160, -110, Letters.Heading with { Size = 130 }, 140);
            using (Inside(Sprite("answer", Look.Tile(Tint.Orange).Up(200, 200), 20, -116)))
                game.lblAnswer = Text("number", "?", 0, 10, Look.Tile(Tint.Orange).Letters(130), 170, 170);
        }
        using (Inside(Sprite("tray", Look.Tray(1020, 460), 0, -400)))
            foreach (var digit in Enumerable.Range(0, 10))
                Button($"digit {digit}", (digit % 5 - 2) * 194, digit < 5 ? 104 : -104, Look.Tile(digit), $"{digit}", 174, 186).Calls(() => game.Choose(digit));
        Button("submit", 0, -790, Look.Go, "GO!", 520, 170).Calls(game.TapButtonSubmit);
    }
}
