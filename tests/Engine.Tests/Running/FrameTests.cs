using System.Diagnostics;
using System.Numerics;
using Tolvik.Stage;

namespace Tolvik.Engine.Tests.Running;

public sealed class FrameTests : IDisposable
{
    private readonly PlayStage stage = new PlayStage().Open("Test.Family");

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_frame_keeps_its_order()
    {
        var thing = new SceneObject("all", stage.Find("UI Root"));
        thing.Add<BoxCollider>();
        var witness = thing.Add<Witness>();
        thing.Animated().State("Go", 0.1f, clip => clip.At(0, () => witness.Note("event")));
        thing.Add<NotingLayout>();
        // Fast enough for a physics step in this very frame.
        GameClock.Scale = 1.2f;
        witness.Enabled = false;
        stage.Frames(1);
        witness.notes.Clear();

        witness.Enabled = true;
        new SceneObject("other", thing.Parent).Add<BoxCollider>().Size = new(2);
        thing.Count(0, 1, GameClock.FrameSeconds, static _ => { }).Finished.Add(() => witness.Note("tween"));
        witness.After(0, () => witness.Note("delayed"));
        witness.StartRoutine(witness.Run());
        stage.Find("other").LocalPosition = new(30, 30, 0);
        stage.Game.Frame(new() { LeftButton = true });
        Assert.Equal("start press physics contact update tween delayed routine event late layout end destroyed", string.Join(' ', witness.notes));
    }

    [Fact]
    public void What_a_posted_call_posts_waits_for_the_next_frame()
    {
        var calls = 0;
        Count();
        stage.Frames(3);
        Assert.Equal(4, calls);

        void Count()
        {
            calls++;
            stage.Game.Post(Count);
        }
    }

    [Fact]
    public void Whoever_looks_around_in_the_middle_of_a_phase_disturbs_nobody()
    {
        stage.Find("a").Get<Probe>().whenUpdated = probe =>
        {
            // Something new, and then a question that has to know about it.
            new SceneObject("new", probe.Object.Parent).Add<BoxCollider>();
            Assert.NotEmpty(Physics.Within(probe.Object.Position, 1));
            Pointer.At(Vector2.Zero);
        };
        Probe.Take();
        stage.Frames(1);
        Assert.Equal("a update, child update, b update, a late, child late, b late", Probe.Take());
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void Who_hides_at_its_start_gets_no_update()
    {
        var shy = new SceneObject("shy", stage.Find("UI Root")).Add<Shy>();
        stage.Frames(2);
        Assert.Equal("start", shy.notes);
    }

    [Theory]
    [InlineData("layout")]
    [InlineData("widget")]
    [InlineData("particles")]
    [InlineData("tween")]
    public void A_part_that_throws_is_switched_off_and_the_game_goes_on(string kind)
    {
        var thing = new SceneObject("broken", stage.Find("UI Root"));
        Component part = kind switch
        {
            "layout" => thing.Add<BrokenLayout>(),
            "widget" => thing.Add<BrokenWidget>(),
            "particles" => thing.Add(new ParticleSystem { Loops = true, Rate = 60, Colors = new BrokenList() }),
            _ => thing.Count(0, 1, 1, static value => { if (value > 0) throw new InvalidOperationException("on purpose"); }),
        };
        var list = new DrawList();
        for (var i = 0; i < 3; i++)
            stage.Frames(1).Game.Draw(list);
        Assert.False(part.Enabled);
        Assert.Contains("on purpose", Assert.Single(stage.Errors));
    }

    [Fact]
    public void A_busy_screen_costs_little_and_nothing_to_be_collected()
    {
        stage.Open("Stage.Crowd");
        var (input, list, times) = (new InputState(), new DrawList(), new double[1000]);
        var (milliseconds, bytes) = (double.MaxValue, long.MaxValue);
        // Code is quick only once it has run for a while, and a busy machine holds up single frames: the middle one of a good round counts.
        for (var round = 0; round < 30 && (milliseconds > 0.5 || bytes > 0); round++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            for (var i = 0; i < times.Length; i++)
            {
                var start = Stopwatch.GetTimestamp();
                stage.Game.Frame(input);
                stage.Game.Draw(list);
                times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            }
            bytes = (GC.GetAllocatedBytesForCurrentThread() - before) / times.Length;
            milliseconds = times.Order().ElementAt(times.Length / 2);
        }
        Assert.InRange(milliseconds, 0, 0.5);
        Assert.Equal(0, bytes);
    }

    private sealed class Witness : Behaviour, IPressed, IContacted
    {
        public readonly List<string> notes = [];

        public void Note(string what) => notes.Add(what);

        public IEnumerator<Wait> Run()
        {
            yield return Wait.Frame;
            Note("routine");
            Object.Destroy();
            yield return Wait.EndOfFrame;
            Note("end");
        }

        public void OnPress(bool isPressed) => Note("press");

        public void OnContactBegin(Collider own, Collider other) => Note("contact");

        public void OnContactEnd(Collider own, Collider other) { }

        protected internal override void Start() => Note("start");

        protected internal override void PhysicsUpdate() => Note("physics");

        protected internal override void Update() => Note("update");

        protected internal override void LateUpdate() => Note("late");

        protected internal override void OnDestroyed() => Note("destroyed");
    }

    private sealed class NotingLayout : Layout
    {
        protected internal override void Apply() => Object.Get<Witness>().Note("layout");
    }

    private sealed class Shy : Behaviour
    {
        public string notes = "";

        protected internal override void Start()
        {
            notes += "start";
            Object.Hide();
        }

        protected internal override void Update() => notes += " update";
    }

    private sealed class BrokenLayout : Layout
    {
        protected internal override void Apply() => throw new InvalidOperationException("on purpose");
    }

    private sealed class BrokenWidget : Widget
    {
        protected internal override void Draw(in Pen pen) => throw new InvalidOperationException("on purpose");
    }

    private sealed class BrokenList : List<Color>, IReadOnlyList<Color>
    {
        int IReadOnlyCollection<Color>.Count => throw new InvalidOperationException("on purpose");
    }
}
