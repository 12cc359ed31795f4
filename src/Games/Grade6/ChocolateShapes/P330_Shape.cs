using Tolvik.Engine;

namespace Tolvik.Games.Grade6.ChocolateShapes;

/// <summary>One mould. Its labels bear the question's measures.</summary>
public sealed class P330_Shape : Behaviour
{
    private const float FillTime = 0.5f;

    /// <summary>As it stands in the list, before a question gives its measures.</summary>
    public Mould mould;
    public Sprite form, fill, spill, lines;

    /// <summary>How full it gets with a wrong amount.</summary>
    public float wrongFillValue = 0.5f;

    /// <summary>One for each line of the mould, on a plate of its own.</summary>
    public Label[] labels = [];

    private Mould drawn;

    public void SetData(string h1, string w1, string h2, string w2)
    {
        drawn = mould.DrawnTo(measure => AreaTask.Number(Text(measure)));
        (form.Picture, fill.Picture) = (ChocolateArt.Form(drawn), ChocolateArt.Filling(drawn));
        (spill.Picture, lines.Picture) = (ChocolateArt.Spill(drawn), ChocolateArt.Lines(drawn));
        foreach (var (label, line) in labels.Zip(drawn.Lines))
        {
            label.Text = Text(line.Measure);
            label.Object.Parent!.LocalPosition = new(line.Label, 0);
        }

        string Text(Measure measure) => measure switch { Measure.H1 => h1, Measure.W1 => w1, Measure.H2 => h2, _ => w2 };
    }

    public void ResetFill()
    {
        fill.Object.FillTo(0, 0);
        spill.Object.Hide();
    }

    /// <param name="share">Of what it takes. More than all runs over the edge.</param>
    public void PlayFill(bool isCorrect, float share)
    {
        wrongFillValue = drawn.LevelOf(MathF.Min(share, 1));
        fill.Object.FillTo(isCorrect ? 1 : wrongFillValue, FillTime, Ease.Out);
        After(FillTime, () => spill.Object.Active = share > 1);
    }
}

/// <summary>The heights and widths that a question names.</summary>
public enum Measure { H1, W1, H2, W2 }
