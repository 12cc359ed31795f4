/*
 * Runs a whole game at 60 frames a second on its own thread, for measurements that need several
 * players. Bring fetches guest codes, builds the games and starts them; each runs a first scene,
 * signals ready and waits. Play lets it go on to Scene, where every frame passes through Press,
 * the game's frame and drawing, then Look, until Stop. Derived classes act in Press and Look on
 * the game's thread and have to share state with the measuring thread accordingly.
 */
using System.Diagnostics;
using System.Text.Json.Nodes;
using Tolvik.Stage;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Service;

namespace Tolvik.Bench;

/// <summary>A whole game of a new guest at its real pace, on a thread of its own. It looks for others in a scene of its own.</summary>
internal abstract class PacedGame(LocalService service, string folder, string code)
{
    private static readonly HttpClient Web = new();

    private readonly ManualResetEventSlim ready = new(), play = new();
    private Thread? thread;
    private volatile bool isOver;

    public static async Task<T[]> Bring<T>(LocalService service, TemporaryFolder folder, int count, Func<LocalService, string, string, T> make) where T : PacedGame
    {
        // The codes are fetched all at once, but the games start one after another, since Start
        // blocks until each is ready. Each guest's code also names its data folder, so no two
        // games share one.
        var codes = await Task.WhenAll(Enumerable.Range(0, count).Select(_ => NewGuest(service)));
        var games = codes.Select(code => make(service, folder.File(code), code)).ToArray();
        foreach (var game in games)
            game.Start();
        return games;
    }

    public static async Task Until(Func<bool> test)
    {
        // The test is tried at once and then about every 5 ms; after more than 60 seconds without
        // success the measurement fails.
        for (var start = Stopwatch.GetTimestamp(); !test(); await Task.Delay(5))
            if (Stopwatch.GetElapsedTime(start).TotalSeconds > 60)
                throw new TimeoutException("The children never met, or don't hear each other.");
    }

    public static double Milliseconds(long from, long to) => Stopwatch.GetElapsedTime(from, to).TotalMilliseconds;

    /// <summary>Opened by <see cref="Play"/>.</summary>
    protected virtual string Scene => "RoomTest";

    public void Play() => play.Set();

    public void Stop()
    {
        // Play has to come first: a thread still waiting for it never looks at this flag, and Join
        // would not return. Afterwards the current frame is finished and the game disposed before
        // Join returns.
        isOver = true;
        thread!.Join();
    }

    /// <summary>Before each frame, on the game's own thread.</summary>
    protected virtual void Press(InputState input) { }

    /// <summary>After each frame.</summary>
    /// <param name="cost">The milliseconds that it took.</param>
    protected abstract void Look(double cost);

    private static async Task<string> NewGuest(LocalService service)
    {
        var reply = await Web.GetStringAsync(service.MainRoot + "3.0/game/student-id/anonymous");
        return $"{JsonNode.Parse(reply)!["data"]!["student_id"]}";
    }

    /// <summary>Ends when the game runs.</summary>
    private void Start()
    {
        thread = new(Live);
        thread.Start();
        ready.Wait();
    }

    private void Live()
    {
        using var game = new RunningGame(new() { DataFolder = folder, Settings = service.GameSettings });
        UserProfileManager.SetCurrentLoggedInGameCode(code);
        var (input, list) = (new InputState(), new DrawList());
        SceneLoader.Load("Gallery");
        // These frames let the first scene run before ready is set, so that this work doesn't fall
        // into the measured time after Play.
        for (var frame = 0; frame < 10; frame++)
            game.Frame(input);
        ready.Set();
        play.Wait();
        SceneLoader.Load(Scene);
        var next = Stopwatch.GetTimestamp();
        while (!isOver)
        {
            Press(input);
            var start = Stopwatch.GetTimestamp();
            game.Frame(input);
            game.Draw(list);
            // The cost covers the frame and its drawing, but neither Press nor the rest that
            // follows.
            Look(Milliseconds(start, Stopwatch.GetTimestamp()));
            // The deadline moves by a fixed sixtieth of a second, not from the end of the frame.
            // After a frame of 5 ms about 11.7 ms are left to sleep; one of 20 ms leaves none, and
            // the next rest is some 3.3 ms shorter to catch up.
            next += Stopwatch.Frequency / 60;
            // Once the deadline has passed the span is zero or negative and the next frame starts
            // at once; Thread.Sleep would reject most negative spans.
            if (Stopwatch.GetElapsedTime(Stopwatch.GetTimestamp(), next) is { Ticks: > 0 } rest)
                Thread.Sleep(rest);
        }
    }
}
