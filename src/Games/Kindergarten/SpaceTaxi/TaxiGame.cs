using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Kindergarten.SpaceTaxi;

/// <summary>
/// A taxi waits for a number of passengers. Each card that the child taps boards its group, and Fly sends the taxi off. The builds
/// say which cards are right, and what becomes of the taxi.
/// </summary>
public abstract partial class TaxiGame : QuestionGame<ResponseQuestion_P157>
{
    public const string LeadIn = "Number of passengers";

    public Taxi taxi;
    public Label questionLabel;
    public Sprite wish;
    public SceneObject resetButtonObject;
    public GoButton submitButton;
    public ScreenCover cover;
    public SolvedRide? solved;
    public AudioClip? yayAudio, booAudio;

    /// <summary>Seconds for a question, where the scene has a timer.</summary>
    public float gameTimer;

    protected TaxiGame() => (feedbackTime, timeBeforeScore, timeAfterScore) = (1.5f, 0, 1);

    [NotCopied] public Ride Ride { get; private set; } = AddingRide.BuiltIn[0];

    protected override string AnswerText => Ride.AnswerText(TappedValues);

    protected override float TimerSeconds => gameTimer;

    /// <summary>Seconds that the cover takes to open, from then until the taxi comes, and from then until the cards do.</summary>
    protected virtual (float Opening, float BeforeTaxi, float BeforeCards) Entrance => (0.5f, 1, 1);

    /// <summary>Seconds of rest after the feedback, that the cover takes to close, and from then until the answer is recorded.</summary>
    protected virtual (float Pause, float Closing, float BeforeRecord) Exit => (0.5f, 0.5f, 0);

    protected virtual IReadOnlyList<Ride> BuiltIn => AddingRide.BuiltIn;

    protected virtual Ride Read(ResponseQuestion_P157 question) => AddingRide.Read(question);

    protected virtual void SetQuestionLabel() => questionLabel.ShowTerm(Ride.Word);

    protected override void GenerateDummyQuestions() => dummyQuestionList = [.. BuiltIn.Select((ride, i) => ride.ToRecord(i + 1))];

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
        yield return Wait.For(PutCardsOnScreen());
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
        if (isRight)
            taxi.cabin.Cheer();
        else
            taxi.cabin.ShowDifference(Ride.Wanted);
        return IsTutorial ? RunPracticeFlight(isRight) : RunFlight(isRight);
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

    /// <summary>The taxi sinks under too many passengers, or bobs up with too few.</summary>
    protected IEnumerator<Wait> RunFailure()
    {
        taxi.Fail(isTooHeavy: taxi.cabin.Count > Ride.Wanted);
        return RunCall(booAudio);
    }

    protected IEnumerator<Wait> RunCall(AudioClip? call, float seconds = 1)
    {
        PlaySound(call);
        yield return seconds;
    }

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion_P157 question)
    {
        panel.corrAnsUi_qLabel().Text = $"{GameSetting.GetLocalizedString(LeadIn)}: {questionLabel.Text}";
        solved!.Show([.. Ride.Solution().Select(i => cards[i])]);
    }

    protected override IEnumerator<Wait> ShowOnPanel(CorrectAnswerDisplay panel, ResponseQuestion_P157 question) =>
        solved!.RunBoarding(eachGroup: () => PlaySound(BoardingSound));

    protected override IEnumerator<Wait> TakeOut(ResponseQuestion_P157 question, bool isRight)
    {
        if (IsTutorial)
            yield break;
        yield return Exit.Pause;
        foreach (var card in Dealt)
            card.Fade();
        StartRoutine(cover.Close(Exit.Closing));
        yield return Exit.BeforeRecord;
    }

    protected override void OnGameEnded() => cover.Object.Hide();
}
