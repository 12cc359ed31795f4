using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Tests.Framework;

public class HeroTests
{
    [Theory]
    [InlineData(0, Mood.Cheering)]
    [InlineData(1, Mood.Surprised)]
    public void The_hero_answers_without_being_told_and_then_waits_and_blinks_again(int choice, Mood mood)
    {
        using var frame = new GameFrame().Open().Play();
        var figure = frame.Stage.Find<Hero>().figure.Object.Get<Sprite>();
        bool Shows(Mood wanted) => figure.Picture == Cast.Robot(wanted, figure.Height);
        frame.Stage.Tap($"choice {choice}").Until(() => Shows(mood), "the hero's answer").Until(() => Shows(Mood.Blinking), "a blink");
    }

    [Theory]
    [InlineData("P9960", "lamplit evening")]
    [InlineData("Test.Lost", "noon")]
    public void His_place_stands_in_the_light_of_the_planets_grade(string scene, string hour)
    {
        using var frame = new GameFrame();
        frame.Stage.Open(scene);
        var meadow = Backdrops.Meadow().In(Daylight.All.Single(light => light.Name == hour));
        Assert.Contains(Finder.All<Sprite>(), sprite => sprite.Picture == meadow);
    }
}
