using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade3.SpaceDoor;

/// <summary>
/// Which facts each level asks, the same at both doors. 1: the tables of 2, 3 and 5. 2: of 3 to 6. 3: of 4, 6, 7 and 8.
/// 4: of 6 to 9. 5: the same without their easy beginnings.
/// </summary>
static class FactTables
{
    /// <summary>How many tablets lie before a door.</summary>
    public const int Tablets = 6;

    public static (int Known, int Missing) Draw(int level, Random random)
    {
        int[] tables = level switch { 1 => [2, 3, 5], 2 => [3, 4, 5, 6], 3 => [4, 6, 7, 8], _ => [6, 7, 8, 9] };
        return (random.Pick(tables), random.Between(level == 5 ? 4 : 2, 10));
    }
}
