using Tolvik.Engine;

namespace Tolvik.Games.Grade6.ChocolateShapes;

/// <summary>One mould. Its labels bear the question's measures.</summary>
public sealed class P330_Shape : Behaviour
{
    private const float FillTime = 0.5f;

    public P330_ShapeEnum kind;
    public Sprite fill;

    /// <summary>How full it gets with a wrong amount.</summary>
    public float wrongFillValue = 0.5f;

    public Label[] labels = [];

    /// <summary>What each label shows.</summary>
    public Measure[] measures = [];

    public void SetData(string h1, string w1, string h2, string w2)
    {
        foreach (var (label, measure) in labels.Zip(measures))
            label.Text = measure switch { Measure.H1 => h1, Measure.W1 => w1, Measure.H2 => h2, _ => w2 };
    }

    public void ResetFill() => fill.Object.FillTo(0, 0);

    public void PlayFill(bool isCorrect) => fill.Object.FillTo(isCorrect ? 1 : wrongFillValue, FillTime, Ease.Out);
}

/// <summary>The heights and widths that a question names.</summary>
public enum Measure { H1, W1, H2, W2 }
