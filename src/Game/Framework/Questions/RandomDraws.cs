namespace Tolvik.Game.Framework;

/// <summary>Draws as question makers and rules speak of them.</summary>
public static class RandomDraws
{
    /// <summary>A whole number, both ends included.</summary>
    public static int Between(this Random random, int lowest, int highest) => random.Next(lowest, highest + 1);

    public static T Pick<T>(this Random random, IReadOnlyList<T> choices) => choices[random.Next(choices.Count)];

    /// <summary>The same things in a new order.</summary>
    public static T[] Shuffled<T>(this Random random, IEnumerable<T> things)
    {
        var shuffled = things.ToArray();
        random.Shuffle(shuffled);
        return shuffled;
    }

    /// <summary>
    /// Draws until something fits. After very many tries the last draw is taken as it is, so that no rule about
    /// what fits can ever hold up a game.
    /// </summary>
    public static T Until<T>(this Random random, Func<Random, T> draw, Func<T, bool> fits)
    {
        var drawn = draw(random);
        for (var tries = 1; tries < 100_000 && !fits(drawn); tries++)
            drawn = draw(random);
        return drawn;
    }
}
