using Tolvik.Desktop;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Stage;

namespace Tolvik.StageTool;

/// <summary>What this tool has to know of mini-games: their planets, and who plays them.</summary>
internal static class Players
{
    /// <summary>Name, planet and build, tab-separated; the last two are empty where a scene is no game.</summary>
    public static string Describe(SceneEntry scene) =>
        scene.Attribute is PlanetAttribute planet ? $"{scene.Name}\t{planet.Id}\t{planet.Build.ToString().ToLowerInvariant()}" : $"{scene.Name}\t\t";

    public static int Play(PlayStage stage, bool wrong, string? shots)
    {
        using var snapshots = shots is null ? null : new Snapshots();
        var taken = 0;
        void Shoot(string moment) =>
            snapshots?.Save(stage.Game, Path.Combine(Directory.CreateDirectory(shots!).FullName, $"{++taken:00}-{moment.Replace(' ', '-')}.png"), 540, 960);
        try
        {
            var played = new Playthrough(stage) { Rightly = _ => !wrong, WithTutorial = !wrong, OnMoment = Shoot }.Play();
            Console.WriteLine(played);
            return played.IsStored == GameSetting.isOnline && !stage.Errors.Any() ? 0 : 1;
        }
        catch (Exception stuck) when (stuck is InvalidOperationException or TimeoutException)
        {
            Shoot("stuck");
            Console.Error.WriteLine(stuck.Message);
            return 1;
        }
    }
}
