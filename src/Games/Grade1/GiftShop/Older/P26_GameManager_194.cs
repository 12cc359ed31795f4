using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.GiftShop;

/// <summary>The plain build: each question brings its own level, some gifts have rounded corners, and there is a tutorial.</summary>
public sealed class P26_GameManager_194 : GiftGame
{
    private const float Beat = 1, Praise = 1.5f, CoverClosing = 0.5f, BeforeClosingCard = 0.1f;

    private bool isTutorialRetry;

    public P26_GameManager_194() => timeBeforeScore = timeAfterScore = 0;

    protected override Pace Waits { get; } = new(WishComing: 0.5f, AfterWish: 1, LidsComing: 1, LidsFalling: 2, Crosses: 2);

    protected override ResponseQuestion_P194 TutorialQuestion => BuiltInQuestions.First();

    protected override bool ProgressComesFirst => true;

    protected override bool ShowsScoreInPlay => false;

    protected override GiftOrder Deal(FlatShape wanted, ResponseQuestion_P194 question)
    {
        var level = question.Level() is >= 1 and <= 5 and var own ? own : CurrentLevel;
        return GiftRules.Deal(wanted, level, GiftRules.PlainMisfits, GameRandom.Dice);
    }

    protected override string NameOf(ShapeType kind) => $"{kind}";

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_P194 question) =>
        IsTutorial && isTutorialRetry ? ResetQuestionForTutorial() : base.BringIn(question);

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P194 question, bool isRight)
    {
        yield return Wait.For(IsTutorial ? RunTutorialOutcome(isRight) : base.ShowOutcome(question, isRight));
        if (isRight)
            yield return IsTutorial ? BeforeClosingCard : Praise;
    }

    protected override IEnumerator<Wait> ShowFeedback(bool isRight)
    {
        if (!IsTutorial || !isRight)
            yield return Beat;
    }

    protected override IEnumerator<Wait> TakeOut(ResponseQuestion_P194 question, bool isRight)
    {
        if (IsTutorial)
            yield break;
        CloseShop(isRight, CoverClosing);
        SetUserScore($"{userCorrectCount * 1000}");
        yield return Beat;
    }

    /// <summary>Nobody is cross with a child who is still learning.</summary>
    private IEnumerator<Wait> RunTutorialOutcome(bool isRight)
    {
        if (isRight)
            LetCustomersReact(isHappy: true);
        yield return Beat;
        PlaySound(isRight ? winningSoundClip : losingSoundClip);
        (isTutorialRetry, openingCards) = (!isRight, []); // The story is told once.
        if (isTutorialRetry)
            tutorialSteps!.ShowRetryStep();
    }

    /// <summary>The same gifts go back on the shelves, and soon the first hint is there again.</summary>
    private IEnumerator<Wait> ResetQuestionForTutorial()
    {
        PutGiftsOnShelves();
        After(Beat, () => tutorialSteps!.ShowAgain(0));
        yield break;
    }
}
