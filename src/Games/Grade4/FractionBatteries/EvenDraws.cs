using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade4.FractionBatteries;

static class EvenDraws
{
    /// <summary>Draws a kind first and then one thing of it. So a rare kind comes as often as a frequent one.</summary>
    public static T PickEvenly<T, TKind>(this Random random, IEnumerable<T> things, Func<T, TKind> kindOf) =>
        random.Pick(random.Pick(things.GroupBy(kindOf).ToArray()).ToArray());
}
