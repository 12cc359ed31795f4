using Tolvik.Engine;
using Tolvik.Games.Shared.Gallery;

namespace Tolvik.Games.Shared;

[Scene("Gallery.DigitSheet")]
sealed class DigitSheetPage : PiecePage
{
    protected override void Place()
    {
        Backdrop(Backdrops.Classroom());
        Task("Swap digits, or fill them in", 150);
        var product = DigitSheet("product", 0, 210, 900, 740);
        product.Touched.Add(product.Swap);
        product.Show(WrittenSum.Rows("123x45"));
        foreach (var cell in product.Cells.Where(static cell => cell.Row == 2 || cell.Row == 4))
            cell.IsOpen = true;
        product.Swap(product[2, 1]);
        product.Swap(product[4, 0]);

        var board = SnapBoard();
        var sum = DigitSheet("sum", -210, -500, 560, 560, board);
        sum.headroom = 0.7f;
        sum.Show(WrittenSum.Rows("345+128"));
        CarryMarks(sum).Regroup("345+128");
        foreach (var cell in new[] { sum[1, 0], sum[2, 1] })
            (cell.IsOpen, cell.Digit) = (true, "");
        foreach (var (i, digit) in new[] { "7", "8", "4", "6" }.Index())
            SnapTile(board, $"tile {digit}", digit, 210 + i % 2 * 200, -390 - i / 2 * 230, Tint.Tiles[i], 180, 190);
    }
}
