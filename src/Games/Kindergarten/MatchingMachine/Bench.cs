using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.MatchingMachine;

/// <summary>Where A and B stand side by side: on two plinths, or in the pans of a balance where weight is asked.</summary>
public sealed class Bench : Behaviour
{
    public const int SideX = 245, BeamY = 356, PanY = 96;

    private const int Dip = 50;
    private const float TiltTime = 1;

    public Specimen a, b;
    public SceneObject leftBucket, RightBucket, beam;
    public Sprite pivotui2d;

    /// <summary>Stand, beam and pans.</summary>
    public SceneObject[] balance;

    private Experiment experiment;

    /// <summary>Prepares A and B, still hidden, and a level balance.</summary>
    public void SetUp(Experiment next)
    {
        experiment = next;
        foreach (var part in balance)
            part.Active = next.Measure == Measure.Weight;
        foreach (var (specimen, isGreater) in new[] { (a, next.IsBSmaller), (b, !next.IsBSmaller) })
        {
            specimen.Object.Hide();
            specimen.SetUp(next, isGreater);
        }
        Tilt(0, seconds: 0);
    }

    public void BringOn()
    {
        a.Object.Show();
        b.Object.Show();
    }

    public void Weigh(float seconds = TiltTime) =>
        Tilt(experiment.Measure == Measure.Weight ? Math.Sign(experiment.A - experiment.B) : 0, seconds);

    public void ShowArrows()
    {
        a.ShowArrows();
        b.ShowArrows();
    }

    /// <summary>B becomes like A in what the word says, which isn't all that differs.</summary>
    public void Try(Measure word) => b.Try(word, a.Amount);

    /// <summary>B becomes like A.</summary>
    public void Match()
    {
        b.ChangeTo(a.Amount);
        Tilt(0, TiltTime);
    }

    /// <summary>The difference as a still picture.</summary>
    public void Explain(Experiment shown)
    {
        SetUp(shown);
        BringOn();
        Weigh(seconds: 0);
        ShowArrows();
    }

    /// <param name="towardsA">1 where A is heavier, −1 where B is.</param>
    private void Tilt(int towardsA, float seconds)
    {
        var rest = experiment.Measure == Measure.Weight ? PanY : 0;
        leftBucket.MoveTo(-SideX, rest - towardsA * Dip, seconds, Ease.BackOut);
        RightBucket.MoveTo(SideX, rest + towardsA * Dip, seconds, Ease.BackOut);
        beam.SwingTo(towardsA * float.RadiansToDegrees(MathF.Atan2(Dip, SideX)), seconds, Ease.BackOut);
    }
}
