using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.CloningMachine;

/// <summary>One card tells every box of the machine how many flies to make. Together they shall fill all the nests.</summary>
public abstract class CloneGame : QuestionGame<ResponseQuestion_P120>
{
    public const float TrayOutside = 1400;

    public CloningMachine machine;
    public NestField nests;
    public SnapBoard cards;
    public SceneObject tray;
    public Hero professor;

    private Routine? clearing;

    [NotCopied] public CloneOrder Order { get; private set; } = new(1, 2, 2, 1);

    protected static CloneOrder BuiltIn { get; } = new(Rows: 4, Columns: 3, Boxes: 3, PerBox: 4);

    protected int Chosen => machine.slot.Piece is { } card ? int.Parse(card.Value) : 0;

    protected override string AnswerText => $"{Chosen}";

    protected override ResponseQuestion_P120 TutorialQuestion => BuiltIn.ToRecord();

    protected override bool ScorePulsesAlways => true;

    /// <summary>Seconds that the last fly has to reach its nest.</summary>
    protected virtual float FlightSeconds => 2.5f;

    public void OnCardDropped(SnapPiece card)
    {
        if (card.Slot is not null)
            TrySubmit();
    }

    protected override void GenerateDummyQuestions() => dummyQuestionList = [.. Enumerable.Range(0, totalQuestions).Select(_ => BuiltIn.ToRecord())];

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_P120 question)
    {
        const float boxesCome = 0.1f;
        var order = CloneOrder.Read(question);
        if (TimesAsked > 1)
            StartClearing();
        yield return Wait.For(WaitForCaption());
        yield return Wait.While(() => clearing is { Running: true });
        clearing = null;
        Order = order;
        yield return Wait.For(RunArrival());
        machine.boxes.Show(order.Boxes, NestField.SizeFor(order) * NestField.ColumnPitch, boxesCome);
        nests.LayOut(order);
        machine.indicatorArrow.Show();
        yield return boxesCome;
    }

    /// <summary>The machine comes down, and then the cards come in.</summary>
    protected virtual IEnumerator<Wait> RunArrival()
    {
        const float cardsCome = 1;
        PlaySound("door");
        yield return machine.ComeDown();
        tray.MoveTo(0, tray.Y, cardsCome, Ease.BackOut);
        PlaySound("whoosh");
        yield return cardsCome;
    }

    protected override bool Judge(ResponseQuestion_P120 question) => Chosen == Order.PerBox;

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P120 question, bool isRight)
    {
        const float trayLeaves = 0.5f;
        var card = machine.slot.Piece!;
        machine.indicatorArrow.Hide();
        yield return Wait.For(RunTakingCard(card));
        tray.MoveTo(TrayOutside, tray.Y, trayLeaves, Ease.In);
        yield return trayLeaves;
        yield return Wait.For(machine.RunCounting(Order.Boxes, Chosen, box => nests.Call(box, Chosen)));
        yield return Wait.For(nests.RunRelease(Chosen, () => PlaySound("fly-hatch")));
        StartRoutine(RunResult(isRight));
        yield return FlightSeconds;
    }

    /// <summary>Nobody has to wait for it: it is told as soon as the last fly has found its place.</summary>
    private IEnumerator<Wait> RunResult(bool isRight)
    {
        yield return Wait.Until(() => nests.IsAtRest);
        nests.ShowResult();
        professor.Answer(isRight);
    }

    /// <summary>The machine swallows the card, and all boxes show its number.</summary>
    protected virtual IEnumerator<Wait> RunTakingCard(SnapPiece card)
    {
        const float rest = 1, swallowing = 1;
        yield return rest;
        PlaySound("slide");
        machine.Swallow(card);
        machine.boxes.Write(card.Value);
        yield return swallowing;
    }

    /// <summary>The stage is cleared beside what else goes on. The next question waits for it.</summary>
    protected void StartClearing() => clearing ??= StartRoutine(RunClearing());

    protected virtual IEnumerator<Wait> RunClearing()
    {
        const float gone = 1;
        nests.Clear();
        yield return Wait.For(machine.RunFoldingUp());
        PlaySound("door-close");
        machine.Leave();
        yield return gone;
        cards.Clear();
    }
}
