using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade5.CakeEaters;

/// <summary>The plain build. The score is written as soon as the cake is served.</summary>
public sealed class GameManager_P313 : EatersGame
{
    private const int PointsPerCake = 1000;

    public GameManager_P313() => (feedbackTime, tutorialFeedbackTime, timeBeforeScore, timeAfterScore) = (2.5f, 2.5f, 0, 0);

    protected override bool ShowsScoreInPlay => false;

    /// <summary>After a mistake in the tutorial the next touch brings its first step back.</summary>
    protected override void Update()
    {
        if (IsOpen && tutorialSteps!.retryStep!.Active && Pointer.Pressed())
            tutorialSteps.ShowAgain(0);
    }

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P312 record, bool isRight)
    {
        // This answer is counted when the cake has been served.
        if (isRight && !IsTutorial)
            SetUserScore($"{(userCorrectCount + 1) * PointsPerCake}");
        return base.ShowOutcome(record, isRight);
    }
}

/// <summary>The adaptive build. A mistake is followed by the whole cake, cut into shares.</summary>
public sealed class GameManager_P313_AL : EatersGame
{
    private const float Enjoying = 1;

    public SolvedCake solved;

    public GameManager_P313_AL() => totalGameTime = 360;

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P312 record, bool isRight)
    {
        yield return Wait.For(base.ShowOutcome(record, isRight));
        if (isRight)
            yield return Enjoying;
    }

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion_P312 record)
    {
        panel.corrAnsUi_qLabel().ShowTerm("Count the parts of the whole cake");
        solved.Show(Share);
    }

    protected override IEnumerator<Wait> ShowOnPanel(CorrectAnswerDisplay panel, ResponseQuestion_P312 record) => solved.RunCutting(Share);
}
