using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade3.OreGrid;

/// <summary>Comes from the right, is loaded, and leaves to the left.</summary>
public sealed class OreTrain : Behaviour
{
    public const float DriveTime = 0.7f;

    private const float Outside = 3000;

    /// <summary>The loaded ores: as many are shown as there are.</summary>
    public Sprite[] ore_Carriage = [];
    public SceneObject loadingPoint;
    public Label counter;
    public Hero driver;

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
        }
    }

    /// <summary>An empty one waits out of sight.</summary>
    public void Clear()
    {
        Count = 0;
        Object.MoveTo(Outside, Object.LocalPosition.Y, 0);
    }

    public void Arrive()
    {
        Clear();
        Object.MoveTo(0, Object.LocalPosition.Y, DriveTime, Ease.OutQuart);
    }

    public void Leave() => Object.MoveTo(-Outside, Object.LocalPosition.Y, DriveTime, Ease.In);
}
