using System.Numerics;
using Tolvik.Stage;

namespace Tolvik.Engine.Tests.Objects;

/// <summary>What isn't there is no reason to stop: a line in the log, and the game goes on.</summary>
public sealed class MissingTests : IDisposable
{
    private static readonly Dictionary<string, Action<SceneObject>> Wishes = new()
    {
        ["a child"] = thing => thing.Child(9).Hide(),
        ["a component"] = thing => thing.Get<Slider>().Value = 0.5f,
        ["a state"] = thing => thing.Animated().Play("Nowhere"),
        ["a picture"] = thing => thing.Need<Sprite>().Use("no unicorn"),
        ["a sound"] = thing => Assert.Equal(0, thing.Need<AudioSource>().PlayOneShot(Engine.Resources.Sound("no unicorn"))),
        ["a template"] = thing => Assert.Null(Templates.Make("Prefabs/Nothing", thing)),
        ["a scene"] = thing => Assert.True(SceneLoader.Load("Nowhere").Failed),
        ["a listener"] = thing => thing.Animated().State("Go", 0.1f, clip => clip.At(0, "Nobody")),
        ["a shown object for a routine"] = thing =>
        {
            thing.Hide();
            Assert.True(thing.Get<Probe>().StartRoutine(Steps()).IsOver);
        },
        ["an object that was destroyed"] = thing =>
        {
            thing.DestroyNow();
            thing.Show();
            thing.SetParent(null, Keep.World);
            thing.Add<Sprite>().Width = 5;
            thing.MoveTo(Vector3.One, 0.1f);
            thing.Copy();
            thing.Destroy();
            thing.DestroyNow();
        },
        ["a parent above itself"] = thing => thing.SetParent(thing.Child(0), Keep.World),
    };

    public static readonly TheoryData<string> All = [.. Wishes.Keys];

    private readonly PlayStage stage = new PlayStage().Open("Test.Family");

    public void Dispose() => stage.Dispose();

    [Theory, MemberData(nameof(All))]
    public void The_game_says_so_and_goes_on(string what)
    {
        var before = stage.Game.LogEntries.Count;
        Wishes[what](stage.Find("a"));
        stage.Frames(20);
        var said = stage.Game.LogEntries.Skip(before).Select(static line => line.Text).ToList();
        Assert.InRange(said.Count, 1, 8);
        Assert.DoesNotContain(said, static line => line.Contains("Exception"));
        Probe.Take();
        stage.Frames(1);
        Assert.Contains("b update", Probe.Take());
    }

    private static IEnumerator<Wait> Steps()
    {
        yield return 1;
    }
}
