using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.CakeEaters;

[Planet(Planet, GameBuild.Adaptive, typeof(GameManager_P313_AL))]
[Planet(Planet, GameBuild.Plain, typeof(GameManager_P313))]
sealed partial class EatersScene : GameScene<EatersGame>
{
    public const string Planet = "313";

    public const int CakeX = -260, EatersFeet = -300, EatersHands = 100;

    private const int CakeY = 84, RightX = 265, QuestionY = 426, KnifeY = 192, EatersHeight = 300;

    private static readonly TextStyle Large = Letters.Heading with { Size = 110 };

    protected override void Build(EatersGame game)
    {
        Backdrop(CakeArt.Garden);
        Task("What does each one get?", height: 150);
        Sprite("table", CakeArt.Table, 0, -130);
        Sprite("stand", CakeArt.Stand, CakeX, CakeY - 36);
        game.cake = Cake("cake", CakeX, CakeY);
        game.cake.Object.Hide();
        Question(game);
        using (Inside(game.CakeEaterParent = Group("eaters")))
        {
            Here.LocalScale = new(1.2f);
            Here.Hide();
            game.CakeEaters = [.. CakeArt.Eaters.Select(who => Hero(who, 0, 0, EatersHeight))];
        }
        Answer(game);
        OnlyWhileOpen(game, game.answer);
        Teach(game);
    }

    /// <summary>A cake. It is placed by the foot of its lowest slice.</summary>
    private Cake Cake(string name, float x, float y)
    {
        var cake = Part<Cake>(name, x, y);
        using var _ = Inside(cake);
        cake.ghosts = Layers("ghost", CakeShare.MostSlices - 1);
        cake.slices = Layers("slice", CakeShare.MostSlices);
        cake.lines = Layers("lines", CakeShare.MostSlices);
        cake.pieces = [.. Layers("piece", CakeShare.MostEaters + 1).Select(piece => piece.Deep(1))];
        cake.stealhand = Sprite("thief", CakeArt.Thief).Hidden().Object;
        return cake;

        Sprite[] Layers(string kind, int count) =>
            [.. Enumerable.Range(1, count).Select(number => Sprite($"{kind} {number}", null).Hidden())];
    }

    private void Question(EatersGame game)
    {
        var card = Card("question", RightX, QuestionY, 470, 200, Tint.Cream).Hidden();
        game.questionboard = card.Object;
        using (Inside(card))
            game.question = Sum("sum", "", 0, 6, Large, 430, 184);
        using (Inside(game.hintui = Group("hint")))
        {
            game.knife = Button("knife", RightX, KnifeY, Look.Orange, "", 230, 200);
            // It cuts as soon as it is taken: some children draw it to the cake.
            game.knife.Pressed.Add(game.ToogleLines);
            using (Inside(game.knife))
                Image("picture", "kitchen-knife", 0, 8, 140);
        }
    }

    private void Answer(EatersGame game)
    {
        const int most = 99;
        using var _ = Inside(game.answerpanel = Group("answer"));
        Sprite("board", Look.Board(720, 410), 0, -514);
        game.answer = FractionStepper("share", 0, -510, 1, most).Scaled(0.9f);
        game.submit = Go(game.TrySubmit, () => game.HasAnswer, y: -825);
    }
}
