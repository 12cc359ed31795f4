using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.MatchingMachine;

/// <summary>A or B: one thing, with more or less of a measure. Its object stands at the thing's foot.</summary>
public sealed class Specimen : Behaviour
{
    public const string Coming = "ObjectIn", Failing = "ObjBFail";
    public const float ChangeTime = 0.8f;

    private const int ArrowGap = 34, FrameGap = 8;

    public Sprite body, glass, across, upright;

    /// <summary>Fits A. B wears the same one, so a child sees in which directions it is too large or too small.</summary>
    public Sprite frameOfA;
    public Animator motion;

    private Measure measure;

    /// <summary>From 0 for the lesser of a pair to 1 for the greater.</summary>
    [NotCopied] public float Amount { get; private set; }

    public void SetUp(Experiment experiment, bool isGreater)
    {
        measure = experiment.Measure;
        body.Picture = ThingArt.Of(measure, experiment.Thing);
        body.At(0, ThingArt.Lift(measure)).Object.ScaleTo(1, 0);
        glass.Object.Active = measure == Measure.Volume;
        var (least, most) = ThingArt.Sizes(measure);
        var size = experiment.IsBSmaller ? most : least;
        frameOfA.Object.Active = measure is Measure.Length or Measure.Height or Measure.Size;
        frameOfA.Picture = MachineArt.Frame(size.X + 2 * FrameGap, size.Y + 2 * FrameGap);
        frameOfA.UseNaturalSize();
        across.Object.Hide();
        upright.Object.Hide();
        Fit(isGreater ? 1 : 0);
    }

    public void ChangeTo(float amount) => Object.Count(Amount, amount, ChangeTime, Fit, Ease.InOut);

    /// <summary>It gets the other's length, height or size, whichever the word says. Its frame shows what is still different.</summary>
    public void Try(Measure word, float otherAmount)
    {
        if (!frameOfA.Object.Active)
            return;
        var (least, most) = ThingArt.Sizes(measure);
        var (own, other) = (Vector2.Lerp(least, most, Amount), Vector2.Lerp(least, most, otherAmount));
        var (stretch, growth) = word switch
        {
            Measure.Length => (own with { X = other.X }, 1),
            Measure.Height => (own with { Y = other.Y }, 1),
            Measure.Size => (own, measure == Measure.Length ? other.X / own.X : other.Y / own.Y),
            _ => (own, 1),
        };
        body.Object.ScaleTo(growth, ChangeTime);
        Object.Count(0, 1, ChangeTime, part => SizeBody(Vector2.Lerp(own, stretch, part)), Ease.InOut);
    }

    /// <summary>Arrows along what is measured. Weight and volume have none: balance and glass show them.</summary>
    public void ShowArrows()
    {
        frameOfA.Object.Hide();
        across.Object.Active = measure is Measure.Length or Measure.Size;
        upright.Object.Active = measure is Measure.Height or Measure.Size;
    }

    private void Fit(float amount)
    {
        Amount = amount;
        var (least, most) = ThingArt.Sizes(measure);
        var size = Vector2.Lerp(least, most, amount);
        SizeBody(size);
        across.At(0, size.Y + ArrowGap).Width = body.Width;
        upright.At(-size.X / 2 - ArrowGap, size.Y / 2).Height = body.Height;
    }

    private void SizeBody(Vector2 size) => (body.Width, body.Height) = ((int)size.X, (int)size.Y);
}
