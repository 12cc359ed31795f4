using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Shared;

public abstract partial class GameScene<T>
{
    private const int GearDepth = 4;

    /// <summary>A board of 1030 × 320 with two displays, and a tray of 900 × 280 with the three gears.</summary>
    /// <param name="fitted">Called when the child has let a gear go in the gap.</param>
    protected GearRack GearRack(IAsks game, Action fitted, float boardY, float trayY)
    {
        const int size = 230, apart = 285;
        var rack = Part<GearRack>("gear rack");
        var board = rack.board = SnapBoard();
        using (Inside(Sprite("machine", Look.Board(1030, 320), 0, boardY)))
        using (Inside(Group("face", 0, 8)))
        {
            (rack.left, rack.right) = (Side(-310), Side(310));
            rack.slot = SnapSlot(board, Sprite("slot", Look.Circle(size)).Tinted(0xB9C0EA));
            using (Inside(rack.missingGear = Sprite("missing gear", GearArt.Gear(size - 20, Tint.White)).Object))
                Sum("mark", "?", 0, 0, Letters.Heading with { Size = 120 }, 130, 150);
        }
        Sprite("tray", Look.Tray(900, 280), 0, trayY);
        rack.gears = [.. Relations.All.Select(Gear)];
        board.Changed.Add(() => rack.missingGear.Active = rack.Chosen is null);
        board.Dropped.Add(piece =>
        {
            if (piece.Slot is not null)
                fitted();
        });
        OnlyWhileOpen(game, board);
        return rack;

        SignGear Gear(Relation relation)
        {
            var face = GearPicture(relation, (relation - Relation.Equal) * apart, trayY, size);
            using var _ = Inside(face);
            return Here.Add(new SignGear
            {
                relation = relation, piece = SnapPiece(board, face), wheel = Here.Find("wheel")!,
                glow = Sprite("glow", Look.Glow(size * 1.6f)).Tinted(0xFFE07A).Faded(0).Deep(GearDepth - 1).Object,
                slash = Sprite("slash", GearArt.Slash(size)).Deep(GearDepth + 1).Hidden().Object,
            });
        }

        Label Side(float x)
        {
            using var _ = Inside(Sprite("display", Look.Display(370, 260), x));
            return Sum("side", "", 0, 0, Letters.Number with { Size = 170 }, 330, 230);
        }
    }

    /// <summary>The gear of a sign, as a picture that nobody can take.</summary>
    protected Widget GearPicture(Relation relation, float x, float y, int size)
    {
        var tint = GearArt.TintOf(relation);
        var face = Part<Widget>($"btn{relation}", x, y).Deep(GearDepth);
        (face.Width, face.Height) = (size, size);
        using var _ = Inside(face);
        Sprite("wheel", GearArt.Gear(size, tint)).Deep(GearDepth);
        var letters = Look.Tile(tint).Letters(MathF.Round(size * 0.7f));
        Text("sign", relation.Sign(), 0, 4, letters, size * 3 / 4, size * 9 / 10).Deep(GearDepth);
        return face;
    }
}
