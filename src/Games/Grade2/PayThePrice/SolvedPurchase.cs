using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.PayThePrice;

/// <summary>On the panel after a mistake: the fewest pieces that pay the price, a row for each kind with what it is worth.</summary>
public sealed class SolvedPurchase : Behaviour
{
    private const float Height = 560, HighestRow = 150, PieceHeight = 156, Left = -300, RowWidth = 440, Beat = 0.5f;

    /// <summary>One for each kind of money.</summary>
    public SolvedRow[] rows = [];

    public void Show(Purchase purchase)
    {
        var pieces = purchase.Solution;
        var pitch = MathF.Min(HighestRow, Height / pieces.Count);
        var size = pitch / PieceHeight * 0.94f;
        foreach (var (i, row) in rows.Index())
        {
            row.Place.Hide();
            row.Pieces.DestroyChildren();
            if (i >= pieces.Count)
                continue;
            var (kind, count) = pieces[i];
            row.Place.LocalPosition = new(0, ((pieces.Count - 1) / 2f - i) * pitch, 0);
            row.Count.Text = $"{count}";
            row.Worth.Text = $"= {new Money(kind.Cents * count)}";
            var width = kind.Width * size;
            var apart = MathF.Min(width + 10, (RowWidth - width) / Math.Max(1, count - 1));
            for (var piece = 0; piece < count; piece++)
                Add(row, kind, Left + width / 2 + piece * apart, size);
        }
    }

    public IEnumerator<Wait> RunPaying()
    {
        foreach (var row in rows.Where(row => row.Pieces.ChildCount > 0))
        {
            row.Place.Show();
            row.Place.Pop();
            Feel.Hear("coin");
            yield return Beat;
        }
    }

    private static void Add(SolvedRow row, Cash kind, float x, float size)
    {
        var piece = row.Template.Object.Copy(row.Pieces).Get<Sprite>();
        piece.Become(kind.Picture);
        (piece.Object.LocalPosition, piece.Object.LocalScale) = (new(x, 0, 0), new(size));
        piece.Object.Show();
    }
}

/// <param name="Template">To be copied for each piece.</param>
public sealed record SolvedRow(SceneObject Place, SceneObject Pieces, Sprite Template, Label Count, Label Worth);
