using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Kindergarten.SpaceTaxi;

/// <summary>
/// A taxi waits for a number of passengers. Each card that the child taps boards its group, and Fly sends the taxi off. The builds
/// say which cards are right, and what becomes of the taxi.
/// </summary>
public abstract partial class TaxiGame : SpeakingGame<ResponseQuestion_P157>
{
    public const string LeadIn = "Number of passengers";

    private const float Rest = 0.5f, Closing = 0.5f, Covered = 1;

    public Taxi taxi;
    public Label questionLabel;
    public Sprite wish;
    public SceneObject resetButtonObject;
    public GoButton submitButton;
    public ScreenCover cover;
    public AudioClip? yayAudio, booAudio;

    /// <summary>Seconds for a question, where the scene has a timer.</summary>
    public float gameTimer;

    protected TaxiGame() => (feedbackTime, timeBeforeScore, timeAfterScore) = (1.5f, Rest + Covered, 0);

    [NotCopied] public Ride Ride { get; private set; } = AddingRide.BuiltIn[0];

    protected override string AnswerText => Ride.AnswerText(TappedValues);

    protected override float TimerSeconds => gameTimer;

    /// <summary>Seconds that the cover takes to open, from then until the taxi comes, and from then until the cards do.</summary>
    protected virtual (float Opening, float BeforeTaxi, float BeforeCards) Entrance => (0.5f, 1, 1);

    /// <summary>Seconds from the deal until Fly and reset answer.</summary>
    protected virtual float ButtonsAfterCards => 0;

    protected virtual IReadOnlyList<Ride> BuiltIn => AddingRide.BuiltIn;

    protected virtual Ride Read(ResponseQuestion_P157 question) => AddingRide.Read(question);

    protected virtual void SetQuestionLabel() => questionLabel.ShowTerm(Ride.Word);

    protected override void GenerateDummyQuestions() => dummyQuestionList = OneForEachLevel(BuiltIn);

    protected sealed override IEnumerator<Wait> BringIn(ResponseQuestion_P157 question)
    {
        if (IsTutorial && TimesAsked > 1 && TryAgainInPlace())
            yield break;
        Ride = Read(question);
        SetQuestionLabel();
        wish.Picture = TaxiArt.Wish(Ride.Wanted);
        ClearCards();
        tapped.Clear();
        taxi.Park(CurrentLevel);
        yield return Wait.For(RunArrival());
        PutCardsOnScreen();
        yield return ButtonsAfterCards;
    }

    protected virtual IEnumerator<Wait> RunArrival()
    {
        const float stillCovered = 0.2f;
        yield return stillCovered;
        StartRoutine(cover.Open(Entrance.Opening));
        yield return Entrance.BeforeTaxi;
        taxi.FlyIn();
        yield return Entrance.BeforeCards;
    }

    protected override bool Judge(ResponseQuestion_P157 question) => Ride.IsRight(TappedValues);

    protected sealed override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P157 question, bool isRight)
    {
        ActivateCards(false);
        taxi.driver.Answer(isRight);
        ShowPassengers(isRight);
        return IsTutorial ? RunPracticeFlight(isRight) : RunFlight(isRight);
    }

    /// <summary>What becomes of them at Fly.</summary>
    protected virtual void ShowPassengers(bool isRight)
    {
        if (!IsTutorial)
            taxi.cabin.Empty();
    }

    /// <summary>From Fly to the praise.</summary>
    protected abstract IEnumerator<Wait> RunFlight(bool isRight);

    /// <summary>The taxi leaves, and after so many seconds the passengers cheer.</summary>
    protected IEnumerator<Wait> RunTakeOff(float beforeCheer)
    {
        taxi.FlyOut();
        yield return beforeCheer;
        yield return Wait.For(RunCall(yayAudio));
    }

    protected IEnumerator<Wait> RunCall(AudioClip? call, float seconds = 1)
    {
        PlaySound(call);
        yield return seconds;
    }

    protected sealed override IEnumerator<Wait> TakeOut(ResponseQuestion_P157 question, bool isRight)
    {
        if (!IsTutorial)
            yield return Wait.For(RunExit(isRight));
    }

    /// <summary>Until the answer is recorded. Here that is at once: the bar is marked, and cover and score follow.</summary>
    protected virtual IEnumerator<Wait> RunExit(bool isRight)
    {
        After(Rest, () =>
        {
            CloseCover(Closing);
            ScoreAtOnce();
        });
        yield break;
    }

    protected void CloseCover(float seconds)
    {
        if (currentGameStatus == GameStatus.GAME_ENDED)
            return;
        foreach (var card in Dealt)
            PutAway(card);
        StartRoutine(cover.Close(seconds));
    }

    protected override void OnGameEnded() => cover.Object.Hide();
}
