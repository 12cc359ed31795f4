using Tolvik.Engine;
using Tolvik.Game.Framework;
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

    /// <summary>The card's friend stands at the left, and would stand at the right of a card that makes room.</summary>
    [Theory]
    [InlineData(-340, -850, false, 130)]
    [InlineData(340, -850, false, -130)]
    [InlineData(-340, -250, true, 130)]
    [InlineData(-340, -850, true, 130, true)]
    public void Nobody_who_praises_stands_on_the_hero(float x, float feet, bool hasFriend, float cardX, bool isAway = false)
    {
        using var frame = new GameFrame().Open().Play();
        var hero = frame.Stage.Find<Hero>().Object;
        (hero.LocalPosition, hero.Active) = (new(x, feet, 0), !isAway);
        frame.Stage.Tap("choice 0").Until(() => Finder.First<PanelFeedbackScript>()!.correctCard.Active, "the card");
        var verdict = Finder.First<PanelFeedbackScript>()!.correctCard;
        Assert.Equal((hasFriend, cardX), (verdict.Find("friend")!.Active, verdict.Find("card")!.LocalPosition.X));
        (hero.LocalPosition, hero.Active) = (new(-340, -850, 0), true);
        frame.Stage.Until(() => !verdict.Find("friend")!.Active, "room for a hero who comes back");
        Assert.True(verdict.Active);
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
