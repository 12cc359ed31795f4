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
public abstract class OreGame : QuestionGame<ResponseQuestion>
{
    /// <summary>Seconds that a step's result is looked at.</summary>
    private const float Rest = 0.5f, ColorTime = 0.2f;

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

    public bool HasAnswer => IsLastStep && selector.list_Selected.Count > 0;

    /// <summary>The number that was asked for, whatever was built.</summary>
    protected override string AnswerText => $"{Order.Answer}";

    protected override ResponseQuestion TutorialQuestion => (CurrentLevel switch
    {
        1 or 2 => OreOrder.Pair(2, 1),
        3 or 4 => OreOrder.ThreeFactors(2, 2, 2),
        _ => OreOrder.MissingPart(new(2, 3, KnownColumns: 2, KnownRows: 2), unknownFirst: false),
    }).ToRecord();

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

    protected override IEnumerator<Wait> BringIn(ResponseQuestion question)
    {
        Order = OreOrder.Read(question);
        step = 0;
        selector.Clear();
        field.Renew();
        field.Appear();
        question_Object.Text = "";
        question_Object.Color = OreArt.Ink;
        ShowTask();
        train.Arrive();
        PlaySound("train-whistle");
        yield return OreTrain.DriveTime;
        question_Object.ShowSum(Order.Steps[0].Sum);
        yield return Wait.For(RunPulse());
        foreach (var cell in Order.Given)
            field[cell].Fix();
    }

    protected override bool Judge(ResponseQuestion question) => selector.list_Selected.Count == Wanted;

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion question, bool isRight)
    {
        const float reaction = 1.2f;
        if (!LoadsAtOnce)
            yield return Wait.For(RunLoading([.. field.ores.Where(ore => ore.IsMarked)]));
        field.Dim();
        yield return OreField.FadeTime;
        if (isRight)
            question_Object.Text = Sign(isSolved: true);
        PlaySound(isRight ? "miners-cheer" : "miners-groan");
        train.driver.Answer(isRight);
        yield return reaction;
        yield return Wait.For(RunFarewell(isRight));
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

    private void ShowTask() =>
        task.ShowTerm(Order.Kind == OreKind.Pair || step == 0 && Order.Kind == OreKind.ThreeFactors ? "Load the train" : "Add the missing ores");

    /// <summary>The sums up to this step. Those before it are solved, except where it holds them.</summary>
    private string Sign(bool isSolved)
    {
        var last = Sums.Write(Order.Steps[step].Sum, isSolved ? $"{(LoadsAtOnce || IsLastStep ? Order.Answer : Wanted)}" : null);
        return LoadsAtOnce && step > 0 ? $"{Sums.Write(Order.Steps[0].Sum, $"{Order.Answer}")}, {last}" : last;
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

    private IEnumerator<Wait> RunLoading(IReadOnlyCollection<Ore> ores)
    {
        foreach (var ore in ores)
            ore.FlyTo(train.loadingPoint.Position);
        yield return Ore.FlightTime;
        foreach (var ore in ores)
            ore.Object.Hide();
        train.Count += ores.Count;
        PlaySound("ore-load");
        yield return Ore.FlightTime;
    }

    /// <summary>The first sum is checked. It turns orange, and red over a mistake.</summary>
    private IEnumerator<Wait> RunCheck()
    {
        var isRight = selector.list_Selected.Count == Wanted;
        if (LoadsAtOnce || isRight)
            question_Object.Text = Sign(isSolved: true);
        yield return Wait.For(RunColor(OreArt.Checked));
        if (!isRight)
        {
            PlaySound("miners-groan");
            train.counter.Object.ColorTo(OreArt.Mistake, ColorTime);
            yield return Wait.For(RunColor(OreArt.Mistake));
            if (LoadsAtOnce)
                yield return Wait.For(RunCorrection(selector.list_Selected.Count - Wanted));
        }
        train.counter.Object.ColorTo(Letters.Counter.Color, ColorTime);
        if (LoadsAtOnce)
            yield return Wait.For(RunSecondTrain());
        else
            FixFirstBlock(isRight);
        question_Object.Text = Sign(isSolved: false);
        question_Object.Object.ColorTo(OreArt.Ink, ColorTime);
        ShowTask();
        yield return Wait.For(RunPulse());
        if (IsLastStep)
            tutorialSteps?.ShowAgain(1);
    }

    /// <summary>What is too much flies back, what is missing comes along.</summary>
    private IEnumerator<Wait> RunCorrection(int excess)
    {
        for (var i = 0; i < excess; i++)
            selector.TakeLast().FlyHome();
        if (excess > 0)
            train.Count -= excess;
        else
            yield return Wait.For(RunLoading([.. field.ores.Where(ore => !ore.IsLoaded)
                .OrderBy(ore => ore.Home.X).ThenByDescending(ore => ore.Home.Y).Take(-excess)]));
        yield return Ore.FlightTime + Rest;
    }

    /// <summary>The loaded train leaves, an empty one comes, and the rock is whole again.</summary>
    private IEnumerator<Wait> RunSecondTrain()
    {
        field.Dim();
        PlaySound("train-whistle");
        train.Leave();
        yield return OreTrain.DriveTime;
        step++;
        selector.Clear();
        field.Refill();
        field.Appear();
        train.Arrive();
        yield return OreTrain.DriveTime;
    }

    /// <summary>A right first block stays marked and counts. After a mistake the child takes other ores for the same sum.</summary>
    private void FixFirstBlock(bool isRight)
    {
        foreach (var ore in selector.list_Selected)
            if (isRight)
                ore.Fix();
            else
                ore.Mark(false);
        selector.Clear();
        if (isRight)
            step++;
    }

    private IEnumerator<Wait> RunColor(Color color)
    {
        yield return question_Object.Object.ColorTo(color, ColorTime);
        yield return Rest;
    }

    private IEnumerator<Wait> RunPulse()
    {
        const float size = 1.12f, half = 0.15f;
        yield return question_Object.Object.ScaleTo(size, half, Ease.Out);
        yield return question_Object.Object.ScaleTo(1, half, Ease.In);
    }
}
