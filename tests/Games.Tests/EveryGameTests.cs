using System.Collections.Concurrent;
using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Tests;

public class EveryGameTests(ITestOutputHelper output)
{
    private static readonly string[] Scenes =
        [.. Catalog.Scenes.Values.Where(scene => scene.Attribute is PlanetAttribute && scene.Type.Assembly.GetName().Name == "Tolvik.Games").Select(scene => scene.Name)];

    public static TheoryData<string> Games => [.. Scenes];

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

    [Theory]
    [MemberData(nameof(Games))]
    public async Task The_idle_hand_comes_and_never_presses_a_GO_that_has_no_answer(string scene)
    {
        await using var open = await OpenGame.Open(scene);
        var stage = open.Stage;
        new Playthrough(stage).ReachQuestion();
        if (Finder.First<RandomTScaleScript>()?.preMotionHandObject?.FindInChildren<ShowingHand>(hiddenToo: true) is not { } hand)
            return;
        stage.Until(() => hand.IsInSight, "the hand");
        for (var i = 0; i < 100; i++)
            if (stage.Frames(6).Find<IAsks>().IsOpen && hand.IsPressing && Pointer.At(hand.fingertip.MiddleOnStage)?.Object.Find<GoButton>() is { } go)
                Assert.Equal(GoState.Ready, go.State);
        Assert.Empty(stage.Errors);
    }

    /// <summary>Small children tap and drag anywhere, at any time. Below the bar, that is: the pause menu may rightly end a game.</summary>
    [Theory]
    [MemberData(nameof(Games))]
    public async Task No_fumbling_gets_a_child_stuck(string scene)
    {
        await using var open = await OpenGame.Open(scene);
        var (stage, dice) = (open.Stage, new Random(7));
        var playthrough = new Playthrough(stage);
        Vector2 Anywhere() => new(dice.Next(-600, 600), dice.Next(-960, 560));
        playthrough.ReachQuestion();
        for (var touch = 0; touch < 60 && stage.Find<GameManager_Tolvik>().userAnswerList.Count < 2; touch++)
        {
            var things = Finder.All<Collider>().Where(area => area.Enabled).Select(area => area.Object.MiddleOnStage).Where(place => place.Y < 560).ToArray();
            Vector2 Somewhere() => things.Length == 0 || dice.Next(4) == 0 ? Anywhere() : dice.Pick(things);
            stage.Press(Somewhere());
            if (dice.Next(2) == 0)
                stage.MoveTo(Somewhere(), dice.NextSingle() * 0.3f);
            stage.Release().Frames(dice.Next(1, 30));
        }
        stage.Seconds(4);
        Assert.True(playthrough.Play().IsStored);
        Assert.Empty(stage.Errors);
    }

    private static async Task<PlayedGame> Play(string scene, bool rightly)
    {
        await using var open = await OpenGame.Open(scene);
        var played = new Playthrough(open.Stage) { Rightly = _ => rightly, WithTutorial = rightly }.Play();
        return open.Stage.Errors.ToArray() is [var error, ..] ? throw new InvalidOperationException(error) : played;
    }
}
