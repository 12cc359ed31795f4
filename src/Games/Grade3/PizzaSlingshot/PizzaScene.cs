using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.PizzaSlingshot;

[Planet(Planet, GameBuild.Adaptive, typeof(GameManager_P263_AL))]
[Planet(Planet, GameBuild.Plain, typeof(GameManager_P263))]
sealed partial class PizzaScene : GameScene<PizzaGame>
{
    public const string Planet = "263";

    private const int PizzaSize = 520, ReleaseY = -430, ButtonsY = -620, GuestX = -390, GuestFeet = -555, GuestHeight = 390;
    private const int LowerButtonsY = -790;

    /// <summary>From back to front, above the slices of a pizza.</summary>
    private const int SplatDepth = 4, LightDepth = 5, SightDepth = 6, BandDepth = 7, ToppingDepth = 8, FrontDepth = 10;

    protected override void Build(PizzaGame game)
    {
        Backdrop(PizzaArt.Pizzeria);
        Task("Cover this much of the pizza", height: 140);
        Sprite("table", PizzaArt.Table, 0, PizzaGame.PizzaY - 10);
        Sprite("boxes", PizzaArt.Boxes, 392, -410);
        game.oven = Oven();
        game.guest = Hero(PizzaArt.Guest, GuestX, GuestFeet, GuestHeight);
        game.pizza = game.oven.pizza = Pizza("pizza", 0, PizzaGame.PizzaY, PizzaSize);
        game.questionboard = OrderBoard(game);
        Sling(game);
        Buttons(game);
        game.pizza.turns = () => game.IsOpen && game.ingredient.IsParked;
        OnlyWhileOpen(game, [game.ingredient, .. game.chooseIng]);
        var go = Go(game.TrySubmit, () => game.HasAnswer);
        game.reset = ResetButton(game.resetpizza, 400, LowerButtonsY);
        if (game is GameManager_P263 plain)
            Manager(plain);
        Teach(game, go);
    }

    private Pizza Pizza(string name, float x, float y, int size)
    {
        const int rim = 44;
        var pizza = Part<Pizza>(name, x, y);
        using var _ = Inside(pizza);
        Sprite("board", PizzaArt.Board(size + 2 * rim));
        var face = PizzaArt.Face(Topping.None, 1);
        pizza.disc = SliceDisc("disc", 0, 0, size, 1, face, face);
        // It turns, and a side lit from above would turn with it.
        pizza.disc.template.side.Hidden();
        pizza.disc.IsLocked = true;
        return pizza;
    }

    private QuestionBoard OrderBoard(PizzaGame game)
    {
        using var _ = Inside(game.order = Group("question", 0, PizzaGame.BoardAwayY));
        Sprite("card", Look.Card(900, 200, Tint.Cream)).Deep(FrontDepth);
        return Fractions("fractions", 0, 4);
    }

    /// <summary>On the order, and again on the panel with the right answer.</summary>
    private QuestionBoard Fractions(string name, float x, float y)
    {
        var board = Part<QuestionBoard>(name, x, y);
        using var all = Inside(board);
        foreach (var topping in PizzaOrder.AllToppings)
        {
            using var _ = Inside(Group($"{topping}"));
            board.fractions = [.. board.fractions, Here];
            Sprite("topping", PizzaArt.Piece(topping), -66, 0, 124, 124).Deep(FrontDepth);
            board.labels = [.. board.labels, Sum("fraction", "", 66, 0, Letters.Heading with { Size = 120 }, 120, 184).Deep(FrontDepth)];
        }
        board.lines = [Line(), Line()];
        return board;

        SceneObject Line() => Sprite("line", Look.Rounded(8, 110, 4)).Tinted(0xE6D3B4).Deep(FrontDepth).Object;
    }

    private PizzaOven Oven()
    {
        var oven = Part<PizzaOven>("oven", 0, PizzaOven.AwayY);
        using (Inside(oven))
        {
            using (Inside(Group("furnace")))
            {
                oven.furnace = Here.Animated();
                Sprite("bricks", PizzaArt.Oven);
            }
            oven.furnace.State("Rest").State("Rumble", clip => clip
                .Offset((0, 0, 0), (0.05f, 5, 0), (0.1f, 0, 4), (0.15f, -5, 0), (0.2f, 0, 0))).Loop();
            var inside = PizzaOven.MouthY - PizzaOven.Y;
            oven.cookinglight = Sprite("light", Look.Glow(400), 0, inside, 860, 760).Tinted(0xA0FF9A2E).Deep(LightDepth).Hidden().Object;
            using (Inside(oven.cookinglight))
                foreach (var side in new[] { -1, 1 })
                    Sprite("puff", PizzaArt.Puff, side * 270, 300).Deep(LightDepth).Animated().State("Rise", clip => clip
                        .Offset((0, 0, 0), (2, side * 50, 170)).Scale((0, 0.4f), (2, 1.3f)).FadeOut(1.2f, 0.8f));
            oven.smokeparticles = Part<ParticleSystem>("steam", 0, inside + 40).Smoke().Deep(LightDepth).Hidden().Object;
            var burnt = Part<ParticleSystem>("smoke", 0, inside + 40).Smoke().Deep(LightDepth).Hidden();
            burnt.Colors = [0x4A4048, 0x6A5C60];
            oven.failsmoke = burnt.Object;
            oven.sparks = Part<ParticleSystem>("sparks", 0, inside).StarBurst().Deep(LightDepth).Hidden().Object;
        }
        oven.peel = Sprite("peel", PizzaArt.Peel, 0, PizzaOven.PeelAwayY).Object;
        oven.peel.Get<Sprite>().Pivot = new(0.5f, 0.73f);
        return oven;
    }

    private void Manager(GameManager_P263 game)
    {
        using var _ = Inside(game.manager = Group("manager", 900, -560));
        game.chef = Hero(PizzaArt.Manager, 80, 0, 380);
        game.managerpizza = Pizza("model pizza", -165, 110, 250);
    }
}
