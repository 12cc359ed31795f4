/*
 * Runs a question from the professor's entrance to the verdict, leaving to each build which words
 * to offer and how to speak. BringIn reads the record into Experiment, sets up the bench and the
 * words, and ends with Announce. A word dropped in the slot is kept in submitted, which Judge, the
 * machine and the failing bench all read. ShowOutcome closes the tray, fires the ray and lets B
 * either match A or change in the wrong way; ShowFeedback then shows the card.
 */
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.MatchingMachine;

/// <summary>A and B differ in one measure. The child feeds its word to the professor's machine, which makes B like A.</summary>
public abstract class MatterGame : SpeakingGame<ResponseQuestion_P290>
{
    public const string ProfIn = "ProfIn", ProfOut = "ProfOut", ProfTalk = "ProfTalk", ProfFrown = "ProfFrown";
    public const float ProfInTime = 1.5f, RayTime = 1.75f;

    protected const string CDTrayClose = "matter/tray";

    private const float BeforeTilt = 0.2f, BeforeProfOut = 0.5f, TrayTime = 1.5f, TutorialTrayTime = 0.4f;
    private const float BeforeDust = 0.283f, BeforeFrown = 0.717f;

    public Narrator narrator;
    public Bench bench;
    public ShrinkMachine machine;
    public SolvedExperiment solved;
    public Hero professor;
    public Animator ProfAnim;
    public Label proftext;
    public Sprite wordPad;
    public SceneObject Dustparticle, stars;

    /// <summary>In the order of <see cref="Measures.All"/>.</summary>
    public MatterManipulatorDrag[] buttons;

    /// <summary>
    /// The word dropped last. It must be set before TrySubmit, because the judging reads it from
    /// here.
    /// </summary>
    private Measure submitted;

    protected MatterGame() => (tutorialFeedbackTime, totalGameTime) = (2.5f, 300);

    /// <summary>
    /// Set at the start of BringIn. Prepare and the bench's weighing rely on it, so neither may run
    /// earlier.
    /// </summary>
    [NotCopied] public Experiment Experiment { get; private set; }

    /// <summary>
    /// Evaluated when it is walked through, so it follows the latest LayOut.
    /// </summary>
    public IEnumerable<MatterManipulatorDrag> Offered => buttons.Where(button => button.Object.Active);

    protected override string AnswerText => submitstring;

    private string submitstring => submitted.Word();

    public void playanswervo(Measure measure) => narrator.Say(measure.Word());

    /// <summary>A word that was only tapped is heard too, unless it is still being said.</summary>
    public void OnClickAnswerButton(SnapPiece piece)
    {
        if (!piece.WasDragged && !narrator.IsAnybodySpeaking)
            narrator.Say(piece.Value);
    }

    public void OnWordDropped(SnapPiece piece)
    {
        // A word let go outside the slot is no answer.
        if (piece.Slot is null)
            return;
        submitted = piece.Object.Get<MatterManipulatorDrag>().measure;
        TrySubmit();
    }

    /// <summary>Sets up what is the build's own.</summary>
    /// <returns>The words to offer, from left to right.</returns>
    protected abstract IReadOnlyList<Measure> Prepare();

    /// <summary>Called when A and B stand ready.</summary>
    protected abstract void Announce();

    protected abstract void OnTrayClosing();

    /// <summary>
    /// Runs for a right answer only, after the arrows appear and before B changes.
    /// </summary>
    protected virtual void OnMatching() { }

    protected override void GenerateDummyQuestions()
    {
        Experiment[] experiments =
        [
            new(Measure.Volume, 1, 2), new(Measure.Weight, 2, 1), new(Measure.Height, 2, 1),
            new(Measure.Volume, 1, 2), new(Measure.Size, 1, 2),
        ];
        dummyQuestionList = [.. experiments.Select(experiment => experiment.ToRecord())];
        // Numbered from 1, with the same text for id and difficulty: "1" to "5".
        foreach (var (i, question) in dummyQuestionList.Index())
            question.id = question.difficulty = $"{i + 1}";
    }

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_P290 question)
    {
        // Must come first: Prepare picks the words by this experiment's measure. A and B stay
        // hidden until BringOn.
        Experiment = Experiment.Read(question);
        bench.SetUp(Experiment);
        LayOut(Prepare());
        machine.OpenTray();
        proftext.ShowTerm(Localiser.InContext(question.question_param_1 ?? "", Experiment.Measure.Word()));
        ProfAnim.Play(ProfIn, 0);
        PlaySound("matter/professor");
        yield return ProfInTime;
        PlaySound("matter/enter");
        bench.BringOn();
        // The balance is seen level for a moment before it tips. For other measures Weigh leaves
        // it level.
        yield return BeforeTilt;
        bench.Weigh();
        yield return BeforeProfOut;
        ProfAnim.Play(ProfOut);
        Announce();
    }

    /// <summary>
    /// Compares words, not measures, so the record's answer must be spelt exactly as Word gives it.
    /// </summary>
    protected override bool Judge(ResponseQuestion_P290 question) => submitstring == question.answer;

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P290 question, bool isRight)
    {
        yield return Wait.Frame;
        machine.CloseTray();
        OnTrayClosing();
        // With the ray this makes 3.25 seconds before B changes, or 2.15 in the tutorial.
        yield return IsTutorial ? TutorialTrayTime : TrayTime;
        machine.Fire(submitted);
        if (!IsTutorial)
            PlaySound("matter/ray");
        yield return RayTime;
        // The tutorial gives its verdict sound before B changes, other questions in ShowFeedback,
        // so it is heard once either way.
        if (IsTutorial)
            PlaySound(isRight ? winningSoundClip : losingSoundClip);
        yield return Wait.For(isRight ? RunMatching() : RunFailing());
    }

    protected override IEnumerator<Wait> ShowFeedback(bool isRight)
    {
        if (!IsTutorial)
            PlaySound(isRight ? winningSoundClip : losingSoundClip);
        ShowCard(isRight);
        yield return IsTutorial ? tutorialFeedbackTime : feedbackTime;
        // Only a wrong answer raises dust, and it stays until the card has had its time.
        Dustparticle.Hide();
    }

    private void LayOut(IReadOnlyList<Measure> row)
    {
        foreach (var button in buttons)
        {
            button.piece.GoHome(atOnce: true);
            button.Object.Active = row.Contains(button.measure);
        }
        // Pairs words and places from left to right. The measure's number serves as index, so the
        // order of buttons matters.
        foreach (var (measure, x) in row.Zip(WordRow.Places(row.Count)))
            buttons[(int)measure].setoripos(x);
        wordPad.Width = MachineArt.PadWidth(row.Count);
    }

    private IEnumerator<Wait> RunMatching()
    {
        // The arrows go up while B still differs from A.
        bench.ShowArrows();
        OnMatching();
        if (!IsTutorial)
            PlaySound("matter/transform");
        bench.Match();
        professor.Answer(isRight: true);
        yield return Specimen.ChangeTime;
        stars.Replay();
    }

    private IEnumerator<Wait> RunFailing()
    {
        // B takes on A's amount only in the word that was fed in, so the child sees what that word
        // does. Dust follows after 0.283 seconds and the frown after one second in all.
        bench.Try(submitted);
        bench.b.motion.Play(Specimen.Failing, 0);
        if (IsTutorial)
            PlaySound("matter/poof");
        yield return BeforeDust;
        if (!IsTutorial)
            PlaySound("matter/poof");
        Dustparticle.Show();
        yield return BeforeFrown;
        ProfAnim.Play(ProfFrown, 0);
    }
}
