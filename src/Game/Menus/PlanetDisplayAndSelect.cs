using Tolvik.Engine;

namespace Tolvik.Game.Menus;

/// <summary>Which planet a child has chosen in a menu.</summary>
public static class PlanetDisplayAndSelect
{
    private static readonly Shared<int> Touched = new(() => 0);

    /// <summary>The number of the planet that was touched last; 0 at first.</summary>
    public static int planetTouchedID
    {
        get => Touched.Value;
        set => Touched.Value = value;
    }
}
