using Tolvik.Engine;

namespace Tolvik.Games.TemplateGames.EmptyGame;

/// <summary>A plain build with a tutorial, and with time for a show before the feedback.</summary>
public sealed class GameManager_Template2 : GameManager_Template
{
    public GameManager_Template2() => (feedbackTime, tutorialFeedbackTime, timeBeforeScore, timeAfterScore) = (1.5f, 1.5f, 0, 0);

    protected override ResponseQuestion_Example TutorialQuestion => new() { id = "0", question = "1 + 1", answer = "2" };

    /// <summary>The two built-in questions of a template.</summary>
    public static List<ResponseQuestion_Example> DummyQuestions() =>
        [new() { id = "1", question = "1", answer = "1", difficulty = "1" }, new() { id = "2", question = "1", answer = "1", difficulty = "1" }];

    protected override bool ShowsScoreInPlay => false;

    protected override void GenerateDummyQuestions() => dummyQuestionList = DummyQuestions();

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_Example question, bool isRight)
    {
        PlaySound(isRight ? winningSoundClip : losingSoundClip);
        yield return isRight ? 1 : 0.5f;
    }

    /// <summary>Shows the card alone: its sound was heard as the answer was given.</summary>
    protected override IEnumerator<Wait> ShowFeedback(bool isRight)
    {
        ShowCard(isRight);
        yield return feedbackTime;
    }
}
