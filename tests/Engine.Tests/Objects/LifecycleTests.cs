using System.Numerics;
using System.Runtime.CompilerServices;
using Tolvik.Stage;

namespace Tolvik.Engine.Tests.Objects;

[Scene("Test.Family")]
public sealed class FamilyScene : SceneDesign
{
    protected override void Build()
    {
        var a = Group("a");
        a.Add<Probe>();
        using (Inside(a))
            Part<Probe>("child");
        Part<Probe>("hidden").Hidden();
        Part<Probe>("b");
    }
}

[Scene("Test.Leavers")]
public sealed class LeaversScene : SceneDesign
{
    protected override void Build()
    {
        Part<Probe>("a");
        Part<Probe>("kept").whenCreated = static probe => SceneLoader.KeepAcrossScenes(probe.Object);
        Part<Probe>("b");
        Part<Probe>("gone").whenCreated = static probe => probe.Object.DestroyNow();
        Part<Probe>("c");
    }
}

public class LifecycleTests
{
    [Fact]
    public void Who_leaves_the_scene_while_it_is_created_takes_nobody_along()
    {
        using var stage = new PlayStage();
        stage.Open("Test.Leavers");
        Assert.Equal(
            "a created, kept created, b created, gone created, gone destroyed, c created, a enabled, kept enabled, b enabled, c enabled, "
            + "a start, b start, c start, kept start, a update, b update, c update, kept update, a late, b late, c late, kept late", Probe.Take());
        stage.Open("Test.Family");
        Assert.EndsWith("kept late", Probe.Take());
    }

    [Fact]
    public void All_creations_come_before_any_start_and_hidden_objects_wait()
    {
        using var stage = new PlayStage();
        stage.Open("Test.Family");
        Assert.Equal(
            "a created, child created, b created, a enabled, child enabled, b enabled, a start, child start, b start, "
            + "a update, child update, b update, a late, child late, b late", Probe.Take());

        Finder.Named("hidden", hiddenToo: true)!.Show();
        Assert.Equal("hidden created, hidden enabled", Probe.Take());
        stage.Frames(1);
        Assert.StartsWith("hidden start, a update", Probe.Take());
    }

    [Fact]
    public void Hiding_a_parent_disables_the_family_and_showing_it_again_starts_nothing_twice()
    {
        using var stage = new PlayStage();
        stage.Open("Test.Family");
        Probe.Take();
        var a = stage.Find("a");
        a.Hide();
        a.Show();
        Assert.Equal("a disabled, child disabled, a enabled, child enabled", Probe.Take());
        stage.Frames(1);
        Assert.DoesNotContain("start", Probe.Take());
    }

    [Fact]
    public void Destroying_takes_effect_at_the_end_of_the_frame()
    {
        using var stage = new PlayStage();
        stage.Open("Test.Family");
        var a = stage.Find("a");
        a.Destroy();
        Assert.True(a.Exists());
        Assert.Equal(2, a.Parent!.Children.Count(child => child.ActiveInHierarchy));
        Probe.Take();
        stage.Frames(1);
        Assert.EndsWith("a disabled, child disabled, child destroyed, a destroyed", Probe.Take());
        Assert.False(a.Exists());
        a.Hide();
        Assert.Contains(GameLog.Entries, entry => entry.Level == LogLevel.Warning);
    }

    [Fact]
    public void The_first_of_a_kind_is_the_one_that_stands_there_now()
    {
        using var stage = new PlayStage();
        stage.Open("Test.Family");
        static string? First(bool hiddenToo = false) => Finder.First<Probe>(hiddenToo)?.Name;
        var (a, b) = (stage.Find("a"), stage.Find("b"));
        Assert.Equal("a", First());
        a.Hide();
        Assert.Equal(("b", "a"), (First(), First(hiddenToo: true)));
        b.Find<Probe>()!.Destroy();
        stage.Frames(1);
        Assert.Null(First());
        new SceneObject("new", b).Add<Probe>();
        Assert.Equal("new", First());
        a.Show();
        a.SetParent(b, Keep.Local);
        Assert.Equal("new", First());
        a.SiblingIndex = 0;
        Assert.Equal("a", First());
        stage.Open("Test.Leavers");
        Assert.Equal("a", First());
        Assert.False(a.Exists());
    }

    [Fact]
    public void A_copy_points_into_itself_and_keeps_names_and_outside_references()
    {
        using var stage = new PlayStage();
        stage.Open("Test.Family");
        var outside = stage.Find("b");
        var template = new SceneObject("Passenger");
        var link = template.Add<Link>();
        var part = new SceneObject("part", template);
        (link.inside, link.outside, link.parts) = (part, outside, [part, outside]);
        link.call.Add(() => part.Name = "called");

        var copy = template.Copy().Get<Link>();

        Assert.Equal("Passenger", copy.Name);
        Assert.Same(copy.Object.Child(0), copy.inside);
        Assert.Same(outside, copy.outside);
        Assert.Equal([copy.Object.Child(0), outside], copy.parts);
        copy.call.Call();
        Assert.Equal(("part", "called"), (part.Name, copy.inside!.Name));
        Assert.Equal(0, copy.Secret);
    }

    [Theory]
    [InlineData(Keep.World)]
    [InlineData(Keep.Local)]
    public void A_new_parent_keeps_what_it_is_told_to_keep(Keep keep)
    {
        using var stage = new PlayStage();
        stage.Open("Test.Family");
        var from = new SceneObject("from") { LocalPosition = new(10, 0, 0), LocalScale = new(2), Angle = 90 };
        var to = new SceneObject("to") { LocalPosition = new(-5, 5, 0), Angle = 30 };
        new SceneObject("first", to).Hide();
        var piece = new SceneObject("piece", from) { LocalPosition = new(1, 0, 0), LocalScale = new(-1, 1, 1), Angle = 20 };

        piece.SetParent(to, keep);

        Assert.Equal(1, piece.SiblingIndex);
        if (keep == Keep.World)
        {
            AssertNear(new(10, 2, 0), piece.Position);
            Assert.Equal(110, piece.WorldAngle, 0.01f);
            AssertNear(new(-2, 2, 2), piece.LocalScale);
        }
        else
            Assert.Equal((new Vector3(1, 0, 0), 20), (piece.LocalPosition, piece.Angle));

        static void AssertNear(Vector3 expected, Vector3 actual) => Assert.True(Vector3.Distance(expected, actual) < 0.001f, $"{actual} is not {expected}");
    }

    [Fact]
    public void Shared_values_belong_to_one_game_and_forget_the_destroyed()
    {
        using var one = new PlayStage();
        one.Open("Test.Family");
        Link.Latest.Value = one.Find("a");
        using (var other = new PlayStage())
            Assert.Null(Link.Latest.Value);
        one.Game.Enter();
        Assert.NotNull(Link.Latest.Value);
        Link.Latest.Value!.DestroyNow();
        Assert.Null(Link.Latest.Value);
    }

    [Fact]
    public void Shared_values_and_the_time_scale_outlive_a_scene_but_its_objects_do_not()
    {
        using var stage = new PlayStage().Open("Test.Family");
        var notes = Probe.Heard.Value;
        (Link.Latest.Value, GameClock.Scale) = (stage.Find("a"), 0);
        stage.Open("Test.Family");
        Assert.Same(notes, Probe.Heard.Value);
        Assert.Equal((null, 0), (Link.Latest.Value, GameClock.Scale));
    }

    [Fact]
    public void A_scene_that_was_left_is_no_longer_held()
    {
        using var stage = new PlayStage().Open("Test.Family");
        var left = Share(stage);
        stage.Open("Test.Family").Frames(2);
        GC.Collect();
        Assert.False(left.IsAlive);

        [MethodImpl(MethodImplOptions.NoInlining)]
        static WeakReference Share(PlayStage stage) => new(Link.Latest.Value = stage.Find("a"));
    }

    public sealed class Link : Behaviour
    {
        public static readonly Shared<SceneObject?> Latest = new(() => null);

        public SceneObject? inside, outside;
        public List<SceneObject> parts = [];
        public Handlers call = new();
        private int secret;

        public int Secret => secret;

        protected internal override void OnDisabled() => secret = 1;
    }
}
