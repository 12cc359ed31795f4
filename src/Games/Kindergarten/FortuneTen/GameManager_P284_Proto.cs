using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Kindergarten.FortuneTen;

/// <summary>The adaptive build: 40 seconds, every card and sum is spoken, and a lost deal is followed by its pairs.</summary>
public sealed class GameManager_P284_Proto : FortuneGame
{
    public const string IntroLine = "WelcomeToMyTent", QuestionLine = "CanYouFindTheCardPairs", Plus = "Plus";

    private const string Solution = "These pairs make 10";
    private const float BeforeWelcome = 0.5f, Breath = 0.3f, ClearTime = 0.3f;
    private const float NumberTime = 0.6f, PlusTime = 0.4f, SumLead = 0.2f, TutorialPairTime = 1.1f;

    /// <summary>Seconds before the score in normal mode.</summary>
    private const float RestAfterWinning = 2.5f, RestAfterLosing = EndingTime + 2;

    public VoiceOverAssetBundleHandler gameVoiceOverHandler, numberVoiceOverHandler, operatorVoiceOverHandler;
    public SolvedPairs solved;

    /// <summary>For a scene with a tutorial: shown when it is won.</summary>
    public SceneObject? tutorialsuccess;

    private bool isAbleQuestionAudio;

    public GameManager_P284_Proto() => totalGameTime = 660;

    /// <summary>From the frog's greeting on, except while a try or the end of a deal is shown.</summary>
    public override bool MayRepeatQuestion => isAbleQuestionAudio && !IsBetweenMoves;

    protected override float timelimit => 40;

    protected override string AnswerText => Deal.IsSolved ? Deal.FoundText : "Ran out of time";

    protected override void OnGreeting()
    {
        SpeakQuestion();
        isAbleQuestionAudio = true;
    }

    protected override void OnAnswerSubmitted() => isAbleQuestionAudio = false;

    protected override void OnPicked(FortuneCards card) => Say(card.Number);

    /// <summary>The swirls pulse for as long as the hand calls a child who waits.</summary>
    protected override void LateUpdate()
    {
        foreach (var card in cards)
            card.Call(idleHint?.preMotionHandObject is { Active: true });
    }

    protected override IEnumerator<Wait> TellSum(int first, int second) =>
        IsTutorial ? base.TellSum(first, second) : RunSpokenSum(first, second);

    protected override float SumTime(int sum) => IsTutorial && sum == Deal.Ten ? TutorialPairTime : base.SumTime(sum);

    protected override void EndTutorialQuestion(bool isRight)
    {
        tutorialsuccess?.Active = isRight;
        base.EndTutorialQuestion(isRight);
    }

    protected override IEnumerator<Wait> ShowFeedback(bool isRight)
    {
        ball.glowcolor.Object.Hide();
        if (isRight)
            PlaySound(Aha);
        ShowVerdict(isRight);
        yield return EndingTime;
    }

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion_P284 question)
    {
        panel.corrAnsUi_qLabel().ShowTerm(Solution);
        solved.Show(Deal);
    }

    protected override IEnumerator<Wait> ShowOnPanel(CorrectAnswerDisplay panel, ResponseQuestion_P284 question)
    {
        narrator.Say(Solution);
        yield break;
    }

    protected override IEnumerator<Wait> TakeOut(ResponseQuestion_P284 question, bool isRight)
    {
        timeBeforeScore = isRight ? RestAfterWinning : RestAfterLosing;
        if (isRight)
            yield break;
        hero.Answer(isRight);
        FadeCards(ClearTime);
    }

    private void Say(int number) => numberVoiceOverHandler.PlayVoiceOverByContext($"{number}");

    /// <summary>Says the two numbers in the order in which the cards were turned.</summary>
    private IEnumerator<Wait> RunSpokenSum(int first, int second)
    {
        Say(first);
        yield return NumberTime;
        operatorVoiceOverHandler.PlayVoiceOverByContext(Plus);
        yield return PlusTime;
        AddUp(first + second);
        yield return SumLead;
        Say(second);
        yield return NumberTime;
        Say(first + second);
        yield return SumTime(first + second) - PairShow.FlyTime;
    }

    protected override IEnumerator<Wait> RunIntroAudio()
    {
        yield return BeforeWelcome;
        yield return gameVoiceOverHandler.PlayVoiceOverByContext(IntroLine) + Breath;
    }

    protected override IEnumerator<Wait> RunQuestionAudio()
    {
        yield return gameVoiceOverHandler.PlayVoiceOverByContext(QuestionLine) + Breath;
    }
}
