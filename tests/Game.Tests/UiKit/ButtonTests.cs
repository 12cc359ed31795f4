using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Stage;

namespace Tolvik.Game.Tests.UiKit;

[Scene("Test.Buttons")]
sealed class ButtonScene : GameDesign
{
    protected override void Build()
    {
        var held = Button("held", 0, 600, Look.Go, "HOLD").Object;
        held.Add<ButtonBehaviourForSpriteAsset>();
        held.Add<DefaultButtonPresetter>();

        var group = Part<UIButtonToggleList>("group");
        for (var i = 0; i < 3; i++)
        {
            var button = Button($"choice {i}", (i - 1) * 330, 300, Look.Blue, $"{i}", 300);
            button.Calls(() => group.SelectButton(button));
            group.defaultSelectedButton ??= button;
        }

        var number = Label("number", "0", 0, 100);
        foreach (var (name, x, up) in new[] { ("less", -200, false), ("more", 200, true) })
        {
            var step = Sprite(name, Look.Circle(140), x, 100).Object;
            step.Add<BoxCollider>().Size = new(140, 140);
            var press = step.Add<longpress>();
            (press.target, press.self, press.increase, press.targetmin, press.targetmax) = (number, step.Find<Sprite>()!, up, 1, 9);
        }

        Button("guarded", 0, -200, Look.Go, "ONCE").Object.Add<SpamPreventScript>();
        Group("pop", 0, -500).Add<Juicy_ObjectPop>();
    }
}

public class ButtonTests
{
    private static readonly Vector2 Outside = new(0, -800);

    [Theory]
    [InlineData("", "down, up True")]
    [InlineData("out", "down, up True, up False")]
    [InlineData("out in", "down, up True, down, up True")]
    public void A_held_button_follows_the_finger_out_and_in(string way, string expected)
    {
        using var stage = new PlayStage();
        var button = stage.Open("Test.Buttons").Find("held");
        var (behaviour, label) = (button.Get<ButtonBehaviourForSpriteAsset>(), button.Get<Button>().Caption!);
        var (rest, heard) = (label.LocalPosition, new List<string>());
        behaviour.OnBeingPressedCallback += () => heard.Add("down");
        behaviour.OnBeingReleasedCallback += inside => heard.Add($"up {inside}");

        var place = stage.PlaceOf(button);
        stage.Press(place);
        Assert.Equal((new Vector3(-5, 0, 0), 50), (label.LocalPosition, button.Find<Sprite>()!.Border.Top));
        foreach (var step in way.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            stage.MoveTo(step == "out" ? Outside : place);
        stage.Release();

        Assert.Equal(expected, string.Join(", ", heard));
        Assert.Equal((rest, 55), (label.LocalPosition, button.Find<Sprite>()!.Border.Top));
        Assert.Equal(heard.Count(line => line == "up True"), stage.Game.Heard.Count(sound => sound.EndsWith("GeneralButtonReleasingSound")));
    }

    [Fact]
    public void Exactly_one_button_of_a_group_is_chosen()
    {
        using var stage = new PlayStage();
        var group = stage.Open("Test.Buttons").Find<UIButtonToggleList>();
        group.SetUp();
        stage.Frames(2);
        Assert.Equal([false, true, true], Choices());
        stage.Tap("choice 2").Tap("choice 2");
        Assert.Equal([true, true, false], Choices());

        IEnumerable<bool> Choices() => Enumerable.Range(0, 3).Select(i => stage.Find($"choice {i}").Get<Button>().Enabled);
    }

    [Theory]
    [InlineData("more", 0.1f, "0", "1")]
    [InlineData("more", 0.75f, "0", "3")]
    [InlineData("more", 3f, "0", "9")]
    [InlineData("less", 0.1f, "0", "1")]
    [InlineData("less", 0.75f, "7", "4")]
    public void A_held_stepper_counts_on_within_its_limits(string name, float seconds, string from, string to)
    {
        using var stage = new PlayStage();
        var number = stage.Open("Test.Buttons").Find("number").Get<Label>();
        number.Text = from;
        stage.Press(stage.Find(name)).Seconds(seconds).Release();
        Assert.Equal(to, number.Text);
    }

    [Fact]
    public void A_guarded_button_takes_no_second_tap_at_once_even_if_it_was_hidden_meanwhile()
    {
        using var stage = new PlayStage();
        var button = stage.Open("Test.Buttons").Find("guarded");
        var taps = 0;
        button.Get<Button>().Calls(() => taps++);
        stage.Tap(button).Tap(button);
        Assert.Equal(1, taps);
        button.Hide();
        stage.Seconds(0.5f);
        button.Show();
        stage.Tap(button);
        Assert.Equal(2, taps);
    }

    [Fact]
    public void A_popping_object_grows_from_nothing_each_time_it_is_shown()
    {
        using var stage = new PlayStage();
        var thing = stage.Open("Test.Buttons").Find("pop");
        for (var times = 0; times < 2; times++)
        {
            Assert.InRange(thing.LocalScale.X, 0, 0.4f);
            stage.Seconds(1);
            Assert.Equal(new Vector3(1, 1, 0), thing.LocalScale);
            thing.Hide();
            thing.Show();
        }
    }
}
