using System.Diagnostics;
using System.Drawing;
using System.Numerics;
using System.Runtime.InteropServices;
using Tolvik.App;
using Tolvik.Desktop;
using Tolvik.Engine;

namespace Tolvik.Stage;

/// <summary>
/// The program in its real window on a virtual screen, and a hand on that screen's mouse and keys. The test and the
/// game take turns at the end of each frame: so a test may look at anything in the game, and it waits for states, however slow the
/// machine is.
/// </summary>
public sealed partial class RealWindow : IHand, IDisposable
{
    /// <summary>Seconds, of the game and real ones, after which it counts as stuck.</summary>
    private const int Patience = 60;

    private readonly SemaphoreSlim testsTurn = new(0), gamesTurn = new(0);
    private readonly Task playing;
    private volatile bool unwatched;
    private DesktopHost host = null!;
    private Vector2 mouse;

    /// <summary>A process can do this once. The screen goes with the window.</summary>
    public RealWindow(VirtualScreen screen, string folder, string? scene, double pace = 1)
    {
        Screen = screen;
        SetEnvironment("DISPLAY", Screen.Name);
        playing = Task.Factory.StartNew(() =>
        {
            using var home = new Home(folder);
            PlayWindow.Play(host =>
            {
                this.host = (DesktopHost)host;
                Game = home.StartGame(host, scene);
                var turns = new SceneObject("turns").Add<Turns>();
                turns.StartRoutine(RunTurns());
                return Game;
            }, pace);
        }, TaskCreationOptions.LongRunning);
        AwaitTurn();
        Until(() => Screen.Window() is not null, "the window");
        Screen.Focus(Window = Screen.Window()!.Value);
    }

    public VirtualScreen Screen { get; }

    /// <summary>How many pictures the window has drawn.</summary>
    public int Pictures => host.Pictures;

    public nint Window { get; }

    public RunningGame Game { get; private set; } = null!;

    /// <summary>What went wrong, or nearly.</summary>
    public IEnumerable<string> Complaints => Game.LogEntries.Where(static line => line.Level != LogLevel.Debug).Select(static line => line.Text);

    public IEnumerable<string> Errors => Game.LogEntries.Where(static line => line.Level == LogLevel.Error).Select(static line => line.Text);

    /// <summary>Sets a variable so that native libraries see it too.</summary>
    public static void SetEnvironment(string name, string value) => SetVariable(name, value, 1);

    public SceneObject Find(string name) => Finder.Named(name) ?? throw new InvalidOperationException($"{name} isn't shown in {SceneLoader.ActiveName}");

    public bool Shows(string text) => Finder.All<Label>().Any(label => label.CanBeSeen && label.Text.Contains(text, StringComparison.Ordinal));

    /// <summary>The colour on the screen at a place of the stage, as 0xRRGGBB.</summary>
    public int ColourAt(float x, float y)
    {
        var pixel = OnScreen(new(x, y));
        return Screen.Pixel(pixel.X, pixel.Y);
    }

    public IHand Press(Vector2 point)
    {
        MoveTo(point, 0);
        Screen.Press();
        return Until(() => Pointer.Held(), "the press").Seconds(0);
    }

    public IHand MoveTo(Vector2 point, float seconds = 0.2f)
    {
        var (from, frames) = (mouse, GameClock.Frames(seconds));
        for (var i = 1; i <= frames; i++)
        {
            var pixel = OnScreen(mouse = Vector2.Lerp(from, point, i / (float)frames));
            Screen.MoveTo(pixel.X, pixel.Y);
            Frame();
        }
        var pixelSize = Game.StageSize.Y / Screen.PlaceOf(Window).Height;
        return Until(() => Vector2.Distance(Pointer.Position, point) < 2 * pixelSize, $"the mouse at {point}");
    }

    public IHand Release()
    {
        Screen.Release();
        return Until(() => !Pointer.Held(), "the release").Seconds(0);
    }

    public IHand Type(string text)
    {
        foreach (var letter in text)
        {
            Screen.Type(letter.ToString());
            Until(() => Engine.Keys.Typed != "", $"the letter {letter}").Seconds(0);
        }
        return this;
    }

    public IHand Key(Key key)
    {
        Screen.Strike(key switch
        {
            Engine.Key.Backspace => 0xFF08,
            Engine.Key.Enter => 0xFF0D,
            Engine.Key.Escape => 0xFF1B,
            Engine.Key.Left => 0xFF51,
            _ => throw new NotSupportedException($"This hand doesn't know where {key} is"),
        });
        return Until(() => Engine.Keys.Pressed(key), $"the key {key}").Seconds(0);
    }

    public IHand Seconds(float seconds)
    {
        for (var frames = GameClock.Frames(seconds); frames > 0; frames--)
            Frame();
        return this;
    }

    public IHand Until(Func<bool> test, string what)
    {
        var waited = Stopwatch.StartNew();
        for (var frames = Patience * 60; !test(); frames--)
        {
            if (frames <= 0 && waited.Elapsed.TotalSeconds > Patience)
                throw new TimeoutException($"Waited {Patience} s for {what} in {SceneLoader.ActiveName}.\n{string.Join('\n', Game.LogEntries.TakeLast(12).Select(static line => line.Text))}");
            Frame();
        }
        return this;
    }

    /// <summary>From now on the game runs by itself. True once the program has ended.</summary>
    public bool LetGo()
    {
        unwatched = true;
        gamesTurn.Release();
        return playing.Wait(TimeSpan.FromSeconds(Patience));
    }

    /// <summary>The game runs by itself while this is done, so it must not look at the game.</summary>
    public void Meanwhile(Action work)
    {
        unwatched = true;
        gamesTurn.Release();
        work();
        unwatched = false;
        AwaitTurn();
    }

    private void Frame()
    {
        gamesTurn.Release();
        AwaitTurn();
    }

    private void AwaitTurn()
    {
        for (var waited = 0; !testsTurn.Wait(TimeSpan.FromSeconds(1)); waited++)
            if (playing.IsCompleted || waited == Patience)
                throw new InvalidOperationException("The game has stopped", playing.Exception);
        Game.Enter();
    }

    private IEnumerator<Wait> RunTurns()
    {
        while (true)
        {
            yield return Wait.EndOfFrame;
            if (unwatched)
                continue;
            testsTurn.Release();
            gamesTurn.Wait();
        }
    }

    private Point OnScreen(Vector2 point)
    {
        var place = Screen.PlaceOf(Window);
        var scale = Math.Min(place.Width / Game.StageSize.X, place.Height / Game.StageSize.Y);
        return new((int)MathF.Round(place.Left + place.Width / 2 + point.X * scale), (int)MathF.Round(place.Top + place.Height / 2 - point.Y * scale));
    }

    public void Dispose()
    {
        Game.Quit();
        LetGo();
        Screen.Dispose();
    }

    private sealed class Turns : Behaviour
    {
        protected override void OnCreated() => SceneLoader.KeepAcrossScenes(Object);
    }

    [LibraryImport("libc", EntryPoint = "setenv", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int SetVariable(string name, string value, int overwrite);
}
