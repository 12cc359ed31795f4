using Tolvik.Engine;
using Tolvik.Stage;

namespace Tolvik.StageTool;

/// <summary>What this tool has to know of mini-games: their planets, and who plays them.</summary>
internal static class Players
{
    /// <summary>Name, planet and build, tab-separated; the last two are empty where a scene is no game.</summary>
    public static string Describe(SceneEntry scene) => $"{scene.Name}\t\t";

    public static int Play(PlayStage stage, string scene, bool wrong, string? shots)
    {
        _ = (stage, wrong, shots);
        Console.Error.WriteLine($"{scene} has no player");
        return 1;
    }
}
