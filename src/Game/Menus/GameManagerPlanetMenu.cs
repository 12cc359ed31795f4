namespace Tolvik.Game.Menus;

/// <summary>The first planet menu.</summary>
public static class GameManagerPlanetMenu
{
    /// <summary>Its topics, each a system of planets.</summary>
    public enum ExpoMenu
    {
        SYSTEM_ADDSUB, SYSTEM_MULTIPLICATION, SYSTEM_GEOMETRY, SYSTEM_MEASUREMENT, SYSTEM_ANGLE, SYSTEM_DIVISION, SYSTEM_RATIO,
        SYSTEM_FRACTION, SYSTEM_EXPRESSION, SYSTEM_COORDINATES, SYSTEM_TIME, SYSTEM_PRESCHOOL, SYSTEM_NEWGAME, SYSTEM_AREA51, SYSTEM_VESSA,
    }
}
