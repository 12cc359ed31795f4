using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.MagicBalls;

[Planet(OrbRules.Sums, GameBuild.Adaptive, typeof(GameManager_P110_AL))]
[Planet(OrbRules.Sums, GameBuild.Plain, typeof(GameManager_P110))]
[Planet(OrbRules.Sums, GameBuild.First, typeof(P17_GameManager_ZivuzOza))]
[Planet(OrbRules.SmallSums, GameBuild.Adaptive, typeof(GameManager_P121_AL))]
[Planet(OrbRules.SmallSums, GameBuild.Plain, typeof(GameManager_P121))]
[Planet(OrbRules.SmallSums, GameBuild.First, typeof(P17_GameManager))]
[Planet(OrbRules.Shapes, GameBuild.First, typeof(P17_GameManager_DazizIvud))]
[Planet(OrbRules.Thousands, GameBuild.First, typeof(P17_GameManager_MagnificentZivuzOza))]
sealed partial class OrbScene : GameScene<OrbGame>
{
    private const int MostOrbs = 6, BoardY = -8, BoardWidth = 1050, BoardHeight = 300, Ledge = 130;
    private const int KeeperX = -330, SignX = -48, WishX = 282, TrayY = -400, KeeperHeight = 390;

    private static readonly TextStyle Signs = Letters.Heading with { Size = 120 };

    private GoButton go;

    private OrbSite Site => OrbSite.Of(Attribute.Id);

    private bool HasSixOrbs => OrbRules.HasSixOrbs(Attribute.Id);

    private bool HasShapes => Attribute.Id == OrbRules.Shapes;

    private bool MixesColors => !HasShapes && !HasSixOrbs;

    protected override void Build(OrbGame game)
    {
        game.totalGameTime = 240;
        Backdrop(Site.Place());
        game.keeper = Hero(Site.Keeper, KeeperX, Ledge, KeeperHeight);
        if (MixesColors)
            Sprite("mixing sign", OrbArt.MixingSign, SignX, Ledge + 180).Scaled(1.2f);
        Wish(game);
        game.task = Task("", height: 156);
        Card("board", 0, BoardY, BoardWidth, BoardHeight, Tint.Cream);
        game.board = SnapBoard();
        game.board.Changed.Add(game.FitOrbs);
        game.line = Line("line", BoardY + 6, BoardWidth - 30, game.board);
        Sprite("tray", Look.Tray(1000, 450), 0, TrayY);
        for (var i = 0; i < MostOrbs; i++)
            game.orblist.Add(Piece(game.board, i));
        go = Go(game.Submit, () => game.IsFilled);
        OnlyWhileOpen(game, game.board);
        Teach(game);
    }

    /// <param name="board">Null for a row that is only shown.</param>
    private OrbLine Line(string name, float y, float width, SnapBoard? board = null)
    {
        var line = Part<OrbLine>(name, 0, y);
        line.width = width;
        using var _ = Inside(line);
        foreach (var color in HasSixOrbs ? new Color[] { 0xCCC6B6EF, 0xCCC6B6EF, 0xCCC6B6EF } : [0x664AA8FF, 0x66FF5F96])
            line.plates.Add(Sprite("plate", Look.Rounded(400, 200, 76)).Tinted(color).Hidden());
        for (var i = 0; i < MostOrbs; i++)
            line.places.Add(Place(board));
        if (HasSixOrbs)
            line.pairs = [.. line.plates.Select(_ => Pair())];
        for (var i = 0; i < MostOrbs; i++)
            line.signs.Add(Text("sign", "", 0, 0, Signs, 110, 150));
        return line;
    }

    private OrbPair Pair()
    {
        var pair = Part<OrbPair>("pair");
        using var _ = Inside(pair);
        pair.body = Sprite("body", OrbArt.Pair("B", "B")).Deep(2).Hidden();
        using (Inside(pair.body))
            pair.number = Text("number", "", 0, 2, Look.Tile(Tint.Navy).Letters(140), 350, 160).Deep(2);
        Moving(pair.body);
        return pair;
    }

    private OrbPlace Place(SnapBoard? board)
    {
        using var _ = Inside(Group("place"));
        var gap = Sprite("gap", OrbArt.Gap());
        using (Inside(gap))
            Text("unknown", "?", 0, 4, Letters.Heading.In(Tint.Orange) with { Size = 110 }, 150, 150);
        SnapSlot? slot = null;
        if (board is not null)
        {
            slot = SnapSlot(board, gap);
            slot.ring!.Get<Sprite>().Become(OrbArt.Ring());
        }
        var light = Sprite("light", Look.Glow(OrbArt.Size)).Deep(2).Hidden();
        return new(Here, Face("orb", 0, 0), gap, slot, light, PopsIn(Tick(70, 70, 90)).Hidden());
    }

    private OrbFace Face(string name, float x, float y)
    {
        var body = Sprite(name, OrbArt.Ball("B"), x, y).Deep(1);
        using (Inside(body))
        {
            var number = Text("number", "", 0, 2, Look.Tile(Tint.Navy).Letters(122), 172, 150).Deep(1);
            var face = Here.Add(new OrbFace { body = body, number = number, shape = HasShapes });
            Moving(body);
            return face;
        }
    }

    private static void Moving(Sprite orb) => orb.Animated().State(OrbFace.Resting)
        .State(OrbFace.Glad, clip => clip.Joy(0, 0.8f, 46)).Then(OrbFace.Resting)
        .State(OrbFace.Wrong, clip => clip.ShakeNo(0, 0.8f)).Then(OrbFace.Resting);

    private SnapPiece Piece(SnapBoard board, int index)
    {
        var place = OrbGame.TrayPlace(index % 3, index / 3);
        return SnapPiece(board, Face($"choice {index + 1}", place.X, place.Y).body);
    }
}
