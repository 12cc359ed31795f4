using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.AirshipParking;

/// <summary>The plain build, with a story and a tutorial. Each question says which formations come.</summary>
public sealed class P22_GameManager_195 : ParkingGame
{
    private const float CloudsComeBack = 0.5f;

    /// <summary>The right sum, over the field after a mistake.</summary>
    public DigitSheet displayAnswer;

    private IReadOnlyList<AirshipGroup> groups = [];

    public P22_GameManager_195() => (feedbackTime, tutorialFeedbackTime, timeBeforeScore, timeAfterScore) = (1.5f, 1, CloudsComeBack, 1);

    protected override int FormationLevel => IsTutorial ? 1 : Question.Level() ?? 1;

    protected override (float Scale, float Seconds) ScorePulse => (1, 0);

    /// <summary>A second try of the tutorial has the same groups.</summary>
    protected override IReadOnlyList<AirshipGroup> ChooseGroups() => groups = IsTutorial && groups.Count > 0 ? groups : base.ChooseGroups();

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_P195 question)
    {
        displayAnswer.Object.Hide();
        return base.BringIn(question);
    }

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P195 question, bool isRight)
    {
        if (IsTutorial)
        {
            yield return isRight ? 1.5f : 0;
            yield break;
        }
        yield return Wait.For(RunDeparture(isRight));
        if (!isRight)
        {
            displayAnswer.Show(Asked.Written);
            displayAnswer.Object.Show();
        }
        yield return isRight ? 2 : 4;
    }

    protected override IEnumerator<Wait> TakeOut(ResponseQuestion_P195 question, bool isRight)
    {
        if (!IsTutorial)
            After(CloudsComeBack, () => clouds!.ScaleTo(1, CloudsComeBack));
        yield break;
    }
}
