using System.Collections.Concurrent;
using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Tests;

public class EveryGameTests(ITestOutputHelper output)
{
    private static readonly string[] Scenes =
        [.. Catalog.Scenes.Values.Where(scene => scene.Attribute is PlanetAttribute && scene.Type.Assembly.GetName().Name == "Tolvik.Games").Select(scene => scene.Name)];

    /// <summary>From the first question to the result that the service has stored, through the controls alone.</summary>
    [Fact]
    public async Task Every_game_plays_to_its_stored_result()
    {
        var faults = new ConcurrentBag<string>();
        await Parallel.ForEachAsync(Scenes.SelectMany(scene => new[] { (scene, rightly: true), (scene, rightly: false) }), async (run, stop) =>
        {
            try
            {
                var played = await Play(run.scene, run.rightly);
                output.WriteLine($"{run.scene} {(run.rightly ? "right" : "wrong")}: {played.ToString().Split('\n')[0]}");
                if (!played.IsStored)
                    faults.Add($"{run.scene}: its result isn't stored");
                if (played.IsPassed != run.rightly || played.Answers.Contains(run.rightly ? 'w' : 'r', StringComparison.Ordinal))
                    faults.Add($"{run.scene}: {(run.rightly ? "right" : "wrong")} answers became {played}");
            }
            catch (Exception exception) when (exception is InvalidOperationException or TimeoutException)
            {
                faults.Add($"{run.scene}: {exception.Message}");
            }
        });
        Assert.True(faults.IsEmpty, string.Join('\n', faults.Distinct().Order()));
    }

    private static async Task<PlayedGame> Play(string scene, bool rightly)
    {
        await using var open = await OpenGame.Open(scene);
        var played = new Playthrough(open.Stage) { Rightly = _ => rightly, WithTutorial = rightly }.Play();
        return open.Stage.Errors.ToArray() is [var error, ..] ? throw new InvalidOperationException(error) : played;
    }
}
