using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.RescueLine;

/// <summary>The oldest build. It always has a timer, its ruler never leaves, and its tutorial is the first real question.</summary>
public sealed class GameManagerP18 : RescueGame<ResponseQuestionsP18>
{
    private const float FlyBackTime = 0.2f, StretchTime = 0.2f;
    private const string storyTutorialText = "Locate the correct position!";

    private static readonly string[] storiesTxt129 =
    [
        "Oh hey there, little fella, we need your help to rescue some lost critters.",
        "We’ve doubled the search area to be able to rescue more of them critters.",
        "We’ve continued to expand our search area, but our system has a bit of a glitch.",
        "We have now expanded to 100% of the area! However, we have not fixed the glitch.",
        "There are more critters to be rescued, but our system coordinates are messed up!",
    ];

    public StoryCardManager panelStory;

    private bool hadTutorial;

    public GameManagerP18() =>
        (feedbackTime, tutorialFeedbackTime, timeBeforeScore, timeAfterScore, timeBeforeResult) = (1.5f, 2.9f, 1, 0, 0.3f);

    protected override ResponseQuestionsP18 TutorialQuestion => Records[0];

    protected override bool TimerIsForWholeGame => !Site.HasFractions;

    protected override bool TimeBonusRuns => timeBonus > 0 && currentGameStatus != GameStatus.GAME_ENDED;

    protected override bool ScorePulsesAlways => true;

    public void turnOnStory() => panelStory.SetStoryCardVariables(
        CurrentLevel, RescueSite.WholeNumbers, [.. Site.Creatures.Select(Resources.Picture)], storiesTxt129, storyTutorialText,
        CurrentLevel, "Redadu Vore Story", "Play Now - Redadu Vore");

    protected override void OnGameStarted() => StartRoutine(startAnim());

    protected override IEnumerator<Wait> TellStory()
    {
        turnOnStory();
        yield return Wait.While(() => panelStory.storyPanel.Active);
    }

    /// <summary>After the tutorial the game goes on with the second question, and takes a spare one for its last.</summary>
    protected override ResponseQuestionsP18 GetCurrentQuestion()
    {
        hadTutorial |= IsTutorial;
        return hadTutorial && !IsTutorial ? Records[(currentQuestionIndex + 1) % Records.Count] : base.GetCurrentQuestion();
    }

    protected override IEnumerator<Wait> BringIn(ResponseQuestionsP18 question)
    {
        ShowQuestion(question);
        ufo.find.Scaled(0);
        ufo.StopShining();
        ufo.marker.FlyTo(0, FlyBackTime);
        yield break;
    }

    protected override bool Judge(ResponseQuestionsP18 question) => AnswerText == question.answer;

    protected override string GetNextCreature() => GameRandom.Pick(Site.Creatures);

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestionsP18 question, bool isRight)
    {
        yield return Wait.For(ufo.Search(isRight ? Lost : GameRandom.Pick(Saucer.Trash), isRight));
        if (isRight)
            TakeAboard();
        else
            ufo.PeepOut(Lost, Line.XOf(Rescue.Mark));
    }

    private IEnumerator<Wait> startAnim()
    {
        ufo.Object.ScaleTo(new Vector3(1.1f, 1, 1), StretchTime);
        yield return StretchTime;
        ufo.Object.ScaleTo(1, StretchTime);
    }
}
