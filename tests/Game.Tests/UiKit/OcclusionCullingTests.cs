/*
 * Checks when culling groups are looked at and how their boxes are worked out. ForestScene sets up
 * a camera and a manager with two groups, one moving and one static, and each carries a Looks rule
 * that records what it is told. The tests change the manager or the groups, run frames and read
 * those records. The last test needs no manager: it starts a group by hand and reads its bounds.
 */
using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Stage;

namespace Tolvik.Game.Tests.UiKit;

[Scene("Test.Forest")]
sealed class ForestScene : GameDesign
{
    protected override void Build()
    {
        var camera = Part<Camera>("camera");
        var manager = Part<DynamicOcclusionCullingManager>("manager");
        (manager.mainCamera, manager.AutoFindChildWithDynamicOcclusionCulling) = (camera, true);
        using (Inside(manager))
            foreach (var (name, isStatic) in new[] { ("trees", false), ("rocks", true) })
            {
                var group = Part<DynamicOcclusionCulling>(name);
                (group.width, group.height, group.isStatic) = (200, 200, isStatic);
                group.Object.Add<Looks>();
                // The groups are listed by hand though the manager also finds children itself.
                // They must still get one look a round, or the counts below would come out higher.
                manager.dynamicOcclusionCullingList.Add(group);
            }
    }
}

/// <summary>Counts the looks, and knows what the last one saw.</summary>
sealed class Looks : OcllusionCullingRule
{
    /// <summary>
    /// Rises with either answer, even if it is the same as before, so it counts looks and not
    /// changes.
    /// </summary>
    public int Count;
    public bool IsSeen;

    public override void BecomeVisible() => (Count, IsSeen) = (Count + 1, true);

    public override void BecomeInvisible() => (Count, IsSeen) = (Count + 1, false);
}

public class OcclusionCullingTests
{
    [Theory]
    [InlineData(1, 9)]
    [InlineData(3, 3)]
    [InlineData(2.5f, 3)]
    [InlineData(0, 9)]
    public void Groups_look_every_few_frames_while_their_manager_is_on(float framesPerUpdate, int looks)
    {
        using var stage = new PlayStage().Open("Test.Forest");
        var (manager, trees) = (stage.Find<DynamicOcclusionCullingManager>(), stage.Find("trees").Get<Looks>());
        // Opening the scene may already have caused looks. The manager is stopped before the count
        // is cleared, so counting starts from zero.
        manager.Enabled = false;
        (manager.FramePerUpdate, trees.Count) = (framesPerUpdate, 0);
        stage.Frames(5);
        Assert.Equal(0, trees.Count);
        manager.Enabled = true;
        // The expected number is one look plus one for each full interval in 8 frames: 1 + 8 for
        // an interval of 1, 1 + 2 for 3. An interval of 2.5 acts like 3, and 0 like 1. The null
        // check is there to run the frames before Count is read.
        Assert.Equal(looks, stage.Frames(8) is null ? 0 : trees.Count);
    }

    [Theory]
    [InlineData(0, true, true)]
    [InlineData(639, true, true)]
    [InlineData(641, false, true)]
    [InlineData(-641, false, true)]
    public void A_group_is_seen_while_its_box_reaches_into_the_view(float x, bool trees, bool rocks)
    {
        using var stage = new PlayStage().Open("Test.Forest");
        foreach (var name in new[] { "trees", "rocks" })
            stage.Find(name).LocalPosition = new(x, 0, 0);
        stage.Frames(1);
        Assert.Equal((trees, rocks), (stage.Find("trees").Get<Looks>().IsSeen, stage.Find("rocks").Get<Looks>().IsSeen));
    }

    [Fact]
    public void A_turned_group_has_the_box_around_its_corners()
    {
        using var stage = new PlayStage().Open("Test.Forest");
        var group = new SceneObject("far") { LocalPosition = new(10, 0, 0), Angle = 90 }.Add<DynamicOcclusionCulling>();
        (group.width, group.height) = (4, 2);
        // Works out the bounds from the fields as they are now, so width, height, place and angle
        // have to be set first.
        group.onStart();
        // A quarter turn swaps the sides, 4 by 2 becoming 2 by 4; the distance leaves room for
        // rounding in the rotation.
        Assert.True(Vector3.Distance(new(2, 4, 0), group.bounds.Size) < 0.001f);
        // The object's place is counted twice: (10, 0), and from there again 10 units in its own direction, which is up.
        Assert.True(Vector3.Distance(new(10, 10, 0), group.bounds.Centre) < 0.001f);
    }
}
