using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;
using static Tolvik.Games.Kindergarten.TenFrames.MachineArt;

namespace Tolvik.Games.Kindergarten.TenFrames;

// The machine: its display, the two frames and the glass between them.
sealed partial class TenFramesScene
{
    private static TextStyle Numerals(int size) => Letters.Heading with { Size = size };

    private static IEnumerable<Vector2> Places(CellLayout layout) => layout.Cells.Select(cell => layout.PlaceOf(cell));

    private void Machine(TenFramesGame game)
    {
        Sprite("machine", Cabinet);
        using (Inside(Sprite("order", Display(640), 0, DisplayY)))
            ShownWithText(Here.Get<Sprite>(), game.q_Label = Text("question", "", 0, 9, Numerals(130), 570, 160));
        game.containerL = Frame("ContainerL", -FrameX, 0, TenFrame.Layout);
        game.containerR = Frame("ContainerR", FrameX, 0, TenFrame.Layout);
        game.incubator = Glass();
    }

    private void Rack() => Sprite("rack", MachineArt.Rack, 0, RackY);

    private Label RackCounter(int count) => Sum("counter", $"{count}", 0, 0, Numerals(116), 190, 130).At(0, CounterY);

    private TenFrame Frame(string name, float x, float y, CellLayout layout)
    {
        var frame = Part<TenFrame>(name, x, y);
        using var _ = Inside(frame);
        Rack();
        frame.cells = [.. Places(layout).Select(place => Cell(place, toEgg: new Vector2(-x, EggY - y) - place))];
        var counter = frame.counter = RackCounter(0);
        frame.counterMotion = counter.Animated().State(TenFrame.Still)
            .State(TenFrame.Swaying, clip => clip.Turn((0, 0), (0.5f, 5), (1.5f, -5), (2, 0))).Loop()
            .State(TenFrame.Counted, clip => clip.Color((0, Letters.Heading.Color), (0.3f, Tint.Pink.Lower)));
        return frame;
    }

    private DaziVedezed_Cell Cell(Vector2 place, Vector2 toEgg)
    {
        const float appear = DaziVedezed_Cell.AppearTime, flight = TenFramesGame.EvolveTime * 0.7f;
        var cell = Part<DaziVedezed_Cell>("cell", place.X, place.Y);
        var beat = cell.Object.SiblingIndex % 7;
        var start = beat * 0.04f;
        using var _ = Inside(cell);
        var body = cell.body = Sprite("body", CellArt.Cell(isGrey: false, Mood.Happy));
        var spark = Sprite("spark", CellArt.Spark).Deep(3).Faded(0);
        cell.motion = body.Animated()
            .State(DaziVedezed_Cell.Dark, clip => clip.Alpha((0, 0), (0.1f, 0)))
            .State(DaziVedezed_Cell.Appear, clip => clip.PopIn(0, appear)).Then(DaziVedezed_Cell.Idle)
            .State(DaziVedezed_Cell.Idle, clip => clip.Breathe(1.8f + beat * 0.17f, 0.04f)).Loop()
            .State(DaziVedezed_Cell.Disappear, clip => clip.PopOut(0, 0.2f)).Then(DaziVedezed_Cell.Dark)
            .State(DaziVedezed_Cell.Jiggling, clip => clip.Wobble(0, 0.6f, 20)).Then(DaziVedezed_Cell.Idle)
            .State(DaziVedezed_Cell.Evolving, clip => clip.Pulse(start, 0.5f, 1.2f)
                .On(spark).Offset((start, 0, 0), (start + flight, toEgg.X, toEgg.Y))
                .Alpha((start, 0), (start + 0.1f, 1), (start + flight - 0.1f, 1), (start + flight, 0)))
            .Then(DaziVedezed_Cell.Idle);
        return cell;
    }

    private Incubator Glass()
    {
        var pink = Numerals(136) with { Color = Tint.Pink.Lower };
        var glass = Part<Incubator>("incubator");
        using var _ = Inside(glass);
        var light = Sprite("light", Look.Rays(620), 0, EggY + 70).Tinted(0xFFF3A8).Faded(0);
        light.Animated().State("Shine", clip => clip.Spin(0, 14)).Loop();
        var egg = glass.egg = Sprite("egg", MonsterArt.Egg(0), 0, NestY);
        egg.Pivot = new(0.5f, Cast.Soles);
        Sprite("gleam", Gleam);
        var monster = glass.monster = Sprite("monster", MonsterArt.Monster(0), 0, NestY).Hidden();
        monster.Pivot = egg.Pivot;
        using (Inside(Sprite("gauge", Display(250), 0, GaugeY).Scaled(0.76f)))
            ShownWithText(Here.Get<Sprite>(), glass.total = Text("total", "", 0, 4, pink, 200, 160));
        glass.confetti = Part<ParticleSystem>("confetti", 0, EggY + 100).Confetti().Hidden().Object;
        glass.smoke = Part<ParticleSystem>("smoke", 0, EggY).Smoke().Hidden().Object;
        glass.motion = glass.Animated()
            .State(Incubator.Waiting, 3.2f, clip => clip.On(egg).Wobble(1.6f, 0.9f, 6)).Loop()
            .State(Incubator.Charging, clip => clip.On(egg).Wobble(0.2f, 0.8f, 14).Scale((0, 1), (TenFramesGame.EvolveTime, 1.15f)))
            .State(Incubator.Evolved, clip => clip.On(egg).FadeOut(0, 0.1f).On(light).FadeIn()
                .On(monster).Scale((0, 0.4f), (0.45f, 1)).Eased(Ease.BackOut).Joy(0.6f, 1.2f, 40))
            .State(Incubator.Failed, clip => clip.On(egg).FadeOut(0, 0.1f)
                .On(monster).Scale((0, 0.7f), (0.3f, 1.25f), (0.8f, 1)).ShakeNo(1, 0.7f, 16));
        return glass;
    }
}
