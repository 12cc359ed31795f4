using Tolvik.Engine;

namespace Tolvik.Games.Grade5.MineralRefinery;

/// <summary>The plain build. A wrong product is put right where the child has entered it.</summary>
public sealed class GameManager_P314 : RefineryGame
{
    private const float TransitionTime = 0.5f;

    /// <summary>Dust, in which the next board takes the place of the last.</summary>
    public ParticleSystem transition;

    public GameManager_P314() => (totalGameTime, timeBeforeScore, timeAfterScore) = (300, 0, 0);

    protected override bool ScoreComesFirst => true;

    protected override IEnumerator<Wait> ShowFeedback(bool isRight)
    {
        if (!isRight && IsDugOut)
            PutRight();
        ShowVerdict(isRight);
        yield return isRight ? 2.5f : 3;
    }

    protected override IEnumerator<Wait> TakeOut(MineralRecord question, bool isRight)
    {
        transition.Object.Replay();
        yield return TransitionTime;
    }

    /// <summary>As it is written by hand: 2 1/16, 3/8, and 2 without a fraction.</summary>
    private void PutRight()
    {
        var (whole, rest) = (Asked.Product.Whole, Asked.Product.Rest);
        foreach (var (term, value) in new[]
        {
            (answer.whole!, whole), (answer.numerator, rest.Numerator), (answer.denominator, rest.Numerator == 0 ? 0 : rest.Denominator),
        })
        {
            term.label.Text = value == 0 ? "" : Tint.Red.Lower.Write($"{value}");
            term.label.Object.FadeTo(0, 0);
            term.label.Object.FadeTo(1, TransitionTime);
        }
    }
}
