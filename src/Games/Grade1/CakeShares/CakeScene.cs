using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.CakeShares;

[Planet(Planet, GameBuild.Adaptive, typeof(P31_GameManager_207_AL))]
[Planet(Planet, GameBuild.Plain, typeof(P31_GameManager_207_ver2))]
[Planet(Planet, GameBuild.First, typeof(P31_GameManager_207))]
sealed partial class CakeScene : GameScene<CakeGame>
{
    public const string Planet = "207";

    private const int CakeX = 135, CakeY = -95, BoardY = 312, BoardWidth = 336, BoardHeight = 176, GuestsFeet = 250;
    private const int TrayY = -625, ButtonsY = -790;

    /// <summary>From back to front.</summary>
    private const int SpongeDepth = 1, IcingDepth = 2, FruitDepth = 3, LidDepth = 4, CarriedDepth = 10;

    protected override void Build(CakeGame game)
    {
        Backdrop(CakeArt.PartyRoom);
        Task("Top the cake for the kids", 150);
        TaskVoice?.says = game.SpokenOrder;
        Sprite("table", CakeArt.Table, CakeX, CakeY - 22);
        Sprite("tray", CakeArt.Tray, 0, TrayY);
        game.childrenScriptArray = [.. Enumerable.Range(1, CakeOrder.MostChildren).Select(Child)];
        game.baker = Hero(Animals.Elephant.Wearing(Hat.Chef), -375, -400, 420);
        game.cake = Cake(CakeX, CakeY).Hidden();
        game.cake.Object.Add<BoxCollider>().Size = new(2 * CakeShares.Cake.Radius);
        game.cake.Object.Add(new CakeTap { game = game });
        game.blackCoverSpriteObject = Sprite("lid", CakeArt.Lid, CakeX, CakeY - 18).Deep(LidDepth).Object;
        if (game is P31_GameManager_207 first)
            first.activatedRotatingSprite = Marker();
        game.bowls = [.. Enumerable.Range(1, CakeOrder.MostChildren).Select(number => Bowl(game, number))];
        game.submitButton = Go(game.TrySubmit, () => game.HasAnswer);
        game.resetButtonObject = ResetButton(game.OnClickResetButton, 400, ButtonsY).Scaled(0).Object;
        game.confetti = Part<ParticleSystem>("hurrah", 0, BoardY).Confetti().Hidden().Object;
        game.draggedToppingSprite = Image("carried topping", "orange", 0, 0, 240).Deep(CarriedDepth).Hidden();
        game.idleHint = IdleHint(game.NextGesture);
        if (game is TutoredCakeGame tutored)
            Tutorial(tutored);
        if (game is P31_GameManager_207)
            TutorialStory(P31_GameManager_207.StoryText);
        if (game is not P31_GameManager_207_AL adaptive)
            return;
        OnlyWhileOpen(game, game.bowls);
        Coach(adaptive);
    }

    private Cake Cake(float x, float y)
    {
        var cake = Part<Cake>("cake", x, y);
        using var _ = Inside(cake);
        for (var i = 1; i <= CakeOrder.MostPieces; i++)
        {
            var piece = Part<PartitionCakeScript>($"piece {i}").Hidden();
            using var __ = Inside(piece);
            piece.sponge = Sprite("sponge", null).Deep(SpongeDepth);
            piece.icing = Sprite("icing", null).Deep(IcingDepth);
            piece.fruit = Image("fruit", "orange", 0, 0, 100).Deep(FruitDepth).Hidden();
            cake.cakeSlicesScriptList.Add(piece);
        }
        return cake;
    }

    private P31_ChildScript_207 Child(int number)
    {
        var child = Part<P31_ChildScript_207>($"child {number}").Hidden();
        using var _ = Inside(child);
        child.figure = Sprite("figure", null, 0, GuestsFeet);
        child.figure.Pivot = new(0.5f, Cast.Soles);
        PopsIn(child);
        child.motion = child.figure.Animated();
        child.motion
            .State(P31_ChildScript_207.Waiting, clip => clip.Breathe(3 + number * 0.2f)).Loop()
            .State(P31_ChildScript_207.Glad, clip => clip.Jump(22, 0, 0.55f)).Loop()
            .State(P31_ChildScript_207.Disappointed, clip => clip.Wobble(0, 0.7f, 4));
        using (Inside(child.board = Card("board", 0, BoardY, BoardWidth, BoardHeight).Object))
        {
            child.swatch = Sprite("icing", Look.Rounded(104, 128, 34), -106, 4);
            child.share = Sprite("share", null, -104, 4, 118, 118).Hidden();
            child.toppingIcon = Image("fruit", "orange", -106, 2, 96);
            child.label = Request(52, 4, 54, 196);
            child.paws = [Sprite("left paw", null, -122, 92, 60, 52), Sprite("right paw", null, 122, 92, 60, 52)];
            child.correctIcon = PopsIn(Tick(118, 125, 96)).Hidden().Object;
            child.wrongIcon = PopsIn(Sprite("cross", Look.Wrong(96), 118, 125)).Hidden().Object;
        }
        return child;
    }

    private Label Request(float x, float y, int size, int width) =>
        Text("request", "", x, y, Letters.Heading with { Size = size }, width, 140);

    private ToppingBowl Bowl(CakeGame game, int number)
    {
        var bowl = Control<ToppingBowl>($"bowl {number}", 0, CakeGame.BowlY, 280, 230).Hidden();
        bowl.game = game;
        using var _ = Inside(bowl);
        using var __ = Inside(Group("picture"));
        foreach (var (x, y) in new[] { (0, 58), (-72, 28), (72, 28) })
            bowl.heap.Add(Image("fruit", "orange", x, y, 124));
        bowl.dish = Sprite("dish", CakeArt.Bowl(ToppingType.ORANGE), 0, -58);
        return bowl;
    }

    private SceneObject Marker()
    {
        var marker = Sprite("marker", CakeArt.Doily).Tinted(0xC0FFFFFF).Hidden();
        marker.Animated().State("Turn", clip => clip.Turn((0, 0), (8, -360)).Eased(Ease.Linear)).Loop();
        return marker.Object;
    }
}
