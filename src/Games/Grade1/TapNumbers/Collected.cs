namespace Tolvik.Games.Grade1.TapNumbers;

/// <summary>What the child has taken out of the tank. Hundreds go back as they came, the last one first.</summary>
public class Collected
{
    public const int FullChart = 1000;

    /// <summary>For each hundred, whether it splits.</summary>
    protected readonly List<bool> hundredCellBreakingStatusList = [];

    public int Total { get; private set; }

    /// <summary>How many cells the chart shows in a place: 0 is the ones, 2 the hundreds, of which it holds ten.</summary>
    public int CountIn(int place) => place == 2 ? Math.Min(Total / 100, 10) : Total / CellTypes.OfPlace[place].Worth() % 10;

    /// <summary>The digit that stands above the cells of a place. A full chart reads 10, 0, 0.</summary>
    public int DigitIn(int place) => Total >= FullChart && place < 2 ? 0 : CountIn(place);

    public void Add(CellType kind)
    {
        if (kind.Worth() == 100)
            hundredCellBreakingStatusList.Add(kind == CellType.Hundred);
        Total += kind.Worth();
        OnChanged();
    }

    public virtual bool MayGiveBack(CellType kind) => Total >= kind.Worth();

    /// <returns>The cell that goes back into the tank.</returns>
    public CellType GiveBack(CellType kind)
    {
        if (kind == CellType.Hundred && hundredCellBreakingStatusList is [.., var splits])
        {
            hundredCellBreakingStatusList.RemoveAt(hundredCellBreakingStatusList.Count - 1);
            kind = splits ? CellType.Hundred : CellType.Hundred_Unbreakable;
        }
        Total -= kind.Worth();
        OnChanged();
        return kind;
    }

    public void Clear()
    {
        Total = 0;
        hundredCellBreakingStatusList.Clear();
    }

    protected virtual void OnChanged() { }
}

/// <summary>Here an unbreakable hundred can only go back whole, and does so after all others.</summary>
public sealed class CollectedWhole : Collected
{
    public override bool MayGiveBack(CellType kind) =>
        base.MayGiveBack(kind) && (kind == CellType.Hundred || Total % 100 >= kind.Worth() || hundredCellBreakingStatusList.Contains(true));

    protected override void OnChanged()
    {
        var (statuses, hundreds) = (hundredCellBreakingStatusList, CountIn(2));
        statuses.Sort();
        while (statuses.Count > hundreds)
            statuses.RemoveAt(statuses.Count - 1);
        while (statuses.Count < hundreds)
            statuses.Add(true);
    }
}
