using System.Numerics;
using System.Text.Json;
using System.Text.Json.Nodes;
using Tolvik.Engine;
using Tolvik.Game.Adaptive;
using Tolvik.Game.Framework;
using Tolvik.Service;
using Tolvik.Stage;

namespace Tolvik.Games.Tests;

/// <summary>A game's scene on a stage with a service of its own, for tests of what is particular to the game.</summary>
sealed class OpenGame : IAsyncDisposable
{
    private readonly string folder;
    private readonly LocalService service;

    private OpenGame(string folder, LocalService service, IHost? host) => (this.folder, this.service, Stage) =
        (folder, service, new PlayStage(dataFolder: folder, settings: service.GameSettings, options: options => options with { Host = host ?? options.Host }));

    public PlayStage Stage { get; }

    /// <summary>The button that submits the answer.</summary>
    public static SceneObject Go => Finder.First<GoButton>()!.Object;

    /// <param name="questions">The records that the service sends at every level, as JSON. Without them the game's maker is asked.</param>
    /// <param name="before">Sets the game up before its scene opens.</param>
    /// <param name="faults">What goes wrong with a call, by its path.</param>
    /// <param name="level">Where the game begins, 1 to 5. Without it, where the demo player stands.</param>
    /// <param name="host">Hears and sees in the window's place.</param>
    public static async Task<OpenGame> Open(
        string scene, string? questions = null, Action? before = null, Func<string, Fault?>? faults = null, int? level = null, IHost? host = null)
    {
        var folder = TemporaryFolder.ForGame("tolvik-games-");
        var options = new LocalServiceOptions { DataFolder = folder, Seed = 1, Faults = faults, Level = level };
        if (questions is not null)
            options = options with
            {
                PlainQuestions = (_, _, _) => JsonNode.Parse(questions)!.AsArray(),
                AdaptiveQuestions = (_, _) => JsonNode.Parse(
                    $"[{string.Join(',', Enumerable.Range(1, 5).Select(level => $$"""{"difficulty":"{{level}}","questions":{{questions}}}"""))}]")!.AsArray(),
            };
        var open = new OpenGame(options.DataFolder, await LocalService.Start(options), host);
        open.Stage.Game.Enter();
        before?.Invoke();
        open.Stage.Open(scene);
        return open;
    }

    /// <summary>The same question so many times, numbered from 1, for <see cref="Open"/>. Every value is sent as a text.</summary>
    /// <param name="fields"><c>new { question = 7, difficulty = 3 }</c></param>
    public static string Records(int count, object fields) => JsonSerializer.Serialize(Enumerable.Range(1, count).Select(id =>
        fields.GetType().GetProperties().Select(field => (field.Name, $"{field.GetValue(fields)}")).Prepend(("id", $"{id}")).ToDictionary()));

    /// <summary>Taps away whatever stands before the next question, and waits until it can be answered.</summary>
    public T Ask<T>(bool withTutorial = false) where T : Behaviour, IAsks
    {
        new Playthrough(Stage) { WithTutorial = withTutorial }.ReachQuestion();
        return Stage.Find<T>();
    }

    /// <summary>Goes on to the second try after a mistake, and taps the lamp that offers a hint there.</summary>
    public PlayStage OpenHint()
    {
        new Playthrough(Stage).ReachQuestion();
        return Stage.Tap(Finder.First<AdaptiveLearningGUI>()!.hintButtonTwo);
    }

    /// <summary>
    /// What the game has recorded of the only answer so far, and "1" if it was right. Taps away whatever stands before the next question.
    /// </summary>
    /// <param name="isLast">Nothing more is asked: a mistake may lead to a level that the test's records don't suit.</param>
    public (string? Answer, string? Correct) OnlyAnswer(bool isLast = false)
    {
        var answers = Finder.First<GameManager_Tolvik>()!.userAnswerList;
        if (isLast)
            ((IHand)Stage).Until(() => Finder.First<TapToContinue>() is not null, "the right answer").Seconds(0.5f).Tap(Finder.First<TapToContinue>()!.Object);
        else
            new Playthrough(Stage).ReachQuestion();
        // Some games leave the question open for a moment.
        ((IHand)Stage).Until(() => answers.Count > 0, "the record");
        var record = Assert.Single(answers);
        return (record.answer, record.correct);
    }

    /// <summary>Whether the hand that helps, idle or in a tutorial, would hand the answer in as it stands.</summary>
    /// <param name="submit">What takes the answer, where it isn't GO.</param>
    public bool HandPressesGo(SceneObject? submit = null)
    {
        static ShowingHand? Hand() => Finder.All<ShowingHand>().FirstOrDefault(hand => hand.IsInSight);
        var pressesGo = false;
        Stage.Until(() => Hand() is null, "the end of what it showed before");
        RandomTScaleScript.ShowHandNow();
        Stage.Until(() => Hand() is not null, "the hand").Until(() =>
        {
            pressesGo |= Hand() is { IsPressing: true } hand && Pointer.At(hand.fingertip.MiddleOnStage)?.Object == (submit ?? Go);
            return Hand() is null;
        }, "its end");
        return pressesGo;
    }

    /// <summary>
    /// Waits for the hand that helps, and does the next thing that it does: taps, or draws the same way. Nothing if the game takes the
    /// answer meanwhile.
    /// </summary>
    /// <returns>Where the hand let go.</returns>
    public Vector2 CopyHand()
    {
        static ShowingHand? Hand() => Finder.All<ShowingHand>().FirstOrDefault(static hand => hand is { isExample: false, IsInSight: true });
        Stage.Until(() => Hand() is null)
            .Until(() => Hand() is { IsPressing: true } || Stage.Find<IAsks>() is { IsShowingAnswer: true }, "the hand");
        List<Vector2> way = [];
        for (; Hand() is { IsPressing: true } hand; Stage.Frames(1))
            way.Add(hand.fingertip.MiddleOnStage);
        if (way.Count == 0)
            return default;
        Stage.Press(way[0]);
        way.ForEach(place => Stage.MoveTo(place, GameClock.FrameSeconds));
        Stage.Release().Seconds(1);
        return way[^1];
    }

    public async ValueTask DisposeAsync()
    {
        Stage.Dispose();
        await service.DisposeAsync();
        Directory.Delete(folder, recursive: true);
    }
}
