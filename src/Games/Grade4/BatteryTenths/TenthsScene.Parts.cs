using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade4.BatteryTenths;

// What the right battery is used for: a lamp, or a drive.
sealed partial class TenthsScene
{
    private const int GearsWidth = 920;

    private SumMachine Lamp(TenthsGame game)
    {
        const float batteryX = 280, batteryY = 225, rowY = -370;
        var lit = Color.White;
        var lamp = Part<SumMachine>("lamp");
        using var _ = Inside(lamp);
        lamp.hero = Hero(TenthsArt.Inventor, 375, -620, 420);
        using (Inside(Sprite("bench", TenthsArt.Bench, 0, 240)))
        {
            var light = Sprite("light", Look.Glow(900), 0, 130).Tinted(Tint.Yellow.Upper).Faded(0);
            var bulb = Image("bulb", "light-bulb", 0, 130, 260).Tinted(Dim);
            Sum("plus", "+", 0, -130, Letters.Number with { Size = 150 }, 140, 170);
            lamp.bulb = Here.Animated()
                .State("Null", clip => clip.On(light).Alpha((0, 0)).On(bulb).Color((0, Dim)))
                .State("MachineB_BulbFlicker", clip => clip
                    .On(light).Alpha((0, 0), (0.2f, 0.7f), (0.4f, 0), (0.7f, 0.8f), (0.9f, 0.1f), (1.2f, 0.8f), (1.5f, 0))
                    .On(bulb).Color((0, Dim), (0.2f, lit), (0.4f, Dim), (0.7f, lit), (0.9f, Dim), (1.2f, lit), (1.5f, Dim)))
                .State("Lit", clip => clip.On(light).Alpha((0, 0), (0.3f, 1)).On(bulb).Color((0, lit)));
        }
        lamp.battery = Battery("first", -batteryX, batteryY, BatteryWidth, BatteryHeight, Tint.Teal, PlateShare);
        lamp.battery_Part2 = Battery("second", batteryX, batteryY, BatteryWidth, BatteryHeight, Tint.Purple, PlateShare);
        lamp.knob = TurningWheel("knob", -30, rowY, 400, Tint.Orange);
        (lamp.knob.minRevols, lamp.knob.maxRevols) = (0, SumMachine.Turns);
        lamp.knob.tick = 360f * SumMachine.Turns / (SumMachine.Highest - 1);
        using (Inside(lamp.a_Object = Card("answer", -375, rowY, 260, 340, Tint.Cream).Object))
            lamp.a_Label = Sum("sum", "", 0, 6, Large with { Size = 130 }, 230, 290);
        lamp.knob.Calls(lamp.Write);
        lamp.button_Submit = Go(game.TrySubmit, () => game.isPart2 && lamp.HasAnswer);
        OnlyWhileOpen(game, lamp.knob);
        return lamp;
    }

    private TestTrack Track(TenthsGame game)
    {
        const float roadY = -90;
        var track = Part<TestTrack>("track");
        using var _ = Inside(track);
        (track.game, track.front) = (game, game.machine1.body);
        Sprite("ground", TenthsArt.Road, 0, roadY);
        track.road = ScrollingLayer("road", TenthsArt.Dashes, roadY);
        ScrollingLayer("hedge", TenthsArt.Hedge, roadY + 230, follows: track.road, share: 0.6f);
        using (Inside(track.indicator = Sprite("sign", Look.Display(520, 210), 0, 460).Object))
            track.indicatorUiLabel = Sum("distance", "", 0, 0, Letters.Number with { Size = 130 }, 470, 180);
        using (Inside(track.vehicle = Group("vehicle")))
        {
            track.hero = Hero(TenthsArt.Driver, 0, 0, 400);
            track.body = Sprite("body", TenthsArt.Car);
            track.body.Ahead = [TenthsArt.Front(Tint.Red), TenthsArt.Front(Tint.Yellow)];
            track.vehicleAnimator = Here.Animated()
                .State("Null")
                .State("Win", clip => clip.Offset((0, 0, 0), (0.15f, 0, 46), (0.3f, 0, 0), (0.45f, 0, 30), (0.6f, 0, 0))).Loop();
        }
        using (Inside(track.crane = Group("crane")))
            Sprite("claw", TenthsArt.Crane, 0, 690);
        Ruler(track);
        Lever(track);
        track.button_Submit = Go(game.TrySubmit, () => game.isPart2 && track.HasAnswer);
        OnlyWhileOpen(game, track.leverScript);
        return track;
    }

    private void Ruler(TestTrack track)
    {
        const int inSight = 7;
        Sprite("ruler", Look.Board(1120, 180), 0, -315);
        track.ruler = Part<RoadRuler>("marks", 0, -335);
        using (Inside(track.ruler))
            track.ruler.marks = [.. Enumerable.Range(0, inSight).Select(_ => Mark())];
        Sprite("pointer", Look.Arrow(80, 76, Tint.Pink), 0, -215).Turned(-90);

        Label Mark()
        {
            var label = Text("mark", "", 0, 0, Letters.Heading with { Size = 66 }, 160, 90);
            using (Inside(label))
                Sprite("tick", Look.Rectangle(8, 40), 0, 66).Tinted(Tint.White.Ink);
            return label;
        }
    }

    private void Lever(TestTrack track)
    {
        track.leverScript = Control<DecimalFactor_Lever>("lever", 0, -560, GearsWidth, 170);
        using (Inside(track.leverScript))
            track.leverScript.handle = Gears();
        // It was pressed where it stood, or led back from the start.
        track.leverScript.Released.Add(() =>
        {
            if (!track.HasAnswer && !track.IsDriving)
                RandomTScaleScript.ShowHandNow();
        });
    }

    /// <returns>The handle.</returns>
    private SceneObject Gears()
    {
        Sprite("groove", Look.Bar(GearsWidth, 120));
        foreach (var gear in Enum.GetValues<DecimalFactor_Lever.Gear>())
            Sign(gear);
        return Sprite("handle", Look.Frame(176, 160, Tint.Orange)).Object;
    }

    /// <summary>One arrow is slow, two are fast.</summary>
    private void Sign(DecimalFactor_Lever.Gear gear)
    {
        using var _ = Inside(Group($"{gear}", DecimalFactor_Lever.XOf(gear)));
        var steps = ((int)gear - 50) / 25;
        if (steps == 0)
            Sprite("stop", Look.Rounded(56, 56, 12)).Tinted(Tint.Red.Upper);
        for (var i = 0; i < Math.Abs(steps); i++)
            Sprite("arrow", Look.Arrow(64, 70, Tint.Yellow), (i - (Math.Abs(steps) - 1) / 2f) * 60).Turned(steps < 0 ? 180 : 0);
    }
}
