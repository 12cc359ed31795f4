using Tolvik.Engine;

namespace Tolvik.Games.Grade3.GemScanner;

/// <summary>Where a planet's scanner stands, who works at it, and what its gems make together.</summary>
/// <param name="Signs">Between the gems; empty where each stands for itself.</param>
/// <param name="DarkTask">The task at the level where the dark pieces count.</param>
/// <param name="WholeTask">The task where the upper number is missing.</param>
public sealed record GemSite(
    Func<Place> Place, Cast.Creature Keeper, Tint Tint, string Signs, string Task, string DarkTask, string WholeTask = GemSite.AnyTask)
{
    public const string Parts = "128", Sums = "137", Differences = "143", Title = "Diamond Scanner";

    private const string AnyTask = "Find the missing number";

    private static readonly GemSite
        Shop = new(() => Backdrops.Shop(seed: 4), Animals.Cat.Wearing(Hat.Bobble), Tint.Teal,
            "", "How much of the gem glows?", "How much of the gem is dark?", "How much is the whole gem?"),
        Mine = new(() => Backdrops.Dig(seed: 3), Animals.Mouse.Wearing(Hat.Builder), Tint.Blue,
            "++=", "Add the glowing parts", "Add the dark parts"),
        Ruin = new(() => Backdrops.Temple(seed: 5), Animals.Monkey.Wearing(Hat.Explorer), Tint.Purple,
            "--=", "Subtract the glowing parts", "Subtract the dark parts");

    /// <summary>Where one of the gems before the "=" is missing, nothing is to be added up or taken away.</summary>
    public string TaskFor(GemRow row, bool countsDark) =>
        Signs == "" && !row.TellsParts ? AnyTask
        : row.AsksWhole ? WholeTask
        : Signs == "" || row.AskedSlot == GemRow.Count - 1 ? countsDark ? DarkTask : Task
        : countsDark ? "Find the missing dark parts" : "Find the missing parts";

    /// <summary>Its gems add up; otherwise the others are taken from the first.</summary>
    public bool Adds => Signs.StartsWith('+');

    public static GemSite Of(string planet) => planet switch { Sums => Mine, Differences => Ruin, _ => Shop };
}
