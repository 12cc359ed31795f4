using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Screens.Hub;
using Tolvik.Screens.Lessons;
using Tolvik.Stage;

namespace Tolvik.Desktop.Tests;

public class CinemaWindowTests
{
    [Fact]
    public void From_the_hub_to_a_lesson_and_back_the_window_turns_twice() => RealWindow.Play(GameSetting.SCENE_OF_HUB, window =>
    {
        IHand hand = window;
        Unlocked();
        foreach (var control in new[] { "map", $"to {HubRoom.Cinema}" })
        {
            hand.Tap(window.Find(control));
            Unlocked();
        }
        hand.Tap(window.Find("cinema door")).Until(() => window.Shows("There you are!"), "the guide").Seconds(2);
        hand.Tap(Vector2.Zero).Seconds(1).Tap(Vector2.Zero).Seconds(1);
        Assert.False(IsWide());
        foreach (var control in new[] { "Kindergarten", "next", "previous", "play" })
            hand.Tap(window.Find(control)).Seconds(2.5f);

        hand.Until(() => Finder.First<Reel>() is { Time: > 4 }, "the lesson");
        Assert.True(IsWide());
        Assert.Equal([Finder.First<Reel>()!.Narration], Finder.All<AudioSource>().Where(source => source.IsPlaying));
        hand.Tap(Vector2.Zero).Seconds(0.5f).Tap(window.Find("fast-forward"));

        hand.Until(() => window.Shows("That was great!"), "the cinema").Seconds(2);
        Assert.False(IsWide());
        hand.Tap(window.Find("back")).Until(() => SceneLoader.ActiveName == GameSetting.SCENE_OF_HUB, "the hub");
        Unlocked();
        Assert.Null(Finder.First<HubTutorialRobot_AnimatedLesson>());
        Assert.Empty(window.Errors);

        void Unlocked() => hand.Seconds(0.5f).Until(() => !Hub_SceneManager.isAnimating, "the hub's lock").Seconds(0.5f);

        bool IsWide() => window.Screen.PlaceOf(window.Window) is var place && place.Width > place.Height;
    }, pace: 4);
}
