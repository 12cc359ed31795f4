using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.PowerCore;

[Planet(Planet, GameBuild.Adaptive, typeof(GameManager_P273_AL))]
[Planet(Planet, GameBuild.Plain, typeof(GameManager_P273_2), "P273_2", ForMenu = true)]
[Planet(Planet, GameBuild.Plain, typeof(GameManager_P273))]
[Meant("No hand comes", "after GO the rest of the time flies", InPlay = true)]
sealed partial class CoreScene : GameScene<CoreGame>
{
    public const string Planet = "273";

    private const int ConsoleY = -66, CoreY = 190, DisplayY = 460, ButtonsY = -790;
    private const int PieceWidth = 190, PieceHeight = 490, PieceY = -418, PiecePitch = 204;

    private static readonly Tint[] Tints = [Tint.Blue, Tint.Pink, Tint.Orange, Tint.Purple, Tint.Teal];

    protected override void Build(CoreGame game)
    {
        game.totalGameTime = game is TimedCoreGame ? 600 : 300;
        Backdrop(CoreArt.Plant);
        game.reactor = Reactor();
        const int feet = -12, height = 380, fromMiddle = 392;
        game.robotanim = Hero(Cast.Robot, -fromMiddle, feet, height);
        game.hazmatanim = Hero(CoreArt.Engineer, fromMiddle, feet, height);
        Task("Which pieces make this much?", height: 140);
        game.pieces = game.reactor.row.pieces = [.. Tints.Select((tint, i) => Piece(game, tint, (i - 2) * PiecePitch))];
        var reset = ResetButton(game.resetcount, 400, ButtonsY);
        Teach(game, game is TimedCoreGame timed ? Countdown(timed) : Go(game.TrySubmit, () => game.HasPieces), reset);
        if (game is GameManager_P273 first)
            first.explosions = [.. Enumerable.Range(0, 20).Select(Explosion)];
    }

    private Reactor Reactor()
    {
        var reactor = Part<Reactor>("reactor");
        using var _ = Inside(reactor);
        Sprite("lamps", CoreArt.Lamps(areLit: false), 0, 560);
        reactor.lamps = Sprite("lit lamps", CoreArt.Lamps(areLit: true), 0, 560).Hidden().Object;
        Sprite("console", CoreArt.Console, 0, ConsoleY);
        reactor.coreline = Sprite("console power", CoreArt.ConsolePower, 0, ConsoleY + CoreArt.RowHeight / 2 + 7).Filled(FillKind.Right, 0);
        reactor.row = Row(ConsoleY, CoreArt.RowLength);
        Sprite("column", CoreArt.Column, 0, 20);
        reactor.coreline2 = Sprite("column power", CoreArt.LinePower(40), 0, 20).Filled(FillKind.Up, 0);
        reactor.glow = Sprite("glow", Look.Glow(560), 0, CoreY).Hidden();
        reactor.glow.Animated()
            .State("Rise", clip => clip.FadeIn(0, 0.4f)).Then("Pulse")
            .State("Pulse", clip => clip.Pulse(0, 0.8f, 1.08f)).Loop();
        Sprite("cradle", CoreArt.Cradle, 0, CoreY - 10);
        using (Inside(reactor.core = Group("core", 0, CoreY)))
        {
            reactor.charge = Sprite("charge", CoreArt.Charge).Filled(FillKind.Up, 0);
            Sprite("glass", CoreArt.Glass);
        }
        reactor.explodemark = Sprite("broken", CoreArt.Broken, 0, CoreY).Hidden().Object;
        reactor.explodemark.Animated().State("Smoulder", clip => clip.Pulse(0, 0.7f, 1.05f)).Loop();
        reactor.smoke = Part<ParticleSystem>("smoke", 0, CoreY).Smoke().Hidden().Object;
        reactor.stars = Part<ParticleSystem>("stars", 0, CoreY).StarBurst().Hidden().Object;
        using (Inside(Sprite("display", Look.Display(720, 216), 0, DisplayY)))
            reactor.question = Sum("question", "", 0, 4, Letters.Number with { Size = 110 }, 670, 204);
        return reactor;
    }

    private PowerRow Row(float y, int length)
    {
        const int mostWholes = 6;
        var row = Part<PowerRow>("row", -length / 2f, y);
        using var _ = Inside(row);
        (row.length, row.tints) = (length, Tints);
        row.blocks = [.. Tints.Select(tint => Sprite($"{tint.Name} taken", Look.Rectangle(1, 1)).Hidden())];
        foreach (var block in row.blocks)
            block.Pivot = new(0, 0.5f);
        row.goal = PopsIn(Sprite("goal", Look.Frame(34, CoreArt.RowHeight + 44, Tint.Green))).Hidden().Object;
        row.wholes = [.. Enumerable.Range(1, mostWholes).Select(Mark)];
        return row;
    }

    private Label Mark(int whole)
    {
        var label = Text($"{whole}", $"{whole}", 0, 0, Letters.Number with { Size = 56 }, 60, CoreArt.RowHeight);
        using (Inside(label))
            Sprite("mark", Look.Rectangle(6, CoreArt.RowHeight), PowerRow.ToLine);
        return label.Hidden();
    }

    private PowerPiece Piece(CoreGame game, Tint tint, float x)
    {
        const int lineY = -140, lampY = -112;
        var piece = Part<PowerPiece>($"{tint.Name} piece", x);
        using var _ = Inside(piece);
        (piece.tint, piece.row) = (tint, game.reactor.row);
        Sprite("line", CoreArt.Line, 0, lineY);
        piece.line = Sprite("power", CoreArt.LinePower(CoreArt.LineWidth - 22), 0, lineY).Filled(FillKind.Up, 0);
        Sprite("lamp rim", Look.Circle(44), 0, lampY).Tinted(0x2E3566);
        piece.indicator = Sprite("lamp", Look.Circle(32), 0, lampY).Tinted(PowerPiece.Unlit);
        var look = Look.Tile(tint);
        piece.plus = Button("plus", 0, PieceY, look, "", PieceWidth, PieceHeight).Calls(() => game.increasecount(piece));
        piece.plus.Object.Add<ChosenByDrag>();
        using (Inside(piece.plus))
        {
            piece.count = Count("count", 0, 230, 150);
            piece.face = Sum("size", "", 0, 92, look.Letters(92), PieceWidth - 20, 190);
            piece.bar = Sprite("bar", CoreArt.Share(new(1, 2), tint), 0, -62).Hidden();
            Sprite("sign", Look.Sign(Icon.Plus, 96), 0, -166);
        }
        return piece;
    }

    private Label Count(string name, float x, float y, int width)
    {
        const int height = 86;
        using (Inside(Sprite(name, Look.Pill(width, height), x, y)))
            return Text("number", "0", 0, 2, Letters.Number with { Size = 68 }, width - 30, height - 6);
    }

    /// <summary>The clock, its warning lights, and the button that lets it run faster.</summary>
    private GoButton Countdown(TimedCoreGame game)
    {
        const int clockX = -400;
        using (Inside(game.explodeglow = Group("warning").Hidden()))
        {
            game.lights = [Light(-230, 60), Light(230, 60), Light(-230, 320), Light(230, 320)];
            Here.Animated().State("Blink", clip => clip.Blink()).Loop();
        }
        game.timer = Timer(clockX, ButtonsY - 18);
        game.glowscale = game.timer.Object.Animated().State("Tick", clip => clip.Pulse(0, 1, 1.06f)).Loop();
        using (Inside(game.timer))
            game.timerlabel = Text("seconds", "", 0, 6, Letters.Heading with { Size = 60 }, 90);
        return Go(game.speedup, () => game.HasPieces, isOpen: () => game.IsOpen && !game.IsRushing);

        Sprite Light(int x, int y) => Sprite("light", Look.Glow(200), x, y);
    }

    private SceneObject Explosion(int index)
    {
        var (sin, cos) = MathF.SinCos(index * 2.4f);
        var distance = 60 + index * 9;
        var explosion = Sprite($"explosion {index + 1}", Props.Explosion(170), cos * distance, CoreY + sin * distance).Deep(5).Hidden();
        explosion.Animated().State("Bang", clip => clip.PopIn(0, 0.15f).Alpha((0, 1), (0.3f, 1), (0.6f, 0)));
        return explosion.Object;
    }
}
