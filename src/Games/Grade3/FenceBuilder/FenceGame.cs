using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using static Tolvik.Game.Framework.GameManager_Tolvik;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.FenceBuilder;

/// <summary>
/// A farmer asks for a field of a certain area, perimeter, or both. The child digs plots, a fence grows around them, and sheep move in
/// if it is what he wanted.
/// </summary>
public abstract class FenceGame : QuestionGame<ResponseQuestion>
{
    private const float WalkIn = 1.9f, Reading = 2, MovingOut = 0.4f;

    public Farmland land;
    public FenceBuilder_Selector selector;
    public SceneObject questionBox;
    public Label q_Label;
    public Hero farmer;

    /// <summary>The sign's back: what was built is counted there, and set against the wish.</summary>
    public SceneObject tally;
    public Label tallyLabel;

    /// <summary>After a mistake a field that fits is dug here, plot by plot.</summary>
    public SolvedField solved;

    /// <summary>The sheep that wait for a field.</summary>
    public SceneObject flock;

    /// <summary>Carries the farmer's steps.</summary>
    public Animator farmerAnimator;

    [NotCopied] public FenceOrder Order { get; private set; } = new(null, null);

    public Field Field => land.Field;

    /// <summary>Only the plots count that lie together with the first one.</summary>
    public Field OneField => Field.Plots is [var first, ..] ? Field.ConnectedTo(first) : Field;

    protected virtual int LevelOf(ResponseQuestion question) => CurrentLevel;

    /// <summary>What doesn't count turns back to grass.</summary>
    public void Button_Submit()
    {
        if (!IsOpen)
            return;
        land.Show(OneField);
        TrySubmit();
    }

    public void Grid_Reset()
    {
        if (IsOpen)
            land.Show(new());
    }

    protected override IEnumerator<Wait> BringIn(ResponseQuestion question)
    {
        Order = FenceOrder.Read(question, LevelOf(question));
        q_Label.Text = Wish(Order);
        questionBox.Hide();
        tally.Hide();
        land.Clear();
        flock.MoveTo(0, 0, 0);
        flock.FadeTo(1, MovingOut);
        farmerAnimator.Play("Farmer_WalkIn", 0);
        yield return WalkIn;
        questionBox.LocalScale = new(1);
        questionBox.Show();
        this.OneByOne([questionBox, .. land.Counters(Order)], Reading, thing => thing.Pop());
    }

    protected override bool Judge(ResponseQuestion question) => Order.IsMetBy(Field);

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion question, bool isRight)
    {
        const float rest = 0.5f, folding = 0.3f, folded = 1, watching = 1;
        yield return rest;
        yield return questionBox.ScaleTo(0, folding, Ease.In);
        questionBox.Hide();
        var (area, perimeter) = (0, 0);
        tallyLabel.Text = Counted(area, perimeter);
        tally.Show();
        if (Order.Perimeter is not null)
            this.OneByOne(land.Fence, folded, line =>
            {
                line.Pop();
                tallyLabel.Text = Counted(area, ++perimeter);
            });
        yield return folded;
        if (isRight)
        {
            flock.MoveTo(0, 200, MovingOut);
            flock.FadeTo(0, MovingOut);
        }
        yield return Wait.For(land.RunMovingIn(isRight ? FarmArt.Sheep : FarmArt.Alien, isRight ? "sheep" : "squish",
            count => tallyLabel.Text = Counted(area = count, perimeter)));
        tallyLabel.Text = Counted(Field.Area, Field.Perimeter, isCompared: true);
        tallyLabel.Object.Pop(1.06f);
        yield return watching;
        farmer.Answer(isRight);
    }

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion question)
    {
        panel.corrAnsUi_qLabel().Text = Wish(Order);
        solved.Show(Solution.For(Order, GameRandom.Dice));
    }

    protected override IEnumerator<Wait> ShowOnPanel(CorrectAnswerDisplay panel, ResponseQuestion question) => solved.RunDigging();

    /// <summary>"Area 6", and in the end "Area 6 &lt; 7": a line for each measure that was asked for.</summary>
    private string Counted(int area, int perimeter, bool isCompared = false)
    {
        const char unbroken = '\u00A0';
        return string.Join('\n', new[] { Line("Area", area, Order.Area), Line("Perimeter", perimeter, Order.Perimeter) }.OfType<string>());

        string? Line(string measure, int built, int? asked) => asked is not { } wanted ? null
            : $"{GameSetting.GetLocalizedString(measure)}{unbroken}{built}"
                + (isCompared ? $"{unbroken}{Relations.Between(built, wanted).Sign()}{unbroken}{Golden(wanted)}" : "");
    }

    /// <summary>"Make one field with an area of 4 square units."</summary>
    private static string Wish(FenceOrder order)
    {
        return Localiser.Translate(
            order switch
            {
                { Area: not null, Perimeter: not null } => "Make one field with an area of {0} square units and a perimeter of {1} units.",
                { Area: not null, IsMore: true } => "Make one field with an area of more than {0} square units.",
                { Area: 1 } => "Make one field with an area of {0} square unit.",
                { Area: not null } => "Make one field with an area of {0} square units.",
                { IsMore: true } => "Make one field with a perimeter of more than {1} units.",
                _ => "Make one field with a perimeter of {1} units.",
            },
            Golden(order.Area), Golden(order.Perimeter));
    }

    private static string Golden(int? number) => $"[E0641B]{number}[-]";
}
