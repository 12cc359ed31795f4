using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.FractionBatteries;

/// <summary>Three batteries make a sum, and one is missing. The child drags one of four into its place, and that is the answer.</summary>
public abstract class BatteryGame : QuestionGame<BatteryRecord>
{
    /// <summary>The sum from left to right, and at each place the slot that stands there while its battery is missing.</summary>
    public P14_BatteryScript[] batteries = [];
    public SnapSlot[] slots = [];
    public SnapBoard board;
    public Battery[] options = [];
    public Label operatorSign, equalsSign;
    public Label task;
    public SolvedBatteries? solved;

    [NotCopied] public BatterySum Sum { get; private set; } = new(false, [new(new(1, 4)), new(new(1, 4)), new(new(2, 4))], 2, []);

    /// <summary>The battery that was put into the sum; null where the time ran out before.</summary>
    [NotCopied] public Fraction? Delivered { get; private set; }

    protected BatteryGame() => totalGameTime = 420;

    protected override string AnswerText => Delivered is { } charge ? $"{charge.Numerator}/{charge.Denominator}" : "0/0";

    /// <summary>The batteries of the sum can be written in other parts.</summary>
    protected abstract bool MayRewrite { get; }

    public abstract bool IsRight(Fraction charge);

    public void OnReleasing(SnapPiece piece)
    {
        if (piece.Slot is null || !IsOpen)
            return;
        Delivered = piece.Object.Get<Battery>().Fraction;
        TrySubmit();
    }

    /// <summary>No battery is there before the first sum.</summary>
    protected override void OnStart()
    {
        ShowOptions(false);
        Array.ForEach(batteries, battery => battery.Object.Hide());
        Array.ForEach(slots, slot => slot.Object.Hide());
        Object.PaintAhead(batteries.Select(static battery => battery.Object).Concat(options.Select(static option => option.Object)));
    }

    protected sealed override bool Judge(BatteryRecord question) => Delivered is { } charge && IsRight(charge);

    protected override void OnAnswerSubmitted()
    {
        Array.ForEach(batteries, battery => battery.OffButtons());
        if (Delivered is { } charge && charge != Sum.Answer)
            equalsSign.ShowSum("!=");
        if (IsTimeUp)
            task.Text = Localiser.Translate("Time is up!"); // until the next question
    }

    /// <summary>The four batteries to choose from, in the order in which they lie.</summary>
    protected abstract IEnumerable<Fraction> Deal();

    protected void ShowOptions(bool areShown) => Array.ForEach(options, option => option.Object.Active = areShown);

    protected void SetUpQuestion(BatteryRecord question)
    {
        Sum = BatterySum.Read(question);
        Delivered = null;
        board.Clear();
        operatorSign.ShowSum(Sum.Sign);
        equalsSign.ShowSum("=");
        foreach (var (place, battery) in batteries.Index())
        {
            battery.SetUp(Sum.Charges[place], isShown: place != Sum.Missing, MayRewrite);
            slots[place].Object.Active = place == Sum.Missing;
        }
        foreach (var (option, charge) in options.Zip(Deal()))
            option.Fraction = charge;
        ShowOptions(true);
    }

    /// <summary>Says on the task's card why a right sum of unlike parts is true.</summary>
    protected void WriteInCommonParts()
    {
        if (Sum.Charges.DistinctBy(charge => charge.Fraction.Denominator).Skip(1).Any())
            task.ShowSum(Sum.InCommonParts);
    }

    /// <summary>How the panel writes a given battery.</summary>
    protected abstract Fraction OnPanel(Charge charge);

    /// <summary>The sum, and above it the same in parts that all three have in common.</summary>
    protected override void FillPanel(CorrectAnswerDisplay panel, BatteryRecord question)
    {
        solved!.Show(Sum, batteries.Select((battery, place) => place == Sum.Missing ? Sum.Answer : OnPanel(battery.Charge)));
        panel.corrAnsUi_qLabel().ShowSum(Sum.InCommonParts);
    }

    protected override IEnumerator<Wait> ShowOnPanel(CorrectAnswerDisplay panel, BatteryRecord question)
    {
        solved!.FillUp();
        yield return Filling.Time;
    }
}
