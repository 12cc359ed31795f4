using Tolvik.Engine;

namespace Tolvik.Games.Shared;

/// <summary>A number line from one neighbour to the other, with a pointer over the number between them.</summary>
public sealed class RoundingRuler : Behaviour
{
    public NumberLine line;

    /// <summary>Over the number's place.</summary>
    public SceneObject pointer;

    /// <summary>Where the answer is told: the short way to the nearer one.</summary>
    public Sprite? way;

    /// <summary>On the panel with the right answer: the number, and the handle that stands at the nearer one.</summary>
    public Label? number;
    public SceneObject? answer;

    public void Show(Rounding asked)
    {
        const int marks = 10;
        line.Show(new(asked.Lower, asked.Upper, marks), numberEvery: 0, value => value.ToDecimal());
        var (from, to) = (XOf(asked.Number), XOf(asked.Answer));
        pointer.X = from;
        way?.At((from + to) / 2, 0).Width = (int)Math.Abs(to - from);
        number?.ShowSum(asked.Number.ToDecimal());
        answer?.X = to;
    }

    private float XOf(Fraction value) => (line.Scale.ShareOf(value) - 0.5f) * line.length;
}
