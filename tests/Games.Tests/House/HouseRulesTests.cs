/*
 * Checks that class-wide values can't carry something from one running game into another, and
 * holds the assertion with which tests report a list of findings. The search is run on the game's
 * own assemblies, where it must find nothing, and on this one, where it must find the planted
 * examples in Leaks.
 */
using Tolvik.Engine;
using Tolvik.Stage;

namespace Tolvik.Games.Tests.House;

public class HouseRulesTests
{
    [Fact]
    public void What_is_class_wide_belongs_to_the_running_game() => Nothing(ClassWideValues.Find([.. Rooms.OfTheGame]));

    /// <summary>
    /// Cuts each line at its colon and keeps what follows the last dot, so "Leaks.Seen: ..."
    /// becomes "Seen". Findings outside Leaks are ignored. The order counts as well.
    /// </summary>
    [Fact]
    public void A_value_that_one_game_could_change_for_another_is_found() =>
        Assert.Equal(["Seen", "Answered", "Latest", "Player", "Score"],
            from line in ClassWideValues.Find(typeof(HouseRulesTests).Assembly)
            let name = line[..line.IndexOf(':')]
            where name.Contains(nameof(Leaks))
            select name[(name.LastIndexOf('.') + 1)..]);

    /// <summary>Names every finding once, a line each.</summary>
    internal static void Nothing(IEnumerable<string> found)
    {
        // Runs the sequence once, so that the count and the text agree.
        string[] faults = [.. found.Distinct()];
        Assert.True(faults.Length == 0, $"{faults.Length} found:\n{string.Join('\n', faults)}");
    }

    /// <summary>
    /// Levels, Own, Planets, Next and Cache are the counterexamples: reporting one of them fails
    /// the test.
    /// </summary>
    internal static class Leaks
    {
        public static readonly List<string> Seen = [];
        public static readonly bool[] Answered = new bool[5];
        public static readonly int[] Levels = [0, 3, 5];
        public static readonly Shared<int> Own = new(() => 0);
        public static readonly IReadOnlyDictionary<string, Planet> Planets = new Dictionary<string, Planet> { ["1"] = new("Mars", 4) };
        public static readonly Func<int> Next = static () => 1;
        public static readonly Player[] Latest = [new()];
        public static readonly Player Player = new();
        [SameForAllGames] public static readonly Dictionary<string, string> Cache = [];

        public static int Score { get; set; }
    }

    internal sealed record Planet(string Name, int Place);

    /// <summary>
    /// Its field can be written, unlike the properties of Planet, so even a readonly reference to a
    /// Player is reported.
    /// </summary>
    internal sealed class Player
    {
        public string? name = "Mia";
    }
}
