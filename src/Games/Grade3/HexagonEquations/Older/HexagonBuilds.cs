using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.HexagonEquations;

/// <summary>Ten questions against one clock, which runs on through the feedback. A story comes first.</summary>
public abstract class RacingHexagonGame : HexagonGame
{
    public WaitingCard story;

    /// <summary>Seconds for the whole game.</summary>
    public float timerPerLvl = 360;

    protected RacingHexagonGame() => (timeBeforeScore, timeAfterScore) = (0, 0);

    public abstract string StoryText { get; }

    protected override float TimerSeconds => timerPerLvl;

    protected override bool TimerIsForWholeGame => true;

    protected override bool TimerRuns => currentGameStatus == GameStatus.GAME_STARTED && TimesAsked > 0;

    protected override TimeUp WhenTimeIsUp => TimeUp.End;

    protected override IEnumerator<Wait> TellStory() => story.ShowUntilTapped();

    /// <summary>Hides the progress bar, which has only five places, and shows the number of prizes.</summary>
    protected override void OnStart()
    {
        totalQuestions = RaceLength;
        UiManager_Tolvik.Instance!.progressBarPanel.Object.LocalScale = default;
    }
}

/// <summary>The plain builds write the true equation after a mistake.</summary>
public abstract class PlainHexagonGame : RacingHexagonGame
{
    private const float Reading = 2;

    public Label displayAnswerLabelObject;

    protected PlainHexagonGame() => feedbackTime = 1.5f;

    protected override void OnCounted(bool isRight) => displayAnswerLabelObject.Text = "";

    protected override void TellMistake()
    {
        base.TellMistake();
        displayAnswerLabelObject.ShowSum(Shown(Asked.Solution));
    }

    protected override IEnumerator<Wait> ShowFeedback(bool isRight)
    {
        yield return Wait.For(base.ShowFeedback(isRight));
        if (!isRight && !IsTutorial)
            yield return ReadAnswer(Reading);
    }
}

public sealed class P08_GameManager_119 : PlainHexagonGame
{
    public override string StoryText => planetID == "109" ? HexagonStories.Omega : HexagonStories.Treasure;

    protected override ResponseQuestion_P119 TutorialQuestion =>
        (isVizirozadurX ? HexagonQuestion.Of("2 X 2 = 4", "m") : HexagonQuestion.Of("7 - 1 = 6", "n")).ToRecord();
}

public sealed class P08_GameManager_133 : PlainHexagonGame
{
    public override string StoryText => HexagonStories.Bees;

    protected override ResponseQuestion_P119 TutorialQuestion => HexagonQuestion.Of("1430 + 1170 = 2600", "n").ToRecord();
}

static class HexagonStories
{
    public const string Treasure = "Help me solve these puzzles so we can get to the treasure on the other side!",
        Omega = "Whoa! It looks like they're doubly complicated, but they're actually simple to solve.",
        Different = "(Wait, something's different here.) What?",
        Bees = "Bzz! Bzz! Please help the bees solve the Riroze Dora puzzle!";
}
