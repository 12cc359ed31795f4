using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Stage;

namespace Tolvik.Game.Tests.UiKit;

[Scene("Test.Map")]
sealed class MapScene : GameDesign
{
    protected override void Build()
    {
        Part<Camera>("camera").Tagged("MainCamera");
        Part<InteractableEvent>("frames");

        var mill = Decoration("mill", 300, InteractType.Linear);
        mill.linear_Animator = mill.Object.Animated();
        mill.linear_AnimationClipNames = ["Turn", "Stop"];
        foreach (var state in mill.linear_AnimationClipNames)
            mill.linear_Animator.State(state, 0.5f);

        var (tree, bird) = (Decoration("tree", 0, InteractType.Host_Special), Decoration("bird", -300, InteractType.Child_Special));
        (tree.child_Object_Ref, bird.host_Object_Ref) = (bird, tree);
        bird.child_Object = bird.Object.Find("picture")!;
        using (Inside(bird))
            bird.child_Effect = Group("burst");
        bird.child_TweenObject = bird.child_Object.Add<PositionTween>();
        bird.child_TweenObject.Duration = 1;
    }

    private InteractableObject Decoration(string name, float y, InteractType type)
    {
        var thing = Part<InteractableObject>(name, 0, y);
        (thing.type, thing.mainObject) = (type, thing.Object);
        thing.Object.Add<BoxCollider>().Size = new(200, 200);
        using (Inside(thing))
            Sprite("picture", Look.Circle(200));
        return thing;
    }
}

public class InteractableObjectTests
{
    [Fact]
    public void A_decoration_plays_its_animations_in_turn_and_none_twice_at_once()
    {
        using var stage = new PlayStage().Open("Test.Map");
        var (mill, played) = (stage.Find("mill").Get<InteractableObject>(), new List<string>());
        for (var i = 0; i < 3; i++)
        {
            stage.Tap("mill").Tap("mill").Seconds(0.1f);
            played.Add(mill.linear_Animator.Current.Name);
            stage.Seconds(0.6f);
        }
        Assert.Equal(["Turn", "Stop", "Turn"], played);

        stage.Tap("mill");
        mill.Object.Hide();
        mill.Object.Show();
        Assert.True(mill.boxCollider.Enabled);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_pops_out_can_be_tapped_until_it_goes_back(bool isTapped)
    {
        using var stage = new PlayStage().Open("Test.Map");
        var (tree, bird) = (stage.Find("tree").Get<InteractableObject>(), stage.Find("bird").Get<InteractableObject>());
        Assert.Equal("in", State());
        stage.Tap("tree").Seconds(0.5f);
        Assert.Equal("out", State());
        if (isTapped)
            stage.Tap("bird").Seconds(0.2f);
        else
            stage.Seconds(0.6f);
        Assert.Equal("in", State());
        stage.Tap("tree");
        Assert.Equal("out", State());

        string State() => (bird.child_Object.Active, bird.boxCollider.Enabled, tree.boxCollider.Enabled, tree.isStayWithHost) switch
        {
            (false, false, true, true) => "in",
            (true, true, false, false) => "out",
            var other => other.ToString(),
        };
    }

    [Fact]
    public void Out_of_view_a_decoration_rests()
    {
        using var stage = new PlayStage().Open("Test.Map");
        var mill = stage.Find("mill").Get<InteractableObject>();
        foreach (var (x, isSeen) in new[] { (630, true), (650, false), (0, true) })
        {
            mill.Object.LocalPosition = new(x, 300, 0);
            stage.Frames(1);
            Assert.Equal((isSeen, isSeen, isSeen), (mill.isVisible, mill.allSprites[0].Enabled, mill.linear_Animator.Enabled));
        }
    }
}
