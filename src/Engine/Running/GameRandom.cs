namespace Tolvik.Engine;

/// <summary>The running game's own dice: the same seed and the same input give the same game.</summary>
public static class GameRandom
{
    /// <summary>The dice themselves, to be handed to rules: these then need no running game.</summary>
    public static Random Dice => RunningGame.Current.Dice;

    /// <summary>A whole number from <paramref name="from"/> up to, but without, <paramref name="to"/>.</summary>
    public static int Range(int from, int to) => to <= from ? from : Dice.Next(from, to);

    /// <summary>Both ends included.</summary>
    public static float Range(float from, float to) => from + (to - from) * Value;

    /// <summary>0 to 1, both ends included.</summary>
    public static float Value => Dice.Next(1 << 24) / (float)((1 << 24) - 1);

    public static T Pick<T>(IReadOnlyList<T> items) => items[Range(0, items.Count)];

    public static void Shuffle<T>(IList<T> items)
    {
        for (var i = items.Count - 1; i > 0; i--)
        {
            var j = Range(0, i + 1);
            (items[i], items[j]) = (items[j], items[i]);
        }
    }

    public static void Seed(int seed) => RunningGame.Current.Dice = new(seed);
}
