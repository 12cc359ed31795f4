using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.ChocolateShapes;

[Planet(Planet, GameBuild.Adaptive, typeof(GameManager_P330_AL))]
sealed partial class AreaScene : GameScene<GameManager_P330_AL>
{
    public const string Planet = "330";

    private const int BoardX = 150, BoardY = 265, BoardWidth = 740, BoardHeight = 610;
    private const int HeroX = -385, HeroFeet = -60;
    private const int GaugeY = -165, GaugeWidth = 1000, GaugeHeight = 150;
    private const int ValveX = -250, HandleX = 285, ControlsY = -560;

    private static readonly TextStyle MeasureLetters = Letters.Heading with { Size = 56 };

    protected override void Build(GameManager_P330_AL game)
    {
        Backdrop(Backdrops.Factory(seed: 6));
        var task = Task("Fill the shape exactly", height: 150);
        var ui = game.gameUI = Part<P330_Ui>("ui");
        ui.task = task;
        Stage(ui);
        Controls(ui);
        OnlyWhileOpen(game, ui.valveController, ui.submitButton);
        Teach(game);
    }

    private void Stage(P330_Ui ui)
    {
        const int spoutY = BoardY + BoardHeight / 2 - 30, streamHeight = 230;
        Sprite("board", Look.Board(BoardWidth, BoardHeight), BoardX, BoardY);
        var stage = ui.stage = Part<P330_StageAnimator>("stage");
        stage.stream = Sprite("stream", ChocolateArt.Stream(streamHeight), BoardX, spoutY - streamHeight / 2).Filled(FillKind.Down, 0);
        SceneObject mould;
        using (Inside(mould = Group("mould", BoardX, BoardY - 20)))
            ui.shapes = Shapes();
        Sprite("spout", ChocolateArt.Spout, BoardX, spoutY + 20);
        stage.hero = Hero(ChocolateArt.Chef, HeroX, HeroFeet, 420);
        stage.stars = Part<ParticleSystem>("stars", BoardX, BoardY).StarBurst().Hidden();
        stage.Animate(mould);
        stage.onReachShapeFill.Add(ui.OnReachShapeFill);
    }

    private P330_Shape[] Shapes() => [.. Mould.All.Select(Shape)];

    private P330_Shape Shape(Mould mould, int number)
    {
        var shape = Part<P330_Shape>($"{mould.Kind} {number}");
        using var _ = Inside(shape);
        shape.mould = mould;
        shape.form = Sprite("form", ChocolateArt.Form(mould));
        shape.fill = Sprite("fill", ChocolateArt.Filling(mould)).Filled(FillKind.Up, 0);
        shape.spill = Sprite("spill", ChocolateArt.Spill(mould)).Hidden();
        shape.lines = Sprite("lines", ChocolateArt.Lines(mould));
        shape.labels = [.. mould.Lines.Select(line =>
        {
            using (Inside(Sprite("plate", Look.Rounded(136, 62, 24), line.Label.X, line.Label.Y)))
                return Text($"{line.Measure}", "", 0, 2, MeasureLetters, 130, 60);
        })];
        shape.Object.Hide();
        return shape;
    }

    private void Controls(P330_Ui ui)
    {
        const int wheelSize = 470, housingHeight = 480;
        var valve = ui.valveController = Control<P330_Valve>("valve", ValveX, ControlsY, wheelSize, wheelSize);
        using (Inside(valve))
        using (Inside(Group("beat")))
        {
            valve.rotatorTweenScale = Beats(Here);
            valve.rotator = Sprite("face", WheelFace(wheelSize, Tint.Teal)).Object;
        }
        using (Inside(Sprite("gauge", Look.Display(GaugeWidth, GaugeHeight), 0, GaugeY)))
        {
            valve.fill = Sprite("fill", ChocolateArt.Gauge(GaugeWidth - 40, GaugeHeight - 40)).Filled(FillKind.Right, 0);
            valve.currentFillLabel = Text("amount", "", 0, 4, Letters.Number with { Size = 100 }, 500, 120);
        }

        Sprite("housing", Look.Tray(400, housingHeight), HandleX, ControlsY);
        var handle = ui.submitButton = Control<P330_SubmitButton>("handle", HandleX, ControlsY, 400, housingHeight);
        using (Inside(handle))
        {
            handle.leftLever = Rod(-110);
            handle.rightLever = Rod(110);
            handle.buttonSurface = Group("surface");
            using (Inside(handle.buttonSurface))
                handle.buttonTweenScale = Beats(Sprite("grip", ChocolateArt.Handle).Object);
        }
        valve.onFillChanged.Add(ui.OnFillChanged);
        ui.stage.onStartPlaySubmit.Add(valve.PlayFillToZero);
        handle.onClick.Add(ui.OnPressSubmit);

        SceneObject Rod(float x)
        {
            var rod = Sprite("rod", ChocolateArt.Rod, x, -160);
            rod.Pivot = new(0.5f, 0);
            return rod.Object;
        }
    }

    private static Animator Beats(SceneObject thing) => thing.Animated()
        .State("Rest")
        .State("Pulse", clip => clip.Pulse(seconds: 1, scale: 1.05f)).Loop();
}
