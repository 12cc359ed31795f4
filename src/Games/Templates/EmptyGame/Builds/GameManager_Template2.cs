using Tolvik.Engine;

namespace Tolvik.Games.TemplateGames.EmptyGame;

/// <summary>A plain build with a tutorial. The card follows its sound.</summary>
public sealed class GameManager_Template2 : GameManager_Template
{
    public GameManager_Template2() => (tutorialFeedbackTime, timeBeforeScore, timeAfterScore) = (1.5f, 0, 0);

    protected override ResponseQuestion_Example TutorialQuestion => new() { id = "0", question = "1 + 1", answer = "2" };

    /// <summary>The two built-in questions of a template.</summary>
    public static List<ResponseQuestion_Example> DummyQuestions() =>
        [new() { id = "1", question = "1", answer = "1", difficulty = "1" }, new() { id = "2", question = "1", answer = "1", difficulty = "1" }];

    protected override bool ShowsScoreInPlay => false;

    protected override void GenerateDummyQuestions() => dummyQuestionList = DummyQuestions();

    protected override IEnumerator<Wait> ShowFeedback(bool isRight) => ShowSoundThenCard(isRight);
}
