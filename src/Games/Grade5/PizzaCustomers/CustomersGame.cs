using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.PizzaCustomers;

/// <summary>
/// Every customer gets the same fraction of a pizza. The child marks the pizzas with lines until the slices are as large as that,
/// has them cut, and says how many customers they feed. Then so many are called in.
/// </summary>
public abstract partial class CustomersGame : QuestionGame<ResponseQuestion_P312>
{
    private const string CutTask = "Cut the slices they ask for", CountTask = "How many can you feed?";

    public Label task, question;
    public SceneObject questionboard;
    public Pizza[] gamepizza = [];

    /// <summary>It marks and cuts the pizzas, and then makes way for the count.</summary>
    public SceneObject machine;
    public Button addline;
    public GoButton check;
    public SceneObject maskline;

    public SceneObject counter;
    public Stepper lastanswer;
    public Label lastanswerdenom;
    public GoButton submit;

    public Hero manager;

    /// <summary>After a mistake: the pizzas, cut and counted.</summary>
    public SolvedPizzas solved;

    /// <summary>Two groups take turns: one comes while the other leaves.</summary>
    public CustomerGroup[] groups = [];

    private int refused;

    /// <summary>So many parts the lines make of each pizza; 1 means none.</summary>
    [NotCopied] public int division = 1;

    [NotCopied] public bool IsCut { get; private set; }

    [NotCopied] public PizzaServing Serving { get; private set; } = new(2, 3);

    public IEnumerable<Pizza> Pizzas => gamepizza.Take(Serving.Pizzas);

    /// <summary>There are lines to cut along, and not those that were refused.</summary>
    public bool HasMarks => division > 1 && division != refused;

    public bool HasAnswer => IsCut && lastanswer.Value > 1;

    protected override ResponseQuestion_P312 TutorialQuestion => new PizzaServing(2, 3).ToRecord();

    public Gesture NextGesture() =>
        IsCut ? Gesture.Tap(lastanswer.more.Object).Then(Gesture.Choose(lastanswer.less.Object)).Or(submit)
        : HasMarks ? Gesture.Choose(addline.Object, check.Object)
        : Gesture.Tap(addline.Object);

    /// <summary>One part more. After ten parts all lines are gone.</summary>
    public void drawdivisionlines()
    {
        if (!IsOpen || IsCut)
            return;
        PlaySound("snap");
        division = division % PizzaServing.MostSlices + 1;
        foreach (var pizza in Pizzas)
            pizza.Mark(division);
    }

    public void part1check()
    {
        if (!IsOpen || IsCut)
            return;
        if (division == Serving.Slices)
        {
            Lock(RunCutting());
            return;
        }
        refused = division;
        PlaySound("locked");
        foreach (var pizza in Pizzas)
            pizza.whole.Object.Get<Animator>().Play(Pizza.Refusing, 0);
        questionboard.Pop();
        RandomTScaleScript.ShowHandNow();
        if (IsTutorial)
            tutorialSteps?.ShowRetryStep();
    }

    /// <summary>The table is empty until the first order.</summary>
    protected override void OnStart()
    {
        Array.ForEach(gamepizza, static pizza => pizza.Object.Hide());
        // While customers are served it tells how many get a slice, which may be fewer than were called.
        lastanswer.Changed.Add(() => lastanswer.label.Object.Pop(1.25f));
        Object.PaintAhead(gamepizza[0].Object);
    }

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_P312 record)
    {
        Serving = PizzaServing.Read(record);
        (division, refused, IsCut) = (1, 1, false);
        foreach (var (i, pizza) in gamepizza.Index())
            if (i < Serving.Pizzas)
                pizza.Lay(i, Serving.Pizzas);
            else
                pizza.Object.Hide();
        foreach (var group in groups)
            group.Clear();
        manager.Object.MoveTo(CustomersScene.ManagerX, CustomersScene.ManagerFeet, 0);
        questionboard.ScaleTo(1, 0);
        question.ShowSum(Serving.Question);
        lastanswer.Value = lastanswer.Lowest;
        lastanswerdenom.ShowSum($"{Serving.Share} ×");
        task.ShowTerm(CutTask);
        counter.Hide();
        counter.MoveTo(0, 0, 0);
        machine.Show();
        machine.MoveTo(0, 0, 0);
        yield return Wait.Frame;
    }

    protected override bool Judge(ResponseQuestion_P312 record) => lastanswer.Value == Serving.Customers;

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion_P312 record)
    {
        panel.corrAnsUi_qLabel().ShowTerm("Each slice feeds one");
        solved.Show(Serving);
    }

    protected override IEnumerator<Wait> ShowOnPanel(CorrectAnswerDisplay panel, ResponseQuestion_P312 record) =>
        solved.RunCounting(Serving);

    private IEnumerator<Wait> RunCutting()
    {
        const float before = 0.5f, sweep = 0.5f, leaving = 0.5f, edge = 487, away = -900;
        yield return before;
        PlaySound("sweep");
        maskline.Show();
        maskline.MoveTo(-edge, maskline.Y, 0);
        maskline.MoveTo(edge, maskline.Y, sweep);
        foreach (var pizza in Pizzas)
            After(sweep * (pizza.Object.X + edge) / (2 * edge), () => pizza.Cut(Serving.Slices));
        yield return sweep;
        maskline.Hide();
        IsCut = true;
        manager.Think();
        questionboard.Pop();
        task.ShowTerm(CountTask);
        counter.Show();
        yield return machine.MoveTo(0, away, leaving, Ease.In);
        machine.Hide();
        tutorialSteps?.ShowAgain(1);
    }
}
