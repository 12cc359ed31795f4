using Tolvik.Engine;
using static Tolvik.Games.Kindergarten.ApplePie.TolvplePie_OvenAnimEvents;

namespace Tolvik.Games.Kindergarten.ApplePie;

// From the empty table to the pie.
public abstract partial class PieGame
{
    public const float DishX = 175, DishY = -185, DispenserX = -360, DispenserY = -440, Offstage = 1400, CardY = -650, CardAwayY = -1300;

    protected const float SlideTime = 0.4f, CardTime = 0.25f, TasteTime = 2;

    private const float DropGap = 0.1f, LookTime = 1, OvenSettleTime = 0.85f, OvenExitTime = 1;

    /// <summary>One for all levels, or one for each.</summary>
    public Chef[] list_Chefs = [];

    public Animator oven;
    public SceneObject pie_Yay, pie_Nay;

    public abstract float WalkInTime { get; }

    [NotCopied] protected Chef Chef { get; private set; }

    /// <summary>Whether apples can be dragged out of the dish when a step opens.</summary>
    protected virtual bool MayTakeApplesOut => !Step.Adds;

    /// <summary>Runs while the dish comes, and ends when apples may fall into it.</summary>
    protected abstract IEnumerator<Wait> LayTable();

    /// <summary>Runs when the first apples lie in the dish, before the first step's card.</summary>
    protected abstract IEnumerator<Wait> BeforeFirstStep();

    /// <summary>Runs after a step's card has gone, before the next card.</summary>
    protected virtual IEnumerator<Wait> BetweenCards()
    {
        yield break;
    }

    /// <summary>Called just before the child can act on a step's card or count.</summary>
    protected virtual void OnCardShown() { }

    /// <summary>The pie is out of the oven: the chef tastes it, and both leave.</summary>
    protected abstract IEnumerator<Wait> Serve(bool isRight);

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_P286 question)
    {
        (Recipe, moveNumInt, IsPart2) = (Recipe.Read(question), 0, false);
        ClearTable();
        Chef = list_Chefs[Math.Min(CurrentLevel, list_Chefs.Length) - 1];
        Chef.Come();
        // Dish and pie wait beside the stage, where their pictures are painted before they come into view.
        container.At(Offstage, DishY).Object.Show();
        yield return WalkInTime;
        container.Object.MoveTo(DishX, DishY, SlideTime, Ease.Out);
        PlaySound(PieSounds.ContainerMove);
        yield return Wait.For(LayTable());
        for (var i = 0; i < Recipe.Start; i++)
        {
            container.DropIn(Tolvple_New());
            yield return DropGap;
        }
        while (!container.HaveAllLanded)
            yield return DropGap;
        yield return LookTime;
        yield return Wait.For(BeforeFirstStep());
        yield return Wait.For(OpenStep());
        ShowFinger();
    }

    protected virtual void ShowFinger() => finger.Show();

    protected IEnumerator<Wait> FinishStep()
    {
        container.AllowDragging(false);
        moveNumInt++;
        wish.Hide();
        yield return Slide(part1, CardAwayY);
        yield return Wait.For(BetweenCards());
        yield return Wait.For(AreStepsDone ? OpenCount() : OpenStep());
    }

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P286 question, bool isRight)
    {
        TellSum(Recipe.Sum);
        yield return Slide(part2, CardAwayY);
        yield return MoveDispenser(comes: false);
        oven.Play(Enter);
        yield return FallTime;
        container.Object.Hide();
        yield return OvenSettleTime;
        oven.Play(Processing);
        Pie(isRight).MoveTo(Offstage, DishY, 0);
        Pie(isRight).Show();
        yield return BakingTime;
        Pie(isRight).MoveTo(DishX, DishY, 0);
        // A wrong count stands behind ≠, never behind =.
        if (isRight)
            TellSum(Recipe.Sum, $"{Recipe.Total}");
        else
            TellSum(Recipe.Sum.Replace("=?", $"!={tally.Count}"));
        oven.Play(Exit);
        yield return OvenExitTime;
        yield return Wait.For(Serve(isRight));
    }

    /// <summary>While the oven is at work, the chef tells what was done.</summary>
    protected virtual void TellSum(string recipe, string? answer = null) => wish.Tell(recipe, answer);

    protected Tween MoveDispenser(bool comes) =>
        dispenser.Object.MoveTo(comes ? DispenserX : -Offstage, DispenserY, SlideTime, comes ? Ease.Out : Ease.In);

    protected void SendPieAway(bool isRight)
    {
        Pie(isRight).MoveTo(Offstage, DishY, 2 * SlideTime, Ease.BackIn);
        PlaySound(PieSounds.PieLeaves);
    }

    private static Tween Slide(SceneObject card, float y) => card.MoveTo(card.X, y, CardTime, Ease.Out);

    private SceneObject Pie(bool isGood) => isGood ? pie_Yay : pie_Nay;

    private IEnumerator<Wait> OpenStep()
    {
        applesBeforeStep = container.Apples.Count;
        ILabel_Update(Step, Step.Apples);
        yield return Slide(part1, CardY);
        container.AllowDragging(MayTakeApplesOut);
        Dispense();
        OnCardShown();
    }

    private IEnumerator<Wait> OpenCount()
    {
        wish.Ask();
        yield return Slide(part2, CardY);
        IsPart2 = true;
        tutorialSteps?.Done(0);
        OnCardShown();
    }

    private void ClearTable()
    {
        tally.Clear();
        wish.Hide();
        container.Clear(Recipe.Fullest);
        dispenser.Clear();
        pie_Yay.Active = pie_Nay.Active = false;
        foreach (var other in list_Chefs)
            other.Object.Hide();
    }
}
