using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.AirshipParking;

[Planet(Planet, GameBuild.Adaptive, typeof(P22_GameManager_195_AL))]
[Planet(Planet, GameBuild.Plain, typeof(P22_GameManager_195))]
[Planet(Planet, GameBuild.First, typeof(P22_ZazurOdu_ManagerScript))]
sealed partial class ParkingScene : GameScene<ParkingGame>
{
    public const string Planet = "195";

    private const int MostGroups = 6, FieldWidth = Equation.Columns * Raft.Width, FieldHeight = Equation.Rows * Raft.Height;
    private const float FieldX = 104, FieldY = 344, ApronY = -246;

    /// <summary>None is green: that would say which is right.</summary>
    private static readonly Tint[] Colours = [Tint.Blue, Tint.Orange, Tint.Purple, Tint.Teal, Tint.Pink, Tint.Yellow];

    private GoButton go;

    protected override void Build(ParkingGame game)
    {
        game.totalGameTime = 600;
        Backdrop(ParkingArt.Harbour);
        game.task = Task("Park a true sum", height: 150);
        game.harbour = Field();
        game.apron = Groups(game);
        if (game is not P22_ZazurOdu_ManagerScript)
            game.clouds = Sprite("clouds", ParkingArt.Clouds(1180, 1400), 0, -60).Deep(2).Object;
        using (Inside(Panel("pier", depth: 20)))
            Hero(ParkingArt.Harbourmaster, -400, -946, 380);
        go = Go(game.TrySubmit, () => game.HasAnswer);
        game.resetButtonObject = ResetButton(game.OnClickResetButton, 400, -790);
        OnlyWhileOpen(game, game.apron.pieces);
        Teach(game);
    }

    private ParkingField Field()
    {
        var field = Part<ParkingField>("field", FieldX, FieldY);
        using var _ = Inside(field);
        Sprite("jetty", ParkingArt.Jetty(FieldWidth + 36, FieldHeight + 40), 0, -24);
        field.gridScriptArray = [.. ParkingField.Layout.Cells.Select(cell => Berth(field, cell))];
        Sprite("line", Look.Line(FieldWidth + 20, 12), 0, -Raft.Height / 2).Tinted(Tint.White.Ink);
        using (Inside(Sprite("sign plate", Look.Round(Tint.White).Up(120, 120), -FieldWidth / 2 - 74, 0)))
            field.sign = Sum("sign", "+", 0, 4, Letters.Heading with { Size = 130 }, 110, 110);
        return field;
    }

    private TetraPuzzleGridScript Berth(ParkingField field, Cell cell)
    {
        const int width = Raft.Width - 10, height = Raft.Height - 10;
        var place = ParkingField.Layout.PlaceOf(cell);
        var berth = Part<TetraPuzzleGridScript>($"berth {cell}", place.X, place.Y);
        using var _ = Inside(berth);
        berth.Object.Add(new BoxCollider { Size = new(width, height) });
        berth.Object.Add<EventTrigger>().Released.Add(() => field.OnTouchInVain(berth));
        Sprite("mark", Look.Slot(width, height));
        berth.ring = Sprite("ring", Look.Rounded(width, height, 34)).Tinted(0xFFE14A).Hidden().Object;
        berth.face = Sprite("face", Look.Tile(Tint.White).Up(width, height)).Hidden();
        if (Attribute.Build == GameBuild.Adaptive)
            berth.slotInParticle = Part<ParticleSystem>("sparks").StarBurst().Scaled(0.4f).Hidden().Object;
        berth.airship = NewAirship().Hidden();
        return berth;
    }

    private Airship NewAirship()
    {
        var ship = Part<Airship>("airship");
        using var _ = Inside(ship);
        ship.hull = Sprite("hull", ParkingArt.Airship(0)).Deep(1);
        ship.number = Text("digit", "0", 6, 15, Letters.Heading with { Size = 100 }, 100, 104).Deep(1);
        return ship;
    }

    private Apron Groups(ParkingGame game)
    {
        var apron = Part<Apron>("apron", 0, ApronY);
        using var _ = Inside(apron);
        apron.pieces = [.. Enumerable.Range(0, MostGroups).Select(i =>
        {
            var piece = Part<TetraPuzzlePiecesScript>($"group {i + 1}");
            piece.Object.Add(new BoxCollider());
            (piece.harbour, piece.puzzleColor) = (game.harbour, Colours[i]);
            (piece.liftSound, piece.homeSound) = (Resources.Sound("pick-up"), Resources.Sound("drop"));
            piece.snapSound = Resources.Sound("airship-park");
            using (Inside(piece))
                piece.raft = NewRaft();
            return piece.Hidden();
        })];
        return apron;
    }

    private Raft NewRaft()
    {
        var raft = Part<Raft>("raft");
        raft.Animated().State("Float", clip => clip.Hover(height: 7)).Loop();
        using var _ = Inside(raft);
        raft.deck = Sprite("deck", null);
        raft.ships = [.. Enumerable.Range(0, Raft.MostShips).Select(_ => NewAirship())];
        return raft;
    }
}
