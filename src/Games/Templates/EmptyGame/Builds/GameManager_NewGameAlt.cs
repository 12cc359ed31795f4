using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.TemplateGames.EmptyGame;

/// <summary>A build that changes its questions behind a cover.</summary>
public sealed class GameManager_NewGameAlt : GameManager_Template
{
    public ScreenCover spriteScreenCover;

    public GameManager_NewGameAlt() => (feedbackTime, tutorialFeedbackTime, timeBeforeScore, timeAfterScore) = (1, 1, 0, 0);

    protected override ResponseQuestion_Example TutorialQuestion => new() { id = "0", question = "What is this question?", answer = "0", difficulty = "1" };

    protected override bool ShowsRightAnswer => false;

    protected override bool ScoreComesFirst => true;

    protected override void GenerateDummyQuestions() =>
        dummyQuestionList = [.. Enumerable.Range(0, 5).Select(i => new ResponseQuestion_Example { id = $"{i}", question = "Solve this equation!", answer = "1", difficulty = "1" })];

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_Example question)
    {
        yield return Wait.For(base.BringIn(question));
        StartRoutine(spriteScreenCover.ScreenCoverFadeOut());
        yield return 1;
    }

    protected override IEnumerator<Wait> TakeOut(ResponseQuestion_Example question, bool isRight)
    {
        StartRoutine(spriteScreenCover.ScreenCoverFadeIn());
        yield return 1;
    }
}
