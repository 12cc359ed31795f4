using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.ToyFactory;

[Planet("231", GameBuild.Adaptive, typeof(P44_GameManager_231_AL))]
[Planet("231", GameBuild.Plain, typeof(P44_GameManager_231_New))]
[Planet("231", GameBuild.First, typeof(P44_GameManager_231))]
[Planet("237", GameBuild.Adaptive, typeof(P44_GameManager_237_AL))]
[Planet("237", GameBuild.Plain, typeof(P44_GameManager_237_New))]
[Planet("237", GameBuild.First, typeof(P44_GameManager_237))]
sealed partial class ToyScene : GameScene<ToyGame>
{
    /// <summary>Of a part in the machine; on the tray it has its own size.</summary>
    private float InMachine => IsRatio ? 0.77f : 0.9f;

    private static readonly TextStyle Large = Letters.Heading with { Size = 110 };

    private bool IsRatio => Attribute.Id == "231";

    /// <summary>Gears and nuts are round; a nut with a measure is as wide as its words.</summary>
    private (int Width, int Height) PartSize => IsRatio ? (200, 200) : (306, 160);

    private Tint Paintwork => IsRatio ? Tint.Purple : Tint.Teal;

    protected override void Build(ToyGame game)
    {
        Backdrop(IsRatio ? Backdrops.Factory(seed: 4) : Backdrops.Shop(seed: 3));
        Task(IsRatio ? "Keep the ratio of gears to nuts" : "Make both sides equal", height: 150);
        game.board = SnapBoard();
        Machine(game);
        Tray(game);
        game.child = Hero(IsRatio ? Animals.Penguin.Wearing(Hat.Bobble) : Animals.Rabbit, 396, -938, 380);
        var go = Go(game.TrySubmit, () => game.board.IsFilled);
        if (game is P44_GameManager_231 oldest)
            OnlyWhileOpen(game, ResetButton(oldest.OnClickResetButton, -396, go.Object.Y));
        OnlyWhileOpen(game, game.board);
        Teach(game, go);
    }

    private PartFace Face(string name, float x, float y, int depth = 0)
    {
        var (width, height) = PartSize;
        var nut = ToyArt.Nut(width, height);
        var sprite = Sprite(name, nut, x, y).Deep(depth);
        var face = sprite.Object.Add(new PartFace { sprite = sprite, nut = nut, gear = ToyArt.Gear(height) });
        using (Inside(sprite))
            face.label = Text("amount", "", 0, 2, Letters.Heading with { Size = IsRatio ? 92 : 72 }, IsRatio ? 112 : 236, 110).Deep(depth);
        return face;
    }

    /// <summary>Between the two parts of a row. Both signs stand low in a line of text, so they are lifted to the parts' middle.</summary>
    private Label Sign(float y, TextStyle style)
    {
        var sign = Text("sign", IsRatio ? ":" : "=", 0, y, style, width: 100);
        sign.Pivot = new(0.5f, IsRatio ? 0.4f : 0.43f);
        return sign;
    }

    private void Tray(ToyGame game)
    {
        const float acrossX = 322, acrossY = 107;
        var tray = game.tray = Part<PartTray>("tray", 0, PartTray.Place);
        using var _ = Inside(tray);
        Sprite("board", Look.Board(1020, 466));
        tray.homes =
        [
            .. from y in (float[])[acrossY, -acrossY]
               from x in (float[])[-acrossX, 0, acrossX]
               select new Vector3(x, y, 0),
        ];
        tray.pieces = [.. tray.homes.Select((home, i) => SnapPiece(game.board, Face($"part {i + 1}", home.X, home.Y, depth: 1).sprite))];
    }
}
