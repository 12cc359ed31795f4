using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade3.HexagonEquations.Older.Prototype;

[Scene("HexagonPrototype")]
sealed class PrototypeScene : GameDesign
{
    private const int BoardY = -130;

    private static readonly string[] Tokens = ["3", "+", "=", "4", "7", "-", "1"];

    protected override void Build()
    {
        Backdrop(Backdrops.Dig(seed: 5));
        InterfaceCamera();
        var game = Part<GameManagerP_Hex>("GameManager");
        using (Inside(Sprite("display", Look.Display(900, 190), 0, 560)))
            game.lblSumStr = Text("sum", "", 0, 0, Letters.Number, 820, 170);
        for (var place = 1; place <= HexagonPlaces.Count; place++)
            Tile(game, place);
        var pointer = Sprite("pointer", Look.Dot(120), -430, -640).Tagged(HexScript.PointerTag).Deep(10);
        pointer.Object.Add(new CircleCollider { Radius = 50 });
        pointer.Object.Add<DragPiece>();
        Button("submit", 60, -790, Look.Go, "GO!", 520, 170).Calls(game.submit);
        game.imgCorrect = Sprite("correct", Look.Right(460), 0, BoardY).Deep(20).Hidden().Object;
        game.imgWrong = Sprite("wrong", Look.Wrong(460), 0, BoardY).Deep(20).Hidden().Object;
    }

    private void Tile(GameManagerP_Hex game, int place)
    {
        var (token, middle) = (Tokens[place - 1], HexagonPlaces.MiddleOf(place) * HexagonArt.Step);
        var face = Sprite($"tile {place}", HexagonArt.Piece(token), middle.X, BoardY + middle.Y);
        using var _ = Inside(face);
        Text("value", token, 0, 8, Letters.Heading with { Size = 130, Color = HexagonArt.Ink }, 240, 160).Deep(1);
        Here.Add(new CircleCollider { Radius = 90 });
        Here.Add(new HexScript { myName = token, face = face, gm = game });
    }
}
