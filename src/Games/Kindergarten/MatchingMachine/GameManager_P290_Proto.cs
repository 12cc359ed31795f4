using Tolvik.Engine;
using Tolvik.Game.Adaptive;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Kindergarten.MatchingMachine;

/// <summary>The adaptive build: it speaks, offers more words at each level, and follows a mistake with the right answer.</summary>
public sealed class GameManager_P290_Proto : MatterGame
{
    private const string Welcome = "Welcome to the laboratory! We are testing different items.";
    private const float PulsePeriod = 1, BeforeSpeech = 0.3f, SpeechGap = 0.5f, BeforeMatch = 0.8f;
    private const int GoldenLevel = 5;

    /// <summary>Only normal mode has a tutorial.</summary>
    public SceneObject? tutorialsuccess;

    private bool isAbleQuestionAudio;
    private float duration;

    public GameManager_P290_Proto() => feedbackTime = 2;

    public override bool MayRepeatQuestion => isAbleQuestionAudio;

    protected override ResponseQuestion_P290 TutorialQuestion => dummyQuestionList[0];

    protected override void OnStart()
    {
        GenerateDummyQuestions();
        // Each question brings its own words.
        foreach (var button in buttons)
            button.Object.Hide();
        Object.PaintAhead(buttons.Select(static button => button.Object));
    }

    protected override void Update()
    {
        if (!IsOpen || (duration += GameClock.FrameTime) <= PulsePeriod)
            return;
        duration = 0;
        if (GameRandom.Dice.Pick(buttons) is { Object.Active: true } button)
            button.face.Play(MatterManipulatorDrag.Pulse, 0);
    }

    protected override IReadOnlyList<Measure> Prepare()
    {
        var isGolden = CurrentLevel >= GoldenLevel;
        machine.Dress(isGolden);
        bench.pivotui2d.Color = solved.bench.pivotui2d.Color = MachineArt.PivotColor(isGolden);
        return WordRow.Deal(Experiment.Measure, CurrentLevel, GameRandom.Dice);
    }

    protected override void Announce() => StartRoutine(RunAnnouncing());

    // A quick child isn't asked what she has just answered.
    protected override void OnAnswerSubmitted()
    {
        isAbleQuestionAudio = false;
        StopSpeaking();
    }

    protected override void OnTrayClosing()
    {
        ProfAnim.Play(ProfTalk, 0);
        if (!IsTutorial)
            PlaySound(CDTrayClose);
    }

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion_P290 question)
    {
        panel.corrAnsUi_qLabel().Text = proftext.Text;
        solved.Show(Experiment);
    }

    protected override IEnumerator<Wait> ShowOnPanel(CorrectAnswerDisplay panel, ResponseQuestion_P290 question)
    {
        playanswervo(Experiment.Measure);
        // "What is different?" is answered by the difference, "Make B as tall as A" by a B that grows.
        if (CurrentLevel > Experiment.LastLevelWithClue)
            yield break;
        yield return BeforeMatch;
        solved.bench.Match();
        yield return Specimen.ChangeTime;
    }

    protected override IEnumerator<Wait> TakeOut(ResponseQuestion_P290 question, bool isRight)
    {
        tutorialsuccess?.Active = IsTutorial && isRight;
        yield break;
    }

    /// <summary>The words can be lifted a moment before the question is spoken and the answer's time begins.</summary>
    private IEnumerator<Wait> RunAnnouncing()
    {
        yield return BeforeSpeech;
        AdaptiveLearningManager.Instance!.OnQuestionReadyToBeAnswered();
        isAbleQuestionAudio = IsOpen;
        if (IsOpen)
            SpeakQuestion();
    }

    protected override IEnumerator<Wait> RunIntroAudio()
    {
        yield return SpeechGap;
        yield return Wait.For(RunSaying(Welcome));
    }

    protected override IEnumerator<Wait> RunQuestionAudio() => RunSaying(Experiment.Spoken(Question.question_param_1, CurrentLevel));

    /// <summary>Lets a word that the child has lifted be said to its end first.</summary>
    private IEnumerator<Wait> RunSaying(string line)
    {
        while (narrator.IsAnybodySpeaking)
            yield return Wait.Frame;
        yield return narrator.Say(line);
        yield return SpeechGap;
    }
}
