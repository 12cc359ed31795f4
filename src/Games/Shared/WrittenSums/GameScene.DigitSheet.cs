using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Shared;

public abstract partial class GameScene<T>
{
    /// <summary>A sheet of paper of this size for a sum in columns. With a board, digits can be dragged to where one is missing.</summary>
    protected DigitSheet DigitSheet(string name, float x, float y, int width, int height, SnapBoard? board = null, Picture? paper = null)
    {
        const int margin = 36;
        var sheet = Part<DigitSheet>(name, x, y);
        var style = Letters.Heading with { Size = 100 };
        using (Inside(sheet))
        {
            if (paper is null)
                Card("paper", 0, -7, width, height);
            else
                Sprite("paper", paper, 0, -7);
            sheet.line = Sprite("line", Look.Line(width, 10)).Tinted(Tint.White.Ink).Hidden();
            sheet.sign = Label("sign", "", 0, 4, style, DigitCell.Size, DigitCell.Size).Hidden();
            var cell = sheet.template = Part<DigitCell>("cell").Hidden();
            cell.Object.Add(new BoxCollider { Size = new(DigitCell.Size) });
            using (Inside(cell))
            {
                var face = cell.face = Sprite("face", Look.Slot(128, 128));
                cell.label = Label("digit", "", 0, 4, style, 120, 130).Deep(1);
                cell.cover = Sprite("cover", null).Deep(1).Hidden();
                if (board is not null)
                {
                    cell.slot = SnapSlot(board, face);
                    cell.slot.pieceScale = 0.62f;
                }
            }
            cell.sheet = sheet;
        }
        (sheet.room, sheet.board) = (new(width - 2 * margin, height - 2 * margin), board);
        (sheet.holdSound, sheet.swapSound) = (Resources.Sound("pick-up"), Resources.Sound("snap"));
        return sheet;
    }

    /// <summary>For up to four places.</summary>
    protected CarryMarks CarryMarks(DigitSheet sheet)
    {
        const int size = Shared.CarryMarks.Size;
        using var _ = Inside(sheet);
        var marks = Part<CarryMarks>("carries");
        marks.sheet = sheet;
        using var __ = Inside(marks);
        marks.digits = [.. Enumerable.Range(0, 4).Select(place =>
        {
            var badge = Sprite($"to place {place}", Look.Circle(size)).Tinted(Tint.Orange.Ink);
            using var ___ = Inside(badge);
            var digit = Text("digit", "", 0, 2, Letters.Heading with { Size = 58, Color = Color.White }, size - 16, size);
            ShownWithText(badge, digit);
            PopsIn(badge);
            return digit;
        })];
        return marks;
    }
}
