using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.VirusGrid;

/// <summary>The infected screen: a band of columns, a band of rows, and the viruses where they meet.</summary>
public sealed class P33_ScreenScript_316 : Behaviour
{
    public const int Pitch = 58;

    private const float BetweenChanges = 0.01f;

    /// <summary>Carries all cells and labels, and fades them in.</summary>
    public SceneObject screenObject;

    /// <summary>Row by row from the upper left.</summary>
    public P33_FilledGridScript_316[] cells = [];

    /// <summary>How much each band is, at its end.</summary>
    public Label finalScreenDecimalVLabelClass, finalScreenDecimalHLabelClass;

    /// <summary>The viruses over all cells, with "?" until the question is over.</summary>
    public Label fraction;

    private TenthsProduct product = new(1, 1);

    public static CellLayout Layout { get; } = new(TenthsProduct.Side, TenthsProduct.Side, Pitch) { RowsRunDown = true };

    private IEnumerable<P33_FilledGridScript_316> Filled => product.Cells.Select(At);

    private IEnumerable<P33_FilledGridScript_316> Viruses => product.Cells.Where(product.HasVirus).Select(At);

    public void ResetScreen100()
    {
        foreach (var cell in cells)
            cell.Object.Hide();
        screenObject.FadeTo(0, 0);
        (finalScreenDecimalVLabelClass.Text, finalScreenDecimalHLabelClass.Text, fraction.Text) = ("", "", "");
    }

    public void SetUpScreenDetail100(TenthsProduct asked)
    {
        const int beside = 52;
        product = asked;
        foreach (var cell in asked.Cells)
            At(cell).Register(cell.Column < asked.Columns ? VirusArt.Columns : VirusArt.Rows, isShown: cell.Column < asked.Columns);
        fraction.ShowSum("?/100");
        finalScreenDecimalVLabelClass.Text = TenthsProduct.Decimal(asked.Columns);
        finalScreenDecimalVLabelClass.At((asked.Columns * Pitch - Layout.Size.X) / 2, Layout.Size.Y / 2 + beside / 2f + 4);
        finalScreenDecimalHLabelClass.At(Layout.Size.X / 2 + beside, (Layout.Size.Y - asked.Rows * Pitch) / 2);
    }

    public void PlayOnScreenAnimation() => screenObject.FadeTo(1, 0.2f);

    public IEnumerator<Wait> StartOnFinalHorizontalAndVirusGridAnimation()
    {
        finalScreenDecimalHLabelClass.Text = TenthsProduct.Decimal(product.Rows);
        foreach (var cell in product.Cells.Where(cell => cell.Column >= product.Columns))
            At(cell).ShowGridSprite();
        yield return 0.2f;
        foreach (var virus in Viruses)
            virus.SetUpVirusSprite(VirusArt.Crossing);
    }

    public void PlayOnGridStatusIcon()
    {
        foreach (var cell in Filled)
            cell.ShowGridStatusIcon();
    }

    /// <summary>The right number finds the viruses. A wrong one hits whatever comes first, and they spread.</summary>
    public IEnumerator<Wait> StartGridTolvAnimation(int amount, bool isCorrect)
    {
        const float struck = 3, counting = 1.8f;
        var filled = Filled.ToList();
        foreach (var cell in amount > filled.Count ? filled : isCorrect ? Viruses : filled.Take(amount))
            StartRoutine(cell.StartTolvAnimation());
        yield return struck;
        if (isCorrect)
            // A change would take back the swelling, so each virus is counted after its own.
            After(BetweenChanges, () => this.OneByOne(Viruses.Index(), counting, virus =>
            {
                virus.Item.icon.Object.Pop(1.6f);
                fraction.ShowSum($"{virus.Index + 1}/100");
            }));
        foreach (var cell in isCorrect ? Viruses : filled)
        {
            if (isCorrect)
                cell.ChangeToAI();
            else
                cell.ChangeToVirus();
            yield return BetweenChanges;
        }
    }

    private P33_FilledGridScript_316 At(Cell cell) => cells[cell.Row * TenthsProduct.Side + cell.Column];
}
