using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade1.Clocks;

[Planet("235", GameBuild.Plain, typeof(GameManager_TimesUp)), Planet("235", GameBuild.First, typeof(GameManager_TellingTime))]
sealed class TimesUpScene : ClockScene<TimesUpGame>
{
    public const string HowToPlay = "Tap the clock that shows the answer, then tap GO!";

    /// <summary>The columns stand wide apart, with GO between them.</summary>
    private const int Column = 335, NarrowWidth = 330, GoWidth = 300, GoY = -820;

    private static readonly Vector3 Rising = new(0, 760, 0);

    protected override void Build(TimesUpGame game)
    {
        game.machine = Machine(game);
        game.labelCurrentQuestion = QuestionCard(duration => game.labelQuestionIncrement = duration).Time;
        Tray(width: 1040);
        game.spriteClockGlow = Sprite("glow", Look.Glow(720), Socket.X, Socket.Y).Tinted(Tint.Yellow.Upper).Hidden().Object;
        game.listObjectClock = [.. Enumerable.Range(0, ClockDeal.Most).Select(place => RisingClock(game, place))];
        var goAway = GoY - TimesUpGame.objectButtonSubmitShowMoveAddPos.Y;
        var go = Go(game.TapSubmit, () => game.HasChoice, 0, goAway, GoWidth);
        game.objectButtonSubmit = go.Object;
        game.idleHint = IdleHint(() => Gesture.Choose(game.listObjectClock.Select(clock => clock.Object)).Until(go));
        game.crack = Crack();
        game.spriteScreenCover = Flash();
        game.openingCards = [WaitingStep("Add the minutes to the time above.", StepY), WaitingStep(HowToPlay, StepY)];
        game.closingCards = [WaitingCard("Well done! The machine is running.")];
        game.retryCard = WaitingCard("Not quite. Try once more!", "OK");
        if (game is GameManager_TellingTime first)
            (first.story, first.storyPictures) = (StoryCard(), StoryPictures);
    }

    private ObjectClock_TellingTime RisingClock(TimesUpGame game, int place)
    {
        var rest = ClockTray.PlaceOf(place, ClockDeal.Most, Column) + new Vector3(0, TrayY, 0) - Rising;
        var clock = Clock(ClockTray.TintOf(place), rest.X, rest.Y, digitalWidth: NarrowWidth);
        (clock.moveInAddPosition, clock.moveToPositionOnSelect) = (Rising, new(Socket, 0));
        (clock.scaleAdjustOnSelect, clock.positionTweeningEffectAdditive) = (ClockTray.InSocket, new(0, 5, 0));
        using (Inside(clock))
            AddButton(Blocker($"tap {place}", NarrowWidth, DialSize - 10).Object).Calls(() => game.TapClock(place)).Object.Add<ChosenByDrag>();
        return clock;
    }

    /// <summary>A flash, cracks, and splinters that drop.</summary>
    private SceneObject Crack()
    {
        const int splinters = 5;
        using var _ = Inside(Group("crack", Socket.X, Socket.Y).Hidden());
        Sprite("flash", Look.Glow(1100)).Animated().State("Fade", clip => clip.FadeOut(0, 0.4f));
        Sprite("lines", MachineArt.Crack).Animated().State("Fade", clip => clip.FadeOut(1.5f, 0.5f));
        foreach (var x in Enumerable.Range(-splinters / 2, splinters).Select(i => i * 70f))
            Sprite("splinter", Look.Rounded(26, 50, 6), x).Turned(x).Tinted(Tint.Blue.Upper).Animated()
                .State("Drop", clip => clip.SlideOut(x, -400, 0, 0.9f).FadeOut(0.5f, 0.4f));
        return Here;
    }
}
