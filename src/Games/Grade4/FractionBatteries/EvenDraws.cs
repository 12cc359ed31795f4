using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade4.FractionBatteries;

static class EvenDraws
{
    /// <summary>One of these, and of each kind as often as of any other, however few of it there are.</summary>
    public static T PickEvenly<T, TKind>(this Random random, IEnumerable<T> things, Func<T, TKind> kindOf) =>
        random.Pick(random.Pick(things.GroupBy(kindOf).ToArray()).ToArray());
}
