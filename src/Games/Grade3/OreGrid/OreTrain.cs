using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade3.OreGrid;

/// <summary>Comes from the right, is loaded, and leaves to the left.</summary>
public sealed class OreTrain : Behaviour
{
    public const float DriveTime = 0.7f;

    /// <summary>Width of a loaded ore that has all the room it needs.</summary>
    public const int OreSize = 84;

    private const float Outside = 3000, PileWidth = 580, PileHeight = 216;

    /// <summary>The loaded ores: as many are shown as there are.</summary>
    public Sprite[] ore_Carriage = [];
    public SceneObject loadingPoint;
    public Label counter;
    public Hero driver;

    /// <summary>The load is stacked in rows of this length, so a wrong number leaves a gap or a row too many.</summary>
    [NotCopied] public int Columns { get; set; } = OreOrder.Columns;

    [NotCopied]
    public int Count
    {
        get;
        set
        {
            field = value;
            counter.Text = $"{value}";
            foreach (var (i, ore) in ore_Carriage.Index())
                ore.Object.Active = i < value;
            Stack();
        }
    }

    /// <summary>An empty one waits out of sight.</summary>
    public void Clear()
    {
        Count = 0;
        Object.MoveTo(Outside, Object.Y, 0);
    }

    public void Arrive()
    {
        Clear();
        Object.MoveTo(0, Object.Y, DriveTime, Ease.OutQuart);
    }

    public void Leave() => Object.MoveTo(-Outside, Object.Y, DriveTime, Ease.In);

    private void Stack()
    {
        var rows = (Count + Columns - 1) / Columns;
        var pitch = Math.Min(OreSize, Math.Min(PileWidth / Columns, PileHeight / Math.Max(1, rows)));
        foreach (var (i, ore) in ore_Carriage.Take(Count).Index())
        {
            var (row, column) = Math.DivRem(i, Columns);
            ore.At((column - (Columns - 1) / 2f) * pitch, (row + 0.5f) * pitch).Scaled(pitch / OreSize);
        }
    }
}
