using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.RestaurantTables;

/// <summary>Plates are served at several tables. The child counts those of one food, or of two, and sets the total on two wheels.</summary>
public abstract class TablesGame : QuestionGame<ResponseQuestion_P309>
{
    public const string Unknown = "?";

    private const float ControlsSeconds = 0.1f;

    /// <summary>In which places the tables may stand, from the first table to the last.</summary>
    private static readonly string[] NormalOrders = ["123", "321", "312", "213", "132"];
    private static readonly string[] RatioOrders = ["1234", "4321", "1324", "2413", "3214", "2143", "2134", "4123"];

    public Hero waiter;
    public ScreenCover blackCover;
    public SceneObject normalFoodParent, ratioFoodParent;
    public P62_TableScript_309[] normalTables = [], ratioTables = [];
    public Label questionLabel;

    public WantedFoods wantedFoods;

    /// <summary>Tens and ones.</summary>
    public DigitWheels numberScroll;
    public SceneObject controls;

    /// <summary>The till's: it keeps the child's answer in sight when the wheels have gone.</summary>
    public SceneObject display;
    public Label submittedLabel;
    public GoButton submitButton;
    public AudioClip? yayAudio, booAudio;

    private Vector3[] ratioSlots = [];

    /// <summary>The child has turned a wheel. Before that, the 0 that stands there is no answer.</summary>
    [NotCopied] public bool HasDialled { get; private set; }

    [NotCopied] public Order Order { get; private set; } = new(default, default, Wanted.First);

    /// <summary>In the order of the question's objects, and then the other tables'.</summary>
    [NotCopied] public Food[] Foods { get; private set; } = Enum.GetValues<Food>();

    public IReadOnlyList<P62_TableScript_309> TablesInPlay => Order.HasScreens(QuestionLevel) ? ratioTables : normalTables;

    /// <summary>Seconds in which the cloth over the tables opens.</summary>
    protected abstract float Uncovering { get; }

    protected override string AnswerText => $"{numberScroll.Value}";

    /// <summary>One for each level. The first is the tutorial's.</summary>
    protected static IEnumerable<ResponseQuestion_P309> BuiltInQuestions =>
    [
        new Order(new(1), new(4), Wanted.First).ToRecord(1, 1),
        new Order(new(3), new(4), Wanted.Sum).ToRecord(2, 2),
        new Order(new(3, 10), new(4, 5), Wanted.Difference).ToRecord(3, 3),
        new Order(new(2, 3), new(4, 1), Wanted.Sum).ToRecord(4, 4),
        new Order(new(3, 10), new(4, 2), Wanted.Difference).ToRecord(5, 5),
    ];

    protected override void GenerateDummyQuestions() => dummyQuestionList = [.. BuiltInQuestions];

    protected override void OnStart()
    {
        ratioSlots = [.. ratioTables.Select(table => table.Object.LocalPosition)];
        numberScroll.Changed.Add(() => HasDialled = true);
        ShowControls(false);
        blackCover.Shut();
    }

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_P309 question)
    {
        yield return Wait.For(ServeTables(question));
        yield return ShowControls(true);
    }

    protected IEnumerator<Wait> ServeTables(ResponseQuestion_P309 question)
    {
        const float covered = 0.2f, uncovered = 0.5f, served = 1.5f;
        Order = Order.Read(question, QuestionLevel);
        blackCover.Shut();
        LayTables();
        questionLabel.ShowTerm(Order.Wanted == Wanted.Difference ? Order.HowManyMore : question.question ?? Order.Prompt);
        wantedFoods.Show(Order, Foods);
        numberScroll.Value = 0;
        HasDialled = false;
        submittedLabel.Text = Unknown;
        yield return covered;
        blackCover.StartRoutine(blackCover.Open(Uncovering));
        yield return uncovered;
        foreach (var table in TablesInPlay)
            table.PlayFoodInAnimation();
        yield return served;
    }

    protected override void OnAnswerSubmitted()
    {
        submittedLabel.Text = AnswerText;
        ShowControls(false);
    }

    protected override bool Judge(ResponseQuestion_P309 question) => numberScroll.Value == Order.Total;

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P309 question, bool isRight)
    {
        const float seen = 0.5f;
        foreach (var table in TablesInPlay)
            table.PlayResultAnimation(isRight);
        foreach (var table in TablesInPlay.Skip(Order.Wanted == Wanted.First ? 1 : 2))
            table.StepBack();
        StartRoutine(RunCount());
        waiter.Answer(isRight);
        if (isRight)
            submittedLabel.ShowSum(Order.Solution);
        else
            submittedLabel.Text = Tint.Red.Upper.StrikeOut(AnswerText);
        yield return seen;
        PlaySound(isRight ? yayAudio : booAudio);
    }

    /// <summary>On the tables: a sum is counted on from the first food to the second, and of a difference only what is more.</summary>
    private IEnumerator<Wait> RunCount()
    {
        const float longest = 1.4f, slowest = 0.4f;
        var (first, second) = (TablesInPlay[0], TablesInPlay[1]);
        var pause = MathF.Min(slowest, longest / (first.totalFoodActivated + second.totalFoodActivated));
        if (Order.Wanted == Wanted.Difference && !Order.HasScreens(QuestionLevel))
        {
            yield return Wait.For(first.RunCountOfExtra(second.totalFoodActivated, pause));
            yield break;
        }
        yield return Wait.For(first.RunCount(before: 0, pause));
        if (Order.Wanted != Wanted.First)
            yield return Wait.For(second.RunCount(Order.Wanted == Wanted.Sum ? Order.First.Total : 0, pause));
    }

    /// <summary>The wheels come out of the till, in place of its display.</summary>
    protected Tween ShowControls(bool on)
    {
        display.ScaleTo(on ? 0 : 1, ControlsSeconds);
        return controls.ScaleTo(on ? 1 : 0, ControlsSeconds);
    }

    /// <summary>Each table gets a food and a place by lot.</summary>
    private void LayTables()
    {
        var foods = Enum.GetValues<Food>();
        GameRandom.Shuffle(foods);
        Foods = foods;
        var hasScreens = Order.HasScreens(QuestionLevel);
        (normalFoodParent.Active, ratioFoodParent.Active) = (!hasScreens, hasScreens);
        Serving[] servings = [Order.First, Order.Second, .. Order.Others(QuestionLevel, GameRandom.Dice)];
        var order = GameRandom.Dice.Pick(hasScreens ? RatioOrders : NormalOrders);
        foreach (var (i, table) in TablesInPlay.Index())
        {
            table.SetUpTableDetail(servings[i], foods[i]);
            if (hasScreens)
                table.Object.LocalPosition = ratioSlots[order[i] - '1'];
        }
        if (!hasScreens)
            StackTables([.. normalTables.Index().OrderBy(table => order[table.Index]).Select(table => table.Item)]);
    }

    /// <summary>The long tables stand below each other, as large as their rows allow.</summary>
    private static void StackTables(P62_TableScript_309[] fromTop)
    {
        const float top = 570, room = 1040, largest = 1.45f;
        var height = fromTop.Sum(table => table.Height);
        var scale = MathF.Min(largest, room / height);
        var gap = (room - scale * height) / fromTop.Length;
        var y = top - gap / 2;
        foreach (var table in fromTop)
        {
            table.Object.Y = y - scale * P62_TableScript_309.HeadRoom;
            table.Enlarge(scale);
            y -= scale * table.Height + gap;
        }
    }
}
