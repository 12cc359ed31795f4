using System.Buffers;
using System.Numerics;

namespace Tolvik.Engine;

/// <summary>
/// One game from start to end, with or without a window: its scenes, clock, dice, log and shared values. Everything runs
/// on the thread that calls <see cref="Frame"/>. Several games can run side by side.
/// </summary>
public sealed class RunningGame : IDisposable
{
    private const int MostPhysicsSteps = 6;

    [SameForAllGames]
    private static readonly AsyncLocal<RunningGame?> Here = new();

    internal readonly List<Box?> SharedValues = [];
    internal readonly Ticks Ticks = new();
    internal readonly List<LogEntry> Log = [];
    internal readonly List<Routine> Routines = [];
    internal readonly DelayedCalls DelayedCalls = new();
    internal readonly List<object> Condemned = [];
    internal readonly Tree Tree;
    internal readonly Scenes Scenes;
    internal readonly PointerDispatch Pointer;
    internal readonly PhysicsWorld Physics;
    internal readonly Mixer Mixer;
    internal readonly Inbox Inbox;
    internal Random Dice;
    internal bool LogsDebug = true;
    internal int LinesLogged;

    public RunningGame(GameOptions options)
    {
        Here.Value = this;
        Options = options;
        Dice = new(options.Seed);
        Tree = new(this);
        Scenes = new(this);
        Pointer = new(this);
        Physics = new(this);
        Mixer = new(options.Host);
        Inbox = new(options.FramesPerAnswer);
        Content = new(GameLog.Warning);
        foreach (var folder in options.ContentFolders)
            Content.Open(folder);
        try
        {
            OwnerOnly.MakeFolder(options.DataFolder);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            GameLog.Error($"Nothing can be kept: {exception.Message}");
        }
    }

    /// <summary>The game whose code is running here.</summary>
    public static RunningGame Current => Here.Value ?? throw new InvalidOperationException("No game is running here");

    public static RunningGame? CurrentOrNone => Here.Value;

    public GameOptions Options { get; }

    /// <summary>Packed content, with that of opened bundles in front.</summary>
    public ContentFolder Content { get; }

    /// <summary>The part of the world that is seen, in interface units.</summary>
    public Vector2 StageSize { get; private set; } = new(1080, 1920);

    public Color Background { get; set; } = Color.Black;

    /// <summary>What was logged, oldest first.</summary>
    public IReadOnlyList<LogEntry> LogEntries
    {
        get
        {
            lock (Log)
                return Log.ToArray();
        }
    }

    /// <summary>Names of the sounds started, newest last.</summary>
    public IReadOnlyList<string> Heard => Mixer.Heard;

    /// <summary>Called when the game ends, before scenes go.</summary>
    public Handlers Quitting { get; } = new();

    /// <summary>Called with true when the player puts the game away, and with false when it comes back. Time stands still meanwhile.</summary>
    public Handlers<bool> PutAway { get; } = new();

    /// <summary>Makes this the game that static calls of this thread belong to.</summary>
    public void Enter()
    {
        if (Here.Value != this)
            Here.Value = this;
    }

    /// <summary>One frame, a sixtieth of a second, in the order that docs/engine.md gives.</summary>
    public void Frame(InputState input)
    {
        Enter();
        Ticks.Frame++;
        Ticks.RealSeconds += GameClock.FrameSeconds;
        Ticks.GameSeconds += GameClock.FrameSeconds * Ticks.Scale;

        Scenes.Swap();
        Inbox.HandOver();
        // Starting is part of every phase; here it is all of it.
        ForEach(Tree.Behaviours, static (_, _) => { });
        Pointer.Step(input);
        StepPhysics();
        ForEach(Tree.Updates, static (behaviour, _) => behaviour.Update());
        ForEach(Tree.Tweens, static (tween, scale) => tween.Step(scale));
        DelayedCalls.Step(Ticks.Scale);
        StepRoutines(Wait.Kind.Frame);
        ForEach(Tree.Tweens, static (tween, _) => tween.WaitAtStart());
        ForEach(Tree.Animators, static (animator, scale) => animator.Step(scale));
        ForEach(Tree.Particles, static (system, scale) => system.Step(GameClock.FrameSeconds * scale));
        ForEach(Tree.LateUpdates, static (behaviour, _) => behaviour.LateUpdate());
        ForEach(Tree.Layouts, static (layout, _) => layout.Apply());
        Mixer.Step(this);
        StepRoutines(Wait.Kind.EndOfFrame);
        Lifecycle.RemoveCondemned(this);
    }

    /// <summary>What the game looks like now, from back to front.</summary>
    public void Draw(DrawList list)
    {
        Enter();
        FramePainter.Paint(this, list);
    }

    /// <summary>After a stall, through which the device has played on.</summary>
    /// <param name="all">For a device that knows of no sound yet.</param>
    public void BringSoundsIntoStep(bool all) => Mixer.BringIntoStep(this, all);

    public void TurnStage(float width, float height)
    {
        if (StageSize == new Vector2(width, height))
            return;
        StageSize = new(width, height);
        Options.Host.ShapeWindow(width, height);
    }

    /// <summary>From any thread: something went wrong with the data folder.</summary>
    public void Report(StorageTrouble trouble) => Post(() => Options.Troubled?.Invoke(trouble));

    /// <summary>From any thread: the game does it at the next frame's start.</summary>
    public void Post(Action call) => Inbox.Post(call);

    public void Quit() => Options.Host.Quit();

    public void Dispose()
    {
        Enter();
        Quitting.Call();
        Scenes.Close();
        StoredSettings.Commit();
        EncryptedStore.Commit();
        Mixer.StopAll();
        Here.Value = null;
    }

    /// <summary>
    /// One phase of a frame, in scene order. What comes or goes meanwhile counts from the next phase on, also when somebody
    /// looks through the tree in between. Who throws is logged; the engine's own parts are then switched off, since they would
    /// throw again in every frame.
    /// </summary>
    private void ForEach<T>(List<T> parts, Action<T, float> step) where T : Component
    {
        Tree.Refresh();
        var (count, now) = (parts.Count, ArrayPool<T>.Shared.Rent(parts.Count));
        parts.CopyTo(now);
        for (var i = 0; i < count; i++)
        {
            var part = now[i];
            if (!part.IsLive)
                continue;
            try
            {
                if (part is Behaviour behaviour && !Lifecycle.EnsureStarted(behaviour))
                    continue;
                step(part, Ticks.Scale);
            }
            catch (Exception exception)
            {
                GameLog.Error($"{part} failed: {exception}");
                part.Enabled &= part is Behaviour;
            }
        }
        ArrayPool<T>.Shared.Return(now, clearArray: true);
    }

    private void StepPhysics()
    {
        Ticks.PhysicsDue += GameClock.FrameSeconds * Ticks.Scale;
        for (var steps = 0; Ticks.PhysicsDue >= GameClock.PhysicsSeconds - 1e-9 && steps < MostPhysicsSteps; steps++)
        {
            Ticks.PhysicsDue -= GameClock.PhysicsSeconds;
            Ticks.InPhysicsStep = true;
            ForEach(Tree.PhysicsUpdates, static (behaviour, _) => behaviour.PhysicsUpdate());
            Physics.Step();
            Ticks.InPhysicsStep = false;
            StepRoutines(Wait.Kind.PhysicsStep);
        }
        Ticks.PhysicsDue = Math.Min(Ticks.PhysicsDue, GameClock.PhysicsSeconds);
    }

    private void StepRoutines(Wait.Kind now)
    {
        // Routines started by these steps have already taken their first step.
        var count = Routines.Count;
        for (var i = 0; i < count; i++)
            Routines[i].Step(now, Ticks.Scale, Ticks.Frame);
        if (now == Wait.Kind.EndOfFrame)
            Routines.RemoveAll(static routine => routine.IsOver);
    }
}
