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
}
