using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.TemplateGames.EmptyGame;

// The menus list a planet that stands in planets.tsv. This one doesn't.
[Planet(Planet, GameBuild.Plain, typeof(GameManager_Template), "Template")]
class TemplateScene : GameScene<GameManager_Template>
{
    public const string Planet = "901";

    private const int BoardY = 240, TrayY = -420, KeysInRow = 5, KeyWidth = 170, KeyHeight = 186, Gap = 24;

    protected override void Build(GameManager_Template game)
    {
        Backdrop(Backdrops.Classroom(seed: 2));
        Task("How much is it?");
        Hero(Animals.Owl, x: -330, y: -190);
        Board(game);
        var keys = Keys(game);
        var go = Go(game.TapButtonSubmit, () => game.userAnswerInput != "");
        game.idleHint = IdleHint(() => Gesture.Choose(keys.Children).Until(go));
        Instruction("Tap the answer. Then tap GO!", TapExample("2 + 1 = ?", "3", "2", "3", "4"));
    }

    private void Board(GameManager_Template game)
    {
        var large = Letters.Heading with { Size = 130 };
        using (Inside(Sprite("board", Look.Board(660, 560), 170, BoardY)))
        {
            var display = Sprite("display", Look.Display(580, 220), 0, 130);
            using (Inside(display))
                game.lblQuestion = Sum("question", "", 0, 0, Letters.Number, width: 530, height: 180);
            ShownWithText(display, game.lblQuestion);
            Sum("equals", "=", -120, -110, large, width: 140, height: 170);
            using (Inside(Sprite("answer", Look.Field(200, 200), 60, -112)))
                game.lblAnswer = Sum("number", "?", 0, 2, large, width: 170, height: 170);
        }
    }

    private SceneObject Keys(GameManager_Template game)
    {
        using (Inside(Sprite("tray", Look.Tray(1000, 460), 0, TrayY)))
        {
            foreach (var digit in Enumerable.Range(0, 10))
            {
                var (row, column) = Math.DivRem(digit, KeysInRow);
                var (x, y) = ((column - 2) * (KeyWidth + Gap), (0.5f - row) * (KeyHeight + Gap));
                Button($"digit {digit}", x, y, Look.Tile(Tint.Blue), $"{digit}", KeyWidth, KeyHeight).Calls(() => game.Choose(digit));
            }
            return Here;
        }
    }
}
