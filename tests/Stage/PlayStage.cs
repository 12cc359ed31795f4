using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Stage;

/// <summary>
/// Plays scenes without a window, as fast as the machine can. What it presses, a child could press: the pointer goes to
/// the middle of a control and the game finds out what lies there. The same seed and the same calls give the same frames.
/// </summary>
public sealed partial class PlayStage : IDisposable
{
    /// <summary>No wait of a test is longer than this; a game that takes more is stuck.</summary>
    private const float Patience = 600;

    private readonly string folder;
    private readonly bool ownsFolder;
    private readonly InputState input = new();
    private bool isHasty;
    private List<PlayStage> together;

    public PlayStage(int seed = 1, string? dataFolder = null, IReadOnlyDictionary<string, string>? settings = null, Func<GameOptions, GameOptions>? options = null)
    {
        ownsFolder = dataFolder is null;
        folder = dataFolder ?? TemporaryFolder.ForGame("tolvik-stage-");
        var plain = new GameOptions
        {
            DataFolder = folder,
            Seed = seed,
            FramesPerAnswer = 3,
            Settings = settings ?? new Dictionary<string, string>(),
            ContentFolders = ContentFolder.FindPacked() is { } packed ? [packed] : [],
        };
        Game = new(options?.Invoke(plain) ?? plain);
        together = [this];
    }

    public RunningGame Game { get; }

    /// <summary>Called before each frame, for tests that watch or film.</summary>
    public Action? BeforeFrame { get; set; }

    public string SceneName => Entered(() => SceneLoader.ActiveName);

    public IEnumerable<string> Errors => Game.LogEntries.Where(entry => entry.Level == LogLevel.Error).Select(entry => entry.Text);

    public PlayStage Open(string scene)
    {
        Game.Enter();
        if (SceneLoader.Load(scene).Failed)
            throw new InvalidOperationException($"There is no scene {scene}");
        return Frames(1);
    }

    /// <summary>From now on both live through the same frames, whichever of them goes on: for games that meet in a room.</summary>
    public PlayStage Beside(PlayStage other)
    {
        together.Add(other);
        other.together = together;
        return this;
    }

    public PlayStage Frames(int count)
    {
        for (var i = 0; i < count; i++)
            foreach (var stage in together)
                stage.Frame();
        Game.Enter();
        return this;
    }

    private void Frame()
    {
        Game.Enter();
        BeforeFrame?.Invoke();
        Game.Frame(input);
        input.Typed = "";
        input.Wheel = 0;
    }

    public PlayStage Seconds(float seconds) => Frames(GameClock.Frames(seconds));

    /// <summary>Goes on until the test holds; throws, with what was last logged, when it never does.</summary>
    public PlayStage Until(Func<bool> test, string what = "it")
    {
        Game.Enter();
        for (var frames = (int)(Patience * 60); !test(); frames--)
        {
            if (frames == 0)
                throw new TimeoutException($"Waited {Patience} s for {what} in {SceneName}.\n{string.Join('\n', Game.LogEntries.TakeLast(12).Select(entry => entry.Text))}");
            Frames(1);
        }
        return this;
    }

    /// <summary>The one active object of this name. Where several have it, name its parents too: "pause menu/ok".</summary>
    public SceneObject Find(string name)
    {
        Game.Enter();
        var found = Finder.AllNamed(name[(name.LastIndexOf('/') + 1)..]).Where(thing => $"/{thing}".EndsWith($"/{name}", StringComparison.Ordinal));
        return found.ToArray() switch
        {
            [var only] => only,
            [] => throw new InvalidOperationException($"{name} isn't shown in {SceneName}"),
            var all => throw new InvalidOperationException($"{all.Length} objects are named {name} in {SceneName}: {string.Join(", ", all.Take(4))}"),
        };
    }

    public T Find<T>() where T : class => Entered(() => Finder.First<T>()) ?? throw new InvalidOperationException($"No {typeof(T).Name} in {SceneName}");

    /// <param name="text">A term counts as it reads in the language chosen, or with its better English text.</param>
    public bool Shows(string text) => Entered(() => Localiser.Translate(text)) is var read && Texts.Any(shown => shown.Contains(read, StringComparison.Ordinal));

    /// <summary>Every text that can be read on the screen now.</summary>
    public IEnumerable<string> Texts => Entered(() => Finder.All<Label>().Where(label => label.CanBeSeen).Select(label => label.Text).ToArray());

    public PlayStage Tap(string name) => Tap(Find(name));

    public PlayStage Tap(SceneObject thing) => Entered(() => (PlayStage)((IHand)this).Tap(thing));

    public PlayStage Tap(Vector2 point) => Press(point).Release();

    /// <summary>Taps this spot quickly, as who double-clicks everything, or a child on a button that "doesn't work".</summary>
    /// <param name="apart">Seconds from one press to the next.</param>
    public PlayStage TapQuickly(Vector2 point, int times = 2, float apart = 0.3f)
    {
        isHasty = true;
        for (var tap = 1; tap <= times; tap++)
            Tap(point).Seconds(apart - 5 / 60f);
        isHasty = false;
        return this;
    }

    public PlayStage TapQuickly(string name, int times = 2, float apart = 0.3f) => TapQuickly(PlaceOf(Find(name)), times, apart);

    /// <summary>Taps this spot in a steady rhythm, as a child who can't wait and never looks whether she is heard. Throws if nothing comes of it.</summary>
    public PlayStage TapOnAndOn(Vector2 point, float apart, Func<bool> test, string what, int seconds = 5)
    {
        for (var taps = 0; !Entered(test); taps++)
        {
            if (taps * apart > seconds)
                throw new TimeoutException($"Tapped for {seconds} s, every {apart} s, for {what} in {SceneName}");
            TapQuickly(point, times: 1, apart);
        }
        return this;
    }

    /// <summary>Puts thumbs on the glass and leaves them there, as a child who holds a tablet.</summary>
    public PlayStage Rest(params Vector2[] thumbs)
    {
        foreach (var (id, place) in thumbs.Index())
            input.Fingers[id + 1] = place;
        return Seconds(1);
    }

    public PlayStage Press(SceneObject thing) => Press(PlaceOf(thing));

    /// <summary>Who plays here looks before she taps again, so a tap that would be taken for the last one's waits.</summary>
    public PlayStage Press(Vector2 point)
    {
        input.Mouse = point;
        Frames(1);
        while (!isHasty && Entered(() => Game.Pointer.Taps.IsMeantForAnother(point, Pointer.At(point))))
            Frames(1);
        input.LeftButton = true;
        return Frames(2);
    }

    public PlayStage MoveTo(Vector2 point, float seconds = 0.1f)
    {
        var (from, frames) = (input.Mouse, GameClock.Frames(seconds));
        for (var i = 1; i <= frames; i++)
        {
            input.Mouse = Vector2.Lerp(from, point, i / (float)frames);
            Frames(1);
        }
        return this;
    }

    public PlayStage Release()
    {
        input.LeftButton = false;
        return Frames(2);
    }

    public PlayStage Drag(SceneObject thing, SceneObject target, float seconds = 0.2f) => Drag(PlaceOf(thing), PlaceOf(target), seconds);

    public PlayStage Drag(Vector2 from, Vector2 to, float seconds = 0.2f) => Press(from).MoveTo(to, seconds).Release();

    public PlayStage Type(string text)
    {
        foreach (var letter in text)
        {
            input.Typed = letter.ToString();
            Frames(1);
        }
        return this;
    }

    public PlayStage Key(Key key)
    {
        input.KeysDown.Add(key);
        Frames(1);
        input.KeysDown.Remove(key);
        return Frames(1);
    }

    /// <summary>Where a finger would aim to touch this.</summary>
    public Vector2 PlaceOf(SceneObject thing) => Entered(() => thing.MiddleOnStage);

    public void Dispose()
    {
        together.Remove(this);
        Game.Dispose();
        if (ownsFolder)
            Directory.Delete(folder, recursive: true);
    }

    private T Entered<T>(Func<T> ask)
    {
        Game.Enter();
        return ask();
    }
}
