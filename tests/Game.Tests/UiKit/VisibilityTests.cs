/*
 * Checks what culling rules do to the objects of their group, and how two panels change places.
 * GroupScene has a park with three rules, five trees and a second group, the pond, within it, and
 * beside that two panels with a swap button. No manager runs here: the Rule helper opens the
 * scene, initializes one rule, and the tests call BecomeVisible and BecomeInvisible themselves,
 * with frames between the calls.
 */
using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Stage;

namespace Tolvik.Game.Tests.UiKit;

[Scene("Test.Groups")]
sealed class GroupScene : GameDesign
{
    protected override void Build()
    {
        var park = Part<Region>("park");
        park.Object.Add<GameObjectGroupActivateRule>();
        park.Object.Add<Sprite2DActivateRule>();
        park.Object.Add<ChangeColorRule>().invisibleColor = Color.Red;
        using (Inside(park))
        {
            var trees = Enumerable.Range(0, 5).Select(i => Sprite($"tree {i}", null, i * 50, 0).Object).ToArray();
            park.Object.Find<GameObjectGroupActivateRule>()!.objectsToHide = trees;
            // A group inside the group: rules of the park must stop at its border, which the
            // colour test checks with the duck.
            using (Inside(Part<Region>("pond")))
                Sprite("duck", null).Hidden();
        }

        using (Inside(Panel("first", 1)))
            Sprite("a", null);
        using (Inside(Panel("second", 2)))
            Sprite("b", null);
        var swap = Button("swap", 0, -500, Look.Go, "SWAP").Object.Add<OnOffUIPanel>();
        (swap.onTarget, swap.offTarget, swap.speed) = (Here.Find("second"), Here.Find("first"), 0.5f);
    }
}

/// <summary>
/// Has no behaviour of its own. It marks an object as a culling group, which is how rules can tell
/// the pond from plain children.
/// </summary>
sealed class Region : Behaviour, ICullingGroup;

public class VisibilityTests
{
    [Fact]
    public void A_group_comes_one_by_one_and_goes_at_once()
    {
        using var stage = new PlayStage();
        var (rule, park) = Rule<GameObjectGroupActivateRule>(stage);
        rule.BecomeInvisible();
        Assert.Equal(0, Shown());
        rule.BecomeVisible();
        var counts = new List<int> { Shown() };
        for (var i = 0; i < 5; i++)
        {
            // Called again on each frame, as a manager may do. This must neither start the
            // sequence anew nor speed it up: one tree comes at once, then one a frame until five.
            rule.BecomeVisible();
            stage.Frames(1);
            counts.Add(Shown());
        }
        Assert.Equal([1, 2, 3, 4, 5, 5], counts);

        rule.BecomeInvisible();
        rule.BecomeVisible();
        stage.Frames(2);
        // Interrupts a sequence after two frames; the five frames that follow show that no tree
        // still on its way turns up later.
        rule.BecomeInvisible();
        Assert.Equal(0, stage.Frames(5) is null ? -1 : Shown());

        park.Hide();
        // With the park itself hidden the call must bring no tree, and it must not spoil the calls
        // made after Show.
        rule.BecomeVisible();
        Assert.Equal(0, Shown());

        // Hidden while its parts come one by one, it still ends with all of them.
        park.Show();
        rule.BecomeVisible();
        park.Hide();
        park.Show();
        rule.BecomeVisible();
        stage.Frames(5);
        Assert.Equal(5, Shown());

        // The pond is left out by name, so the number is that of the active trees.
        int Shown() => park.Children.Count(child => child.Name != "pond" && child.Active);
    }

    [Fact]
    public void A_rule_leaves_the_groups_within_its_group_alone()
    {
        using var stage = new PlayStage();
        var (rule, park) = Rule<ChangeColorRule>(stage);
        rule.BecomeInvisible();
        // The duck is hidden but can still be found, and it keeps its white because the pond is a
        // group of its own.
        Assert.Equal((Color.Red, Color.White), (park.Find("tree 4")!.Find<Sprite>()!.Color, park.Find("pond/duck")!.Find<Sprite>()!.Color));
    }

    [Fact]
    public void One_panel_fades_in_while_another_fades_out()
    {
        using var stage = new PlayStage();
        stage.Open("Test.Groups").Frames(1);
        // The second panel is hidden by the swap part once the scene runs; GroupScene doesn't hide
        // it.
        Assert.Null(Finder.Named("second"));
        stage.Tap("swap");
        // Right after the tap the panel must be visible but no more than half faded in, so that a
        // sudden switch fails.
        Assert.InRange(stage.Find("second").Alpha, 0.01f, 0.5f);
        Assert.Equal(1, stage.Seconds(0.5f).Find("second").Alpha);
        Assert.Null(Finder.Named("first"));
    }

    private static (T Rule, SceneObject Park) Rule<T>(PlayStage stage) where T : OcllusionCullingRule
    {
        var park = stage.Open("Test.Groups").Find("park");
        var rule = park.Find<T>()!;
        // Has to come before the first call to the rule, since no manager in this scene does it.
        rule.Initialize(park);
        return (rule, park);
    }
}
