using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.TapNumbers;

/// <summary>What the child works at in every build: the order, the tank, the chart of what was collected, and the reset.</summary>
public class CellBench : Behaviour, ILockable
{
    private const float RefillTime = P10_CellController_New.GrowTime;

    public bool hasUnbreakableHundredCells;
    public Label lblQuestion;
    public Label? lblTotal;
    public CellTank tank;
    public Button resetButton;

    /// <summary>From the ones up.</summary>
    public PlaceColumn[] columns = [];

    /// <summary>The egg that the cells are for.</summary>
    public Animator egg;

    private bool isLocked = true, isBusy;

    public Collected Collected => field ??= NewCollected();

    [NotCopied] public CellOrder Order { get; private set; } = CellOrder.Tutorial;

    public int userPoints => Collected.Total;

    public bool IsRight => userPoints == Order.Answer;

    [NotCopied]
    public bool IsLocked { get => isLocked; set => SetLocks(value, isBusy); }

    /// <summary>The tank is being refilled: the buttons wait.</summary>
    [NotCopied]
    public bool IsBusy { get => isBusy; private set => SetLocks(isLocked, value); }

    protected virtual float ResetDelay => 0.1f;

    /// <summary>A reset leaves the chart standing until the new cells come.</summary>
    protected virtual bool ChartWaitsForRefill => false;

    protected virtual IEnumerable<CellType> StartingCells => Order.StartingCells(hasUnbreakableHundredCells);

    public void SetUp(CellOrder order)
    {
        Order = order;
        ResetAll();
        lblQuestion.ShowSum(order.Question);
        lblQuestion.Object.Pop();
        egg.Play("Wait");
        SpawnUnits(StartingCells);
    }

    public void ResetAll()
    {
        ClearTank();
        ClearChart();
    }

    /// <summary>The right cells hatch the egg, and the order is seen solved; others only rock the egg.</summary>
    public void ShowOutcome()
    {
        egg.Play(IsRight ? "Hatch" : "Rock", 0);
        if (!IsRight)
            return;
        Feel.Hear("crack");
        lblQuestion.ShowSum(Order.Solvable, $"{Order.Answer}");
    }

    public void ClickToReset()
    {
        if (IsLocked || IsBusy)
            return;
        Feel.Hear("bubbles");
        Refill();
    }

    public void Refill()
    {
        ClearTank();
        if (!ChartWaitsForRefill)
            ClearChart();
        StartRoutine(RunResetting());
    }

    public void ClickToRemove(CellType kind)
    {
        if (IsLocked || IsBusy)
            return;
        if (Collected.MayGiveBack(kind) && tank.HasRoomFor(kind, 1))
        {
            GiveBack(kind);
            return;
        }
        Feel.Hear("locked");
        RandomTScaleScript.ShowHandNow();
    }

    protected override void OnCreated() => tank.onPointCollected = CollectPoint;

    protected virtual Collected NewCollected() => new();

    protected virtual void SpawnUnits(IEnumerable<CellType> kinds) => tank.Spawn(kinds);

    protected virtual void CollectPoint(CellType kind)
    {
        Collected.Add(kind);
        PlayCollectedAudioClip();
        ShowChart();
    }

    protected virtual void GiveBack(CellType kind)
    {
        SpawnUnits([Collected.GiveBack(kind)]);
        PlayCollectedAudioClip();
        ShowChart();
    }

    protected static void PlayCollectedAudioClip() => Feel.Hear("count");

    protected void ShowChart()
    {
        foreach (var column in columns)
            column.Show(Collected);
        lblTotal?.Text = $"{userPoints}";
    }

    private void ClearTank()
    {
        StopAllRoutines();
        IsBusy = false;
        tank.Clear();
    }

    private void ClearChart()
    {
        Collected.Clear();
        ShowChart();
    }

    private IEnumerator<Wait> RunResetting()
    {
        IsBusy = true;
        yield return ResetDelay;
        ClearChart();
        SpawnUnits(StartingCells);
        yield return RefillTime;
        IsBusy = false;
    }

    private void SetLocks(bool locked, bool busy)
    {
        (isLocked, isBusy) = (locked, busy);
        foreach (var cell in tank.pool)
            cell.IsLocked = locked;
    }
}
