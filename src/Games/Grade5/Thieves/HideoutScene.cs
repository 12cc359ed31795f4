using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.Thieves;

[Planet("302", GameBuild.Adaptive, typeof(P25_GameManager_302_AL))]
[Planet("302", GameBuild.Plain, typeof(P25_GameManager_302))]
sealed class HideoutScene : ThievesScene<HideoutGame, ResponseQuestion_P302>
{
    private const int MostThieves = 5, FaceSize = 124;

    protected override Place Place => Backdrops.Street(seed: 2);

    protected override Cast.Creature Chief => ThievesArt.Inspector;

    protected override Tint Wall => Tint.Orange;

    protected override Picture Cells(CellLayout layout) => ThievesArt.Windows(layout);

    protected override string FirstTask => HideoutGame.Find;

    protected override void QuestionPanel(HideoutGame game) =>
        game.buttons = [.. Enumerable.Range(0, MostThieves).Select(i => SuspectButton(game, i))];

    protected override void Explain(HideoutGame game)
    {
        Instruction("Tap a thief. Count across, then up, and swipe his aim there.", () => Finding("(3, 2)"));
        game.idleHint = IdleHint(() => game.ButtonsInPlay.Where(button => !button.IsTapOnce).ToArray() is { Length: > 0 } hidden
            ? Gesture.Choose(hidden.Select(button => button.Object))
            : Swiping());
    }

    private P25_ButtonScript_302 SuspectButton(HideoutGame game, int thief)
    {
        const int width = P25_ButtonScript_302.Width, height = P25_ButtonScript_302.Height, faceY = 42, wordsY = -62;
        var part = Part<P25_ButtonScript_302>($"suspect {thief + 1}");
        part.gameManagerScript = game;
        using var _ = Inside(part);
        part.aimSpriteObject = Sprite("aim", Look.Rounded(width + 22, height + 22, 58)).Tinted(ThievesArt.Colours[thief].Lower).Object;
        using (Inside(Button("button", 0, 0, Look.Tile(Tint.White), "", width, height).Calls(part.OnClickButton)))
        {
            part.unrevealSpriteObject = Sprite("cover", ThievesArt.Hidden(FaceSize), 0, faceY).Deep(2).Object;
            part.suspectSpriteObject = Sprite("face", ThievesArt.Portrait(thief, FaceSize), 0, faceY).Deep(2).Hidden().Object;
            var letters = Letters.Heading with { Size = 70 };
            part.xLabelObject = Text("x", "", -38, wordsY, letters, 56, 80).Deep(2);
            Text("comma", ",", 0, wordsY, letters, 18, 80).Deep(2);
            part.yLabelObject = Text("y", "", 38, wordsY, letters, 56, 80).Deep(2);
        }
        return part;
    }
}
