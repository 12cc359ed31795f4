using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade1.Clocks;

[Planet("145", GameBuild.First, typeof(P15_TTGameManager)), Planet("149", GameBuild.First, typeof(P15_TTGameManager))]
[Planet("146", GameBuild.First, typeof(P15_DigitalGameManager)), Planet("151", GameBuild.First, typeof(P15_TOGameManager))]
sealed class TappingScene : ClockScene<TapClockGame>
{
    protected override void Build(TapClockGame game)
    {
        game.machine = Machine(game);
        game.labelCurrentQuestion = QuestionCard().Time;
        using (Inside(Tray()))
            game.clocksArr = [.. Enumerable.Range(0, ClockDeal.Most).Select(place => TappedClock(game, place))];
        game.idleHint = IdleHint(() => Gesture.Choose(game.clocksArr.Select(clock => clock.Object)));
        if (Attribute.Id is "149" or "151")
        {
            game.timer = Battery();
            game.timer.timerSound = Resources.Sound("clock");
        }
        game.whitePanel = Flash();
        game.tutorialSteps = TutorialSteps(TutorialStep("Tap the clock that shows this time.", StepY));
        game.tutorialSteps.retryStep = TutorialStep("Not quite. Try once more!", StepY);
        if (game is P15_DigitalGameManager digital)
            (digital.story, digital.storyCardSpriteArray) = (StoryCard(), StoryPictures);
    }

    private TappedClock TappedClock(TapClockGame game, int place)
    {
        var holder = Holder(place, game.listObjectClock).Hidden();
        Touchable(holder);
        AddButton(holder.Object).Calls(() => game.SetAnswer(place)).Object.Add<ChosenByDrag>();
        return holder.Object.Add(new TappedClock { pivot = game.PivotOf(place) });
    }
}
