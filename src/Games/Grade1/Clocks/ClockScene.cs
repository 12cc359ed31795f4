using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.Clocks;

/// <summary>What all builds place alike: the machine with its hero, the question's card, clocks and the battery.</summary>
abstract class ClockScene<T> : GameScene<T> where T : GameManager_Tolvik
{
    protected const int DialSize = 296, DigitalWidth = 370, TrayY = -612, BellsY = -290;

    /// <summary>A tutorial's words leave the question and the clocks in sight.</summary>
    protected const int StepY = 420;

    protected static Vector2 Socket => new(165, 72);

    private static Vector2 HeroFeet => new(-345, -265);

    private static Vector2 WishPlace => new(-345, 322);

    /// <summary>For the two sides of a story's card.</summary>
    protected Picture?[] StoryPictures => [Site.Hero.Feeling(Mood.Surprised, 580), Site.Machine];

    private ClockSite Site => field ??= ClockSite.Of(Attribute.Id);

    protected ClockMachine Machine(T game)
    {
        game.backgroundMusicClip = Resources.Sound("music/" + Site.Music);
        Backdrop(Site.Place);
        var machine = Part<ClockMachine>("machine", Socket.X, Socket.Y);
        using (Inside(machine))
        {
            Building(machine);
            machine.sparks = Part<ParticleSystem>("sparks").StarBurst().Scaled(1.6f).Deep(4).Hidden().Object;
        }
        machine.hero = Hero(Site.Hero, HeroFeet.X, HeroFeet.Y, 430);
        machine.wish = Wish();
        machine.prize = Prize();
        using (Inside(machine.bells = Group("bells", 0, BellsY)))
            for (var hour = 1; hour <= 12; hour++)
                PopsIn(Image($"bell {hour}", "bell", 0, 0, ClockMachine.BellSize - 20).Hidden());
        return machine;
    }

    /// <summary>Hides the clocks between two questions. The hero stays in sight, and so does the machine: the cover has its twin.</summary>
    protected ScreenCover MachineAsCover(ClockMachine machine)
    {
        var cover = PlaceAsCover(machine.hero);
        using var _ = Inside(cover.cover);
        Wish();
        using (Inside(Group("machine", Socket.X, Socket.Y)))
            Building(machine);
        return cover;
    }

    /// <summary>The card with the time, and below it a second line where a game adds a duration.</summary>
    protected (Sprite Card, Label Time) QuestionCard(Action<Label>? duration = null)
    {
        var card = Card("question", 0, 658, 1000, 200);
        using var _ = Inside(card);
        var (x, y, height) = (SpeaksTask ? 60 : 0, duration is null ? 6 : 48, duration is null ? 150 : 100);
        var time = Text("time", "", x, y, Letters.Heading with { Size = duration is null ? 110 : 84 }, 800, height);
        duration?.Invoke(Text("duration", "", 0, -42, Letters.Heading with { Size = 84, Color = Tint.Orange.Ink }, 920, 100));
        ShownWithText(card, time);
        SpeakTask(time, -422, 2);
        return (card, time);
    }

    protected Sprite Tray(int width = 940) => Sprite("tray", Look.Tray(width, 660), 0, TrayY);

    protected ObjectClock_TellingTime Clock(Tint tint, float x = 0, float y = 0, int size = DialSize, int digitalWidth = DigitalWidth)
    {
        var clock = Part<ObjectClock_TellingTime>("clock", x, y);
        using var _ = Inside(clock);
        clock.objectAnalog = AnalogClock("analog", 0, 0, size, tint);
        using (Inside(clock.objectDigital = DigitalClock("digital", 0, 0, digitalWidth, tint)))
            clock.labelDayHalf = Text("day half", "", 0, -digitalWidth * 0.115f, Letters.Number with { Size = digitalWidth / 8 }, 200, 60);
        return clock;
    }

    /// <summary>What a finger takes or taps, with a clock in it. Only the clock tilts, so no corner reaches over a neighbour.</summary>
    protected Widget Holder(int index, List<ObjectClock_TellingTime> clocks)
    {
        var holder = Part<Widget>($"holder {index}");
        (holder.Width, holder.Height) = (DigitalWidth, DialSize - 10);
        using (Inside(holder))
        using (Inside(Group("pivot")))
            clocks.Add(Clock(ClockTray.TintOf(index)));
        return holder;
    }

    /// <summary>The game's time as a bar that empties.</summary>
    protected RadialCountdownTimer Battery()
    {
        var timer = Part<RadialCountdownTimer>("battery", -335, 512);
        using (Inside(timer))
            timer.fillerSprite = BatteryBar();
        timer.Object.Add(new LowBattery { timer = timer });
        return timer;
    }

    protected Sprite BatteryBar()
    {
        Sprite("pole", Look.Rounded(40, 32, 10), 155).Tinted(Tint.Navy.Lower);
        Sprite("shell", Look.Rounded(310, 68, 24)).Tinted(Tint.Navy.Lower);
        return Sprite("charge", Look.Rounded(290, 48, 16)).Tinted(0x2DDB86).Filled(FillKind.Right);
    }

    /// <summary>White over the whole game, unseen until it is faded in.</summary>
    protected SceneObject Flash() => Sprite("flash", Look.Rectangle(8, 8), 0, 0, 4000, 4000).Deep(10).Faded(0).Object;

    private void Building(ClockMachine machine)
    {
        machine.gears.AddRange([Gear(-290, -175, 170, Tint.Orange, 1), Gear(285, -165, 150, Tint.Orange, -1)]);
        Sprite("building", Site.Machine, 0, MachineArt.SocketTop - MachineArt.Height / 2f);
        machine.gears.AddRange([Gear(-205, -222, 140, Tint.Yellow, -1), Gear(205, -222, 140, Tint.Yellow, 1)]);
        machine.gears.AddRange([Gear(-105, -262, 92, Tint.Grey, 1), Gear(105, -262, 92, Tint.Grey, -1)]);
        machine.lamps.AddRange([Lamp(-225, 160), Lamp(225, 160), Lamp(0, -266)]);
        machine.analogSockets.Add(EmptySocket(430, 430));
        machine.digitalSockets.Add(EmptySocket(520, 330).Hidden());
    }

    private SceneObject EmptySocket(int width, int height)
    {
        using var _ = Inside(Sprite("socket", MachineArt.Socket(width, height)));
        Sprite("mark", MachineArt.Unknown);
        return Here;
    }

    private Animator Gear(float x, float y, int size, Tint tint, int direction) =>
        Sprite("gear", MachineArt.Gear(size, tint), x, y).Animated()
            .State("Turn", clip => clip.Turn((0, 0), (size / 100f, 360 * direction)).Eased(part => part)).Loop();

    private Sprite Lamp(float x, float y)
    {
        Sprite("fitting", Look.Circle(68), x, y).Tinted(Tint.Yellow.Lip);
        return Sprite("lamp", Look.Round(Tint.White).Up(54, 54), x, y);
    }

    private SceneObject Wish()
    {
        using var _ = Inside(Sprite("wish", MachineArt.Wish, WishPlace.X, WishPlace.Y));
        Wished("wished for", 0, 44, 168);
        return Here;
    }

    private Sprite Wished(string name, float x, float y, int height)
    {
        var thing = Sprite(name, Site.Wish, x, y);
        (thing.Width, thing.Height) = (thing.Width * height / thing.Height, height);
        return thing;
    }

    /// <summary>It leaps out of the hatch to where it was wished for.</summary>
    private SceneObject Prize()
    {
        const float leap = 0.5f;
        var hatch = Socket + new Vector2(0, MachineArt.HatchAbove) - WishPlace;
        var prize = Wished("prize", WishPlace.X, WishPlace.Y, 310).Deep(5).Hidden();
        prize.Animated()
            .State("Leap", clip => clip.PopIn(0, leap / 2).Offset((0, hatch.X, hatch.Y), (leap / 2, hatch.X / 2, hatch.Y + 70), (leap, 0, 0)))
            .Then("Glad")
            .State("Glad", clip => clip.Hover(0.8f, 24)).Loop();
        return prize.Object;
    }
}
