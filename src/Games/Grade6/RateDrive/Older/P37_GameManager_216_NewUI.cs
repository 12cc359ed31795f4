using Tolvik.Engine;

namespace Tolvik.Games.Grade6.RateDrive;

/// <summary>The plain build.</summary>
public sealed class P37_GameManager_216_NewUI : RateGame
{
    private const float Rest = 0.5f, Closing = 0.5f, Covered = 1;

    public P37_GameManager_216_NewUI() => (feedbackTime, timeBeforeScore, timeAfterScore) = (1.5f, Rest, Covered);

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_P216 question)
    {
        // A second try keeps what was set.
        if (!IsTutorial || TimesAsked == 1)
            yield return Wait.For(base.BringIn(question));
    }

    protected override IEnumerator<Wait> RunPractice(bool isRight)
    {
        const float before = 0.3f, jumping = 2, arrived = 1;
        yield return before;
        if (!isRight)
            yield break;
        window.SpeedUp();
        yield return jumping;
        window.BrakeLoudly();
        yield return arrived;
    }

    protected override IEnumerator<Wait> RunArrival(bool isRight)
    {
        yield return Wait.For(base.RunArrival(isRight));
        if (!isRight)
            yield return Wait.For(RunTellingAmount());
    }

    protected override IEnumerator<Wait> TakeOut(ResponseQuestion_P216 question, bool isRight)
    {
        if (IsTutorial)
            yield break;
        rack.Close();
        After(Rest, () => StartRoutine(cover.Close(Closing)));
    }
}
