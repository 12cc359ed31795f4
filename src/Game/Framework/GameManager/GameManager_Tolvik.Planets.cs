using Tolvik.Engine;

namespace Tolvik.Game.Framework;

public abstract partial class GameManager_Tolvik
{
    private static readonly Shared<int> Current = new(() => 0);
    private static readonly Shared<int> Last = new(() => 0);

    /// <summary>The planet of the game scene that is open; 0 outside games. Error reports name it.</summary>
    public static int currentPlanetID
    {
        get => Current.Value;
        set => Current.Value = value;
    }

    /// <summary>The planet opened last, also after its scene has closed.</summary>
    public static int lastPlanetID
    {
        get => Last.Value;
        set => Last.Value = value;
    }
}
