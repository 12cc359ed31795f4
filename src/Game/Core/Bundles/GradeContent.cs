using Tolvik.Engine;
using Tolvik.Game.Framework;
using static Tolvik.Game.Core.GameSetup;

namespace Tolvik.Game.Core;

/// <summary>Which games belong to a grade, and which grades come with the program.</summary>
public static class GradeContent
{
    /// <summary>"K" or "1" to "6"; empty for no grade.</summary>
    public static string NameOf(GameGrade grade) => grade switch
    {
        GameGrade.KINDERGARTEN => "K",
        >= GameGrade.ONE and <= GameGrade.SIX => $"{(int)grade - 1}",
        _ => "",
    };

    public static GameGrade GradeOf(string name) => Enum.GetValues<GameGrade>().FirstOrDefault(grade => NameOf(grade) == name);

    /// <summary>False for a grade that this installation leaves out: its games open once their bundle is here.</summary>
    public static bool ComesWithProgram(GameGrade grade) => !LeftOut.Contains(NameOf(grade));

    /// <summary>Takes the games of left out grades out of reach.</summary>
    public static void Withhold() => SceneLoader.Withhold(LeftOut.SelectMany(ScenesOf));

    public static int CountGames(GameGrade grade) => PlanetCatalog.All.Count(planet => planet.Grade == NameOf(grade));

    /// <summary>
    /// Reads the list of a bundle's scenes: a name in each line, "grade 3" for all games of that grade or "lessons" for all
    /// lessons, so that a new one needs no new line. A bundle without a list opens none.
    /// </summary>
    internal static IReadOnlyList<string> ReadScenes(string file) => File.Exists(file) ? [.. File.ReadLines(file).SelectMany(Named)] : [];

    private static IEnumerable<string> Named(string line) =>
        line == "lessons" ? Scenes.OfType<LessonAttribute>().Select(lesson => lesson.Name)
        : line.StartsWith("grade ", StringComparison.Ordinal) ? ScenesOf(line[6..])
        : [line];

    private static string[] LeftOut => Installation.LeftOutGrades.Split(' ', StringSplitOptions.RemoveEmptyEntries);

    private static IEnumerable<SceneAttribute> Scenes => Catalog.Scenes.Values.Select(static scene => scene.Attribute);

    private static IEnumerable<string> ScenesOf(string grade) =>
        from planet in Scenes.OfType<PlanetAttribute>() where planet.Grade == grade select planet.Name;
}
