using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.BrokenBridge;

/// <summary>
/// The numbers on a bridge go on by one step. The child finds it and drags it into the slot. Workers mend the missing planks with
/// it and walk across; under a wrong number the plank gives way.
/// </summary>
public abstract class BridgeGame : TutoredGame<ResponseQuestion_P249>
{
    protected const float CoverTime = 0.3f;
    private const float Entrance = 0.2f, ToPlank = 1, Mending = 3, Trial = 1, Crossing = 1.4f;

    public Bridge bridge;

    /// <summary>After a wrong step: the bridge as it should be.</summary>
    public Bridge solved;
    public P09_WorkerScript worker1, worker2;

    /// <summary>Sparks where planks are being mended.</summary>
    public ParticleSystem fixingParticle1, fixingParticle2;

    /// <summary>Hides the bridge between questions.</summary>
    public SceneObject cover;

    public SnapSlot answerSlot;
    public SnapPiece[] options = [];

    /// <summary>She waits at the far end for the bridge to be mended.</summary>
    public SceneObject? traveller;

    /// <summary>Carries the pieces.</summary>
    public SceneObject raft;

    [NotCopied] public Pattern Asked { get; private set; } = BuiltIn;

    /// <summary>The missing planks, from 0.</summary>
    [NotCopied] public IReadOnlyList<int> Gaps { get; private set; } = [];

    protected static Pattern BuiltIn => new(2, new(IsAddition: true, 2));

    protected override string AnswerText => answerSlot.Piece?.Value ?? "";

    private bool HasTwoGaps => Gaps.Count > 1;

    protected override void GenerateDummyQuestions() => dummyQuestionList = [BuiltIn.ToRecord()];

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_P249 question)
    {
        LayOut(question);
        yield return cover.ScaleTo(0, CoverTime, Ease.In);
        yield return 0.5f - CoverTime;
        cover.Hide();
        worker1.WalkInLeftScreen();
        if (HasTwoGaps)
            worker2.WalkInLeftScreen();
        yield return Entrance;
        PutOptionsInScreen();
    }

    protected void PutOptionsInScreen()
    {
        raft.Show();
        foreach (var option in options)
        {
            option.Object.Show();
            option.GoHome(atOnce: true);
            option.Object.Pop(0.6f);
        }
    }

    /// <summary>Hides the pieces, except the one in the slot.</summary>
    protected void ResetOptionsOutScreen()
    {
        raft.Hide();
        foreach (var option in options.Where(option => option.Slot is null))
            option.Object.Hide();
    }

    /// <summary>Dropping a piece into the slot hands it in.</summary>
    protected override void Update()
    {
        if (IsOpen && answerSlot.Piece is not null)
            TrySubmit();
    }

    protected override bool Judge(ResponseQuestion_P249 question) => AnswerText == question.answer;

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P249 question, bool isRight)
    {
        var step = Step.Read(AnswerText);
        ResetOptionsOutScreen();
        bridge.WriteStep($"{step}");
        worker1.WalkAndFixSlot(bridge.planks[Gaps[0]]);
        yield return ToPlank;
        Mend(Gaps[0], step, fixingParticle1);
        if (HasTwoGaps)
        {
            yield return 1;
            worker2.WalkAndFixSlot(bridge.planks[Gaps[1]]);
            yield return ToPlank;
            Mend(Gaps[1], step, fixingParticle2);
        }
        bridge.Count(step, Mending);
        yield return Mending;
        fixingParticle1.Object.Hide();
        fixingParticle2.Object.Hide();
        Try(worker1, Gaps[0], isRight);
        if (HasTwoGaps)
            Try(worker2, Gaps[1], isRight);
        if (isRight)
            traveller?.MoveTo(-BridgeArt.FarEnd, BridgeArt.Deck, Crossing);
        yield return Trial;
    }

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion_P249 question)
    {
        panel.corrAnsUi_qLabel().Text = Asked.Statement(Gaps);
        solved.Show(Asked, [], question.answer!);
        foreach (var gap in Gaps)
            solved.planks[gap].Mend(Asked.Planks[gap]);
    }

    protected void CloseCover(float seconds)
    {
        cover.Show();
        cover.ScaleTo(1, seconds, Ease.Out);
    }

    private void LayOut(ResponseQuestion_P249 question)
    {
        Asked = Pattern.Read(question);
        Gaps = Pattern.DrawGaps(QuestionLevel, GameRandom.Dice);
        bridge.Show(Asked, Gaps);
        worker1.Object.Hide();
        worker2.Object.Hide();
        traveller?.MoveTo(BridgeArt.FarEnd, BridgeArt.Deck, 0);
        foreach (var (option, value) in options.Zip(Asked.Deal(QuestionLevel, GameRandom.Dice)))
        {
            option.GoHome(atOnce: true);
            option.Value = value;
        }
        ResetOptionsOutScreen();
        CloseCover(0);
    }

    private void Mend(int gap, Step step, ParticleSystem sparks)
    {
        var plank = bridge.planks[gap];
        plank.Mend(Asked.Mended(gap, step));
        sparks.Object.Position = plank.Object.ToWorld(new(0, BridgeArt.PlankHeight / 2, 0));
        sparks.Object.Show();
    }

    private void Try(P09_WorkerScript worker, int gap, bool isRight)
    {
        if (isRight)
            worker.TestWalkingSuccess();
        else
            worker.TestWalkingFail(bridge.planks[gap]);
    }
}
