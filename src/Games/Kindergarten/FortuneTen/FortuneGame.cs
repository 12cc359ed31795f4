using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.FortuneTen;

/// <summary>
/// A frog deals number cards and turns them over. The child finds all pairs that make 10 before the crystal ball is empty.
/// </summary>
public abstract partial class FortuneGame : SpeakingGame<ResponseQuestion_P284>
{
    /// <summary>How long a won or lost deal is shown.</summary>
    protected const float EndingTime = 2.5f;

    protected const string Aha = "fortune/aha";

    private const float LookTime = 0.5f, SumComesAfter = 1;

    /// <summary>One for each slot.</summary>
    public FortuneCards[] cards = [];
    public CrystalBall ball;
    public PairShow pairShow;
    public Hero hero;
    public Narrator narrator;

    protected FortuneGame() => feedbackTime = tutorialFeedbackTime = EndingTime;

    [NotCopied] public Deal Deal { get; private set; }

    /// <summary>The first card of a try, until the second is turned.</summary>
    [NotCopied] public FortuneCards? FirstPick { get; private set; }

    /// <summary>The seconds that are left. They run only while a card can be turned, also in the tutorial.</summary>
    [NotCopied] public float TimeLeft { get; private set; }

    public IEnumerable<FortuneCards> OnTable => cards.Where(card => card.Object.Active);

    protected abstract float timelimit { get; }

    protected override ResponseQuestion_P284 TutorialQuestion => new() { question = "6 ", answer = "=", difficulty = "1" };

    public bool Takes(FortuneCards card) => IsOpen && card != FirstPick;

    /// <summary>A tap on a card. The second one of a try hands both in.</summary>
    public void flip(FortuneCards card)
    {
        if (!Takes(card))
        {
            if (gamestart || IsOpen)
                AnswerInVain(card);
            return;
        }
        card.PickUp();
        PlaySound("card");
        OnPicked(card);
        if (FirstPick is { } first)
        {
            FirstPick = null;
            Lock(RunTry(first, card), then: SubmitIfSolved);
        }
        else
            FirstPick = card;
    }

    protected virtual void OnPicked(FortuneCards card) { }

    protected override void GenerateDummyQuestions() => dummyQuestionList = ResponseQuestion_P284.BuiltIn();

    protected override void Update()
    {
        if (!IsOpen || IsExplaining)
            return;
        TimeLeft = Math.Max(0, TimeLeft - GameClock.FrameTime);
        ball.timeball.FillAmount = TimeLeft / timelimit;
        if (TimeLeft == 0)
            TrySubmit();
    }

    protected override bool Judge(ResponseQuestion_P284 question) => Deal.IsSolved;

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P284 question, bool isRight)
    {
        if (isRight)
            ball.Foretell(Deal.Level);
        yield break;
    }

    protected override IEnumerator<Wait> ShowFeedback(bool isRight)
    {
        if (isRight)
            PlaySound(Aha);
        return base.ShowFeedback(isRight);
    }

    /// <summary>Runs while both cards of a try are held up.</summary>
    protected virtual IEnumerator<Wait> TellSum(int first, int second)
    {
        yield return SumComesAfter;
        AddUp(first + second);
        yield return SumTime(first + second) - PairShow.FlyTime;
    }

    /// <summary>Seconds from a sum until the next card can be turned.</summary>
    protected virtual float SumTime(int sum) => 1.2f;

    protected void AddUp(int sum)
    {
        pairShow.AddUp();
        PlaySound(sum == Deal.Ten ? "star" : "try-again");
        if (sum == Deal.Ten)
            hero.Answer(isRight: true);
        else
            hero.Think();
    }

    protected void FadeCards(float seconds)
    {
        foreach (var card in OnTable)
            card.Object.FadeTo(0, seconds);
    }

    private IEnumerator<Wait> RunTry(FortuneCards first, FortuneCards second)
    {
        var isPair = Deal.Try(first.Number, second.Number);
        yield return LookTime;
        yield return Wait.For(pairShow.HoldUp(first, second));
        yield return Wait.For(TellSum(first.Number, second.Number));
        PlaySound(isPair ? "whoosh" : "card");
        yield return Wait.For(pairShow.PutAway(ball.Object));
        if (isPair)
            ball.LightStar(Deal.PairsFound - 1);
    }

    /// <summary>Many a child taps one card twice, or the pairs that she sees while all cards still lie open.</summary>
    private void AnswerInVain(FortuneCards card)
    {
        card.Object.Pop();
        PlaySound("tap");
        if (gamestart && !isPlayingQuestionAudio)
            Speak(narrator.RunLines(["Remember the cards!"]));
    }

    private void SubmitIfSolved()
    {
        if (Deal.IsSolved)
            TrySubmit();
    }
}
