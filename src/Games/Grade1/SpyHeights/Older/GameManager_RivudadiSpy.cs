using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade1.SpyHeights;

/// <summary>The first-generation build: a story comes first, and a time bonus runs down while the child thinks.</summary>
public sealed class GameManager_RivudadiSpy : SpyHeightsGame
{
    public const string stringStoryText = "Agent, you'll need to get to the room where the Bad Guy Plans are being kept.";

    private const float RestAfterScore = 0.3f;

    public WaitingCard story;

    public GameManager_RivudadiSpy() => (timeBonus, feedbackTime, tutorialFeedbackTime) = (120, 1.2f, 1.2f);

    protected override bool ProgressComesFirst => true;

    protected override string AnswerText =>
        isIncorrect ? "Wrong! Picked wrong shape."
        : Asked.AsksForOrder ? "Order: " + string.Join(", ", Heights)
        : "Correct! Picked right shape.";

    protected override IEnumerator<Wait> TellStory() => story.ShowUntilTapped();

    /// <summary>At the first two levels the two kinds of question take turns.</summary>
    protected override void GenerateDummyQuestions()
    {
        dummyQuestionList = [.. Enumerable.Range(0, totalQuestions).Select(i =>
        {
            int[] shapes = [.. Enumerable.Range(0, SpyHeightsRules.ShapeCount)];
            GameRandom.Shuffle(shapes);
            var question = SpyHeightsQuestions.Question(Level, longest: Toss(i), ascending: Toss(i), shapes);
            question.id = $"{i}";
            return question;
        })];

        bool Toss(int turn) => (Level <= 2 ? turn % 2 : GameRandom.Range(0, 2)) == 0;
    }

    /// <summary>Bar and score follow the praise here, so that belongs to the outcome.</summary>
    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P213 question, bool isRight)
    {
        yield return Wait.For(base.ShowOutcome(question, isRight));
        yield return Wait.For(base.ShowFeedback(isRight));
    }

    protected override IEnumerator<Wait> ShowFeedback(bool isRight)
    {
        yield return RestAfterScore;
    }

    protected override IEnumerator<Wait> TakeOut(ResponseQuestion_P213 question, bool isRight) => spriteScreenCover.ScreenCoverFadeIn();
}
