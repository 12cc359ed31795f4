using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Ungraded.RuneDoor;

/// <summary>The fraction laid down as often as the whole number says, and how many parts that is.</summary>
public sealed class SolvedProduct : Behaviour
{
    public const int MostDiscs = 12;

    private const int MostInRow = 6;

    /// <summary>The product stands behind the fractions, not below them.</summary>
    public bool isInLine;

    public Sprite[] discs = [];
    public Label product;
    public SceneObject? tick;

    private int count;

    public void SetUp(RuneQuestion question)
    {
        const int gap = 16, upperY = 125, middleY = 40, productRoom = 220;
        var (top, bottom) = (question.Fraction.Numerator, question.Fraction.Denominator);
        count = Math.Min(question.Whole, MostDiscs);
        var (inRow, firstY) = count > MostInRow ? ((count + 1) / 2, upperY) : (count, middleY);
        var size = count <= 4 ? 190 : inRow <= 5 ? 140 : 124;
        var pitch = size + gap;
        var middleX = isInLine ? -productRoom / 2 : 0;
        foreach (var (i, disc) in discs.Index())
        {
            var inThisRow = i < inRow ? inRow : count - inRow;
            disc.Become(Look.FractionDisc(top, bottom, size, Tint.Orange));
            disc.Object.LocalPosition = new(middleX + (i % inRow - (inThisRow - 1) / 2f) * pitch, firstY - i / inRow * pitch, 0);
            disc.Object.Hide();
        }
        if (isInLine)
            product.At(inRow * pitch / 2, middleY);
        product.ShowSum($"={question.Product}");
        product.Object.Hide();
        tick?.Hide();
    }

    public IEnumerator<Wait> RunCount()
    {
        const float step = 0.22f;
        foreach (var disc in discs.Take(count))
        {
            disc.Object.Show();
            disc.Object.Pop();
            Feel.Hear("tick");
            yield return step;
        }
        product.Object.Show();
        product.Object.Pop();
        tick?.Show();
    }
}
