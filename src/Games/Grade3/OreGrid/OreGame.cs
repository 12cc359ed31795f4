using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade3.OreGrid;

/// <summary>
/// A multiplication stands on the sign. The child draws frames over the ores until so many are taken, and sends them off by train.
/// A first sum is checked and put right at once; only the last one is submitted.
/// </summary>
public abstract partial class OreGame : QuestionGame<ResponseQuestion>
{
    public OreField field;
    public Selector_P234 selector;
    public OreTrain train;

    /// <summary>The sums, on their sign.</summary>
    public Label question_Object;
    public Label task;

    private int step;

    [NotCopied] public OreOrder Order { get; private set; } = OreOrder.Pair(2, 1);

    /// <summary>What is submitted with GO. Before it there may be a sum that is checked at once.</summary>
    public bool IsLastStep => step == Order.Steps.Length - 1;

    /// <summary>So many the child still has to take in this step, if it has taken none.</summary>
    public int Wanted => Order.Steps[step].Ores;

    public bool HasAnswer => IsLastStep && (selector.list_Selected.Count > 0 || Wanted == 0);

    /// <summary>The number that was asked for, whatever was built.</summary>
    protected override string AnswerText => $"{Order.Answer}";

    protected override ResponseQuestion TutorialQuestion => (CurrentLevel switch
    {
        1 or 2 => OreOrder.Pair(2, 1),
        3 or 4 => OreOrder.ThreeFactors(2, 2, 2),
        _ => OreOrder.MissingPart(new(2, 3, KnownColumns: 2, KnownRows: 2), unknownFirst: false),
    }).ToRecord();

    protected override bool ScorePulsesAlways => true;

    private bool LoadsAtOnce => Order.Kind == OreKind.Pair;

    /// <summary>An empty train isn't sent off.</summary>
    public void Game_QuestionSubmit()
    {
        if (HasAnswer)
            TrySubmit();
    }

    public void Game_QuestionReset()
    {
        if (!IsOpen)
            return;
        foreach (var ore in field.ores.Where(ore => !ore.IsRock))
        {
            ore.Mark(false);
            if (ore.IsLoaded)
                ore.FlyHome();
        }
        selector.Clear();
        train.Count = 0;
    }

    /// <summary>The finger has left the ores.</summary>
    public void selector_End()
    {
        if (selector.list_Selected.Count > 0)
            Lock(RunTaking());
    }

    /// <summary>Neither ores nor train are there before the first sum.</summary>
    protected override void OnStart()
    {
        field.ore_Parent.FadeTo(0, 0);
        train.Clear();
        Object.PaintAhead(field.ore_Parent, train.Object);
    }

    protected override IEnumerator<Wait> BringIn(ResponseQuestion question)
    {
        const float start = 0.25f;
        Order = OreOrder.Read(question);
        step = 0;
        train.Columns = Order.Solved.Columns;
        selector.Clear();
        field.Renew();
        train.Clear();
        question_Object.Text = "";
        question_Object.Object.ColorTo(OreArt.Ink, 0);
        train.counter.Object.ColorTo(Letters.Counter.Color, 0);
        task.Text = "";
        yield return start;
        field.Appear();
        yield return OreField.FadeTime;
        train.Arrive();
        yield return OreTrain.DriveTime / 2;
        PlaySound("train-whistle");
        yield return OreTrain.DriveTime / 2;
        question_Object.Text = Sign(isSolved: false);
        yield return Wait.For(RunPulse());
        foreach (var cell in Order.Given)
            field[cell].Fix();
        ShowTask();
    }

    protected override bool Judge(ResponseQuestion question) => selector.list_Selected.Count == Wanted;

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion question, bool isRight)
    {
        const float reaction = 1.2f, read = 1.5f;
        // Of a pair there are some only where a pause or a second finger broke off a frame.
        var waiting = field.ores.Where(ore => ore.IsMarked).ToList();
        if (waiting.Count > 0)
            yield return Wait.For(RunLoading(waiting));
        field.Disappear();
        yield return OreField.FadeTime;
        question_Object.Text = Sign(isSolved: true, selector.list_Selected.Count - Wanted);
        PlaySound(isRight ? "miners-cheer" : "miners-groan");
        train.driver.Answer(isRight);
        yield return reaction;
        yield return Wait.For(RunFarewell(isRight));
        if (!isRight && !ShowsRightAnswer && !IsTutorial)
        {
            question_Object.Text = Sign(isSolved: true);
            question_Object.Object.Pop();
            yield return ReadAnswer(read);
        }
        PlaySound("train-whistle");
        train.Leave();
    }

    /// <summary>Before the train leaves with the answer.</summary>
    protected virtual IEnumerator<Wait> RunFarewell(bool isRight)
    {
        yield break;
    }

    protected override IEnumerator<Wait> TakeOut(ResponseQuestion question, bool isRight)
    {
        question_Object.Text = "";
        yield break;
    }

    /// <summary>What is marked already counts, so only the rest has to be taken.</summary>
    private void ShowTask() => task.ShowTerm(field.ores.Any(ore => ore.IsRock) ? "Add the missing ores" : "Load the train");

    /// <summary>The sum of this step. Behind the first of a pair stands the second.</summary>
    /// <param name="excess">So many more were submitted than it asks for: "2 × 6 ≠ 13".</param>
    private string Sign(bool isSolved, int excess = 0)
    {
        var sum = Sums.Write(excess == 0 ? Order.Steps[step].Sum : Order.Steps[step].Sum.Replace("=", "!="),
            !isSolved ? null : IsLastStep ? $"{Order.Answer + excess}" : $"{Wanted}");
        return LoadsAtOnce && IsLastStep ? $"{Sums.Write(Order.Steps[0].Sum, $"{Order.Answer}")}, {sum}" : sum;
    }

    private IEnumerator<Wait> RunTaking()
    {
        if (LoadsAtOnce)
            yield return Wait.For(RunLoading([.. selector.list_Selected.Where(ore => !ore.IsLoaded)]));
        if (!IsLastStep)
            yield return Wait.For(RunCheck());
        else
            tutorialSteps?.ShowAgain(2);
    }

    private IEnumerator<Wait> RunLoading(IReadOnlyCollection<Ore> ores, bool areMarked = false)
    {
        foreach (var ore in ores)
        {
            ore.Mark(areMarked);
            ore.FlyTo(train.loadingPoint.Position);
        }
        yield return Ore.FlightTime;
        foreach (var ore in ores)
            ore.Object.Hide();
        train.Count += ores.Count;
        PlaySound("ore-load");
    }

    private IEnumerator<Wait> RunPulse()
    {
        const float size = 1.12f, half = 0.15f;
        yield return question_Object.Object.ScaleTo(size, half, Ease.Out);
        yield return question_Object.Object.ScaleTo(1, half, Ease.In);
    }
}
