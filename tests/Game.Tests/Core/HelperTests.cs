/*
 * Checks small helpers: singletons, number and text conversions, boxes, routines and component
 * copies. SinglesScene places both a Keeper and a Local, so one change of scene shows how the two
 * kinds of singleton differ. The singleton test must keep its order, because what Instance returns
 * depends on the scenes opened before.
 */
using System.Numerics;
using Mirell.BoundsExtensions;
using Mirell.CameraExtensions;
using Mirell.Extension;
using Mirell.StringExtensions;
using Mirell.TransformExtensions;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Stage;

namespace Tolvik.Game.Tests.Core;

public class HelperTests
{
    private sealed class Keeper : Singleton<Keeper>
    {
        public int Awakes;

        protected override void OnAwake() => Awakes++;
    }

    private sealed class Local : SingletonForScene<Local>;

    [Scene("Test.TwoSingles")]
    private sealed class SinglesScene : SceneDesign
    {
        protected override void Build()
        {
            Part<Keeper>("own keeper");
            Part<Local>("local");
        }
    }

    [Fact]
    public void One_instance_lives_on_and_the_others_belong_to_their_scene()
    {
        using var stage = new PlayStage().Open("Test.Quiet");
        // Asking for a Local creates nothing, while asking for a Keeper on the next line makes
        // one, named after its type.
        Assert.Null(Local.Instance);
        var keeper = Keeper.Instance!;
        Assert.Equal($"SINGLETON_{typeof(Keeper)}", keeper.Name);
        // The scene brings a Keeper of its own. It is gone after one frame, and OnAwake has not
        // run again on the one that was there first.
        stage.Open("Test.TwoSingles").Frames(1);
        Assert.Same(keeper, Keeper.Instance);
        Assert.Same(keeper, Finder.All<Keeper>().Single());
        Assert.Equal(1, keeper.Awakes);
        Assert.Equal("local", Local.Instance!.Name);

        // A second Local does not replace the one that came with the scene.
        new SceneObject("second").Add<Local>();
        stage.Frames(1);
        Assert.Equal("local", Local.Instance!.Name);
        stage.Open("Test.Quiet");
        Assert.Null(Local.Instance);
        // Once the game is quitting, Instance gives null instead of making a new Keeper.
        stage.Game.Quitting.Call();
        Assert.Null(Keeper.Instance);
    }

    [Fact]
    public void Numbers_texts_and_lists()
    {
        Assert.Equal([1, 2, 0, 3], MathHelper.IntToIntArray(1203));
        Assert.Equal([0], MathHelper.IntToIntArray(0));
        // A minus sign goes to each digit that is not zero: -305 becomes -3, 0, -5.
        Assert.Equal([-3, 0, -5], MathHelper.IntToIntArray(-305));
        // Half a millisecond counts as 0.
        Assert.Equal((2500L, 0L, 61200L), (DateTimeHelper.GetTimeInMilliseconds(2.5f), DateTimeHelper.GetTimeInMilliseconds(0.0005f), DateTimeHelper.GetTimeInMilliseconds(61.2f)));
        Assert.Equal(("Abc", "", "cba"), ("abc".UppercaseFirst(), ((string?)null).UppercaseFirst(), MyStringHelper.ReverseString("abc")));
        List<string> letters = ["a", "b", "a", "c", "b"];
        letters.DistinctSelf();
        Assert.Equal(["a", "b", "c"], letters);
        Assert.Equal("da39a3ee5e6b4b0d3255bfef95601890afd80709", toSha1.Sha1Sum(""));
    }

    [Fact]
    public void Boxes_know_their_corners_and_whether_they_are_seen()
    {
        using var stage = new PlayStage().Open("Test.Quiet");
        var box = new Bounds(new(1, 1, 1), new(2, 2, 2));
        // With centre 1 and size 2 the box reaches from 0 to 2. False gives offsets from the
        // centre, true gives places, and z changes first.
        Assert.Equal([new(-1, -1, -1), new(-1, -1, 1)], box.GetCorners(false)[..2]);
        Assert.Equal((Vector3.Zero, new Vector3(2)), (box.GetCorners(true)[0], box.GetCorners(true)[7]));
        // A quarter turn takes the centre (1, 1, 1) to (-1, 1, 1), and the position then moves it
        // to (4, 1, 1).
        var turned = new SceneObject("turned") { Position = new(5, 0, 0), Angle = 90 };
        var there = turned.TransformBounds(box);
        Assert.Equal(new(4, 1, 1), there.Centre);
        Assert.InRange((turned.InverseTransformBounds(there).Centre - box.Centre).Length(), 0, 0.0001f);
        var camera = new SceneObject("camera").Add<Camera>();
        Assert.True(camera.IsVisibleByCamera(new(new(0.7f, 0, 0), new(0.4f))));
        Assert.False(camera.IsVisibleByCamera(there));
    }

    [Fact]
    public void A_routine_tells_how_it_ended()
    {
        using var stage = new PlayStage().Open("Test.Quiet");
        var heard = new List<string>();
        foreach (var fails in new[] { false, true })
            CoroutineExceptionHandler.StartCoroutine(stage.Find<Runner>(), Run(fails), error => heard.Add(error.Message), () => heard.Add("done"));
        stage.Seconds(1);
        // Sorted, so that it does not matter which routine ends first.
        Assert.Equal(["done", "oops"], heard.Order());

        static IEnumerator<Wait> Run(bool fails)
        {
            // Waiting first makes the error come from a later step, after StartCoroutine has
            // returned.
            yield return 0.5f;
            if (fails)
                throw new InvalidOperationException("oops");
        }
    }

    [Fact]
    public void A_component_is_copied_as_what_it_is()
    {
        using var stage = new PlayStage().Open("Test.Quiet");
        var original = new SceneObject("one").Add<OpenURL>();
        original.urlAddress = "https://example.org/";
        var other = new SceneObject("other");
        // The type argument is just Behaviour, so the copy has to follow the component's real
        // type.
        Assert.Same(GameObjectHelper.CopyComponent<Behaviour>(original, other), other.Find<OpenURL>());
        Assert.Equal("https://example.org/", other.Get<OpenURL>().urlAddress);
    }
}
