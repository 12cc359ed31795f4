/*
 * Reads the command line, hands the remaining words to one command and returns its exit code. 0
 * means well; 1 means that a game was stuck, a name unknown or a fault found; 2 means that the
 * command line itself was wrong. The commands signal the last two by the type of exception they
 * throw, so that choice decides whether the user sees the usage.
 */
using Tolvik.Desktop;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;
using Tolvik.Stage;
using Tolvik.StageTool;

const string Usage = """
    scenes [WORD]                                       scene, planet, build, title and folder of all, or of those with the word
    shot SCENE OUT.png [--at SECONDS] [--size WxH]      the scene as a player sees it
    play SCENE [--wrong] [--shots DIR]                  plays a game to its stored result by pressing the controls
    play SCENE --film SECONDS [--wrong] [--shots DIR]   one whole round as a strip, a picture every so many seconds
    sheet FOLDER OUT.png                                a row of pictures for each scene of a game's folder, or for one scene
    lesson NAME OUT.png                                 a row of pictures for each beat of a lesson, such as AddAndSubtract
    questions PLANET                                    for each level: how many differ, how the answers are spread, samples
    pace [SCENE] [--cores N]                            the seconds that a child waits, for one game or for all that the menu opens
    --level N                                           with shot, play or pace: the game begins at this level, 1 to 5
    --offline                                           with shot or play: without a connection; a result then waits on the device
    --development                                       the same in the development build, which has the scenes for developers
    """;

LeftOut.Tell(typeof(Sums).Assembly, "only its scenes are here");
try
{
    var words = new Words(args);
    return words.Next() switch
    {
        "scenes" => ListScenes(words),
        "shot" => Shoot(words),
        "play" => Playing.Run(words),
        "sheet" => GameSheet.Run(words),
        "lesson" => LessonSheet.Run(words),
        "questions" => QuestionReport.Run(words),
        "pace" => Pace.Run(words),
        _ => throw new FormatException("Unknown command"),
    };
}
catch (Exception mistake) when (mistake is FormatException or OverflowException)
{
    // int.Parse lands here as well: "--level x" is a FormatException, and a number too big for an
    // int an OverflowException.
    Console.Error.WriteLine($"{mistake.Message}\n{Usage}");
    return 2;
}
catch (Exception stuck) when (OwnStage.IsStuck(stuck))
{
    Console.Error.WriteLine(stuck.Message);
    return 1;
}

static int ListScenes(Words words)
{
    // Several words are sought as one text. With none left the text is empty, which HasWord finds
    // at the start of each row, so all scenes are listed.
    var word = words.Rest();
    using var stage = new PlayStage();
    stage.Game.Enter();
    // Scenes from the assembly of PlayStage itself are left out.
    foreach (var row in Catalog.Scenes.Values.Where(scene => scene.Type.Assembly != typeof(PlayStage).Assembly).Select(RowOf))
        if (HasWord(row, word))
            Console.WriteLine(row);
    return 0;
}

// Planet, build and title are empty where a scene is no game.
static string RowOf(Marked<SceneAttribute> scene)
{
    var (planet, build) = scene.Attribute is PlanetAttribute game ? (game.Id, game.Build.ToString().ToLowerInvariant()) : ("", "");
    var title = PlanetCatalog.Find(planet) is { } entry ? Localiser.English(entry.Term) : "";
    // HasWord searches this whole row, so a word may also match the planet, build, title or
    // folder.
    return string.Join('\t', scene.Attribute.Name, planet, build, title, FolderOf(scene.Type));
}

// "Tolvik.Games.Grade4.AlienSplash" lies in "src/Games/Grade4/AlienSplash", and "TemplateGames" in "Templates".
static string FolderOf(Type scene) => "src/" + string.Join('/', scene.Namespace!.Split('.').Skip(1)).Replace("TemplateGames", "Templates");

// "ice" is found in "Ice Cubes" and "IceBlocks", not in "Juice".
static bool HasWord(string row, string word)
{
    // A hit counts at the start of a word or at a capital. In "JuiceIce", "ice" fails at 2, after
    // a letter and in lower case, and is found at 5.
    for (var at = row.IndexOf(word, StringComparison.OrdinalIgnoreCase); at >= 0; at = row.IndexOf(word, at + 1, StringComparison.OrdinalIgnoreCase))
        if (at == 0 || !char.IsLetter(row[at - 1]) || char.IsUpper(row[at]))
            return true;
    return false;
}

static int Shoot(Words words)
{
    // Options have to go before the two names are taken, or "--at" could be read as the scene.
    var start = Start.From(words);
    var seconds = words.Seconds("--at") ?? 1;
    var size = words.Option("--size")?.Split('x').Select(int.Parse).ToArray();
    var (scene, file) = (words.Next(), words.Next());
    words.End();
    using var own = new OwnStage(scene, start);
    var game = own.Stage.Seconds(seconds).Game;
    // Only a size of exactly two numbers is used, as in 540x960. Otherwise an upright stage gets
    // 540 by 960, and any other 960 by 540.
    var (width, height) = size is [var w, var h] ? (w, h) : game.StageSize.Y > game.StageSize.X ? (540, 960) : (960, 540);
    using var snapshots = new Snapshots();
    snapshots.Save(game, file, width, height);
    // Faults of the scene are written when own is disposed of; they don't change this code.
    return 0;
}
