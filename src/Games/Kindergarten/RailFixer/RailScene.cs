using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.RailFixer;

[Planet("285", GameBuild.Adaptive, typeof(GameManager_P285_1), "P285_RailFixer_Proto")]
[Planet("285", GameBuild.Plain, typeof(GameManager_P285))]
sealed partial class RailScene : GameScene<RailGame>
{
    // The bridge's far end on the stage, and the track below its middle.
    private const int FarEnd = 476, BridgeY = 120, TrackY = -130;
    private const int PieceWidth = 146, PieceHeight = 210, PiecePitch = 170;
    private const int GoRow = -790, BesideGo = 390, SideButton = 160;
    private const int RailsDepth = 1, PlateDepth = 2, TrainDepth = 3, FrontDepth = 6;

    private static readonly TextStyle Numerals = Letters.Heading with { Size = 100 };

    private GoButton go;

    protected override void Build(RailGame game)
    {
        game.totalGameTime = 240;
        Backdrop(ValleyArt.Valley);
        using (Inside(Group("crossing", FarEnd, BridgeY)))
            Railway(game);
        using (Inside(Panel("front", FrontDepth)))
        {
            game.task = Task("");
            TaskVoice?.says = () => ["How do we make", $"{game.Crossing.Total}"];
            game.signs = Signs();
            Controls(game);
            game.transition = Steam();
        }
        game.idleHint = IdleHint(() => NextMove(game) ?? Gesture.Choose().Or(go));
        if (game is GameManager_P285_1 adaptive)
            Coaching(adaptive);
        else
        {
            Tutorial((GameManager_P285)game);
            HintCard(game);
        }
    }

    private void Railway(RailGame game)
    {
        var narrowest = new BridgeMeasures(1, 1).Width;
        Sprite("far track", BridgeArt.Track, BridgeArt.Pier + BridgeArt.TrackLength / 2, TrackY);
        using (Inside(game.nearTrack = Group("near track", -narrowest - BridgeArt.Pier, TrackY)))
        {
            Sprite("track", BridgeArt.Track, -BridgeArt.TrackLength / 2);
            game.rails = Sprite("rails", BridgeArt.Rails).Deep(RailsDepth).Hidden();
            game.rails.Pivot = new(0, 0.5f);
            using (Inside(Panel("train layer", TrainDepth)))
                game.train = Train();
        }
        game.bridge = Bridge(-narrowest / 2, 0);
        foreach (var column in game.bridge.allColumns)
            AnswersTouch(game, column);
        using var _ = Inside(game.bridge);
        game.stars = Part<ParticleSystem>("stars", 0, 200).StarBurst().Deep(TrainDepth).Hidden().Object;
        game.splash = Splash();
        game.tick = PopsIn(Tick(0, -BridgeMeasures.Length / 2 - 30, size: 110).Deep(TrainDepth)).Hidden().Object;
    }

    private void Controls(RailGame game)
    {
        go = Go(game.TrySubmit, () => game.IsFilled);
        game.resetButton = ResetButton(game.resetcall, -BesideGo, GoRow, SideButton).Hidden().Object;
        PopsIn(game.resetButton);
        using var _ = Inside(game.tray = Group("tray", 0, RailGame.TrayAway));
        Sprite("cart", Look.Card(1044, PieceHeight + 70, Tint.Cream), 0, -6);
        for (var i = 0; i < Crossing.TrayPlaces; i++)
        {
            var x = (i - (Crossing.TrayPlaces - 1) / 2f) * PiecePitch;
            Sprite("hollow", Look.Rounded(PieceWidth - 10, PieceHeight - 10, 20), x).Tinted(0xEBD9CE);
            game.pieces.Add(Piece(game, x));
        }
        OnlyWhileOpen(game, [.. game.pieces]);
    }

    private RailFixDrag Piece(RailGame game, float x)
    {
        var piece = game is GameManager_P285_1 ? Part<RailFixDrag_1>("piece", x) : Part<RailFixDrag>("piece", x);
        (piece.manager, piece.oripos, piece.liftSound) = (game, new(x, 0, 0), Resources.Sound("pick-up"));
        piece.Object.Add<BoxCollider>().Size = new(PieceWidth, PieceHeight);
        using var _ = Inside(piece);
        (piece.child, piece.selflabel) = ShortPlank("", 0, 0);
        piece.self = Plank("held", BridgeArt.Laid).Hidden();
        return piece;
    }

    /// <summary>In the tray all are alike, so the number has to be read.</summary>
    private (SceneObject Plank, Label Number) ShortPlank(string number, float x, float y)
    {
        using var _ = Inside(Sprite("short plank", BridgeArt.Boards(1, PieceWidth, PieceHeight, BridgeArt.Laid), x, y));
        return (Here, Plate(number).Number);
    }

    private SceneObject Steam()
    {
        const float aside = 1600;
        var steam = Sprite("steam", TrainArt.Steam, aside).Deep(FrontDepth).Hidden();
        steam.Animated().State("Wipe", clip => clip.Offset((0, -2 * aside, 0), (1.1f, 0, 0)));
        return steam.Object;
    }
}
