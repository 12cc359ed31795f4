using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;
using static Tolvik.Games.Kindergarten.ApplePie.PieGame;
using static Tolvik.Games.Kindergarten.ApplePie.TolvplePie_OvenAnimEvents;
using static Tolvik.Games.Kindergarten.ApplePie.TolvplePie_Tolvple;

namespace Tolvik.Games.Kindergarten.ApplePie;

// The table, and who and what comes to it.
sealed partial class PieScene
{
    private const int ChefX = -35, ChefFeet = 10, ChefHeight = 480, TableX = 150, TableY = -440, OvenAway = 1700;

    private void Kitchen(PieGame game, Cast.Creature[] chefs)
    {
        game.list_Chefs = Array.ConvertAll(chefs, who => Baker(who, game.WalkInTime));
        Sprite("table", KitchenArt.Table, TableX, TableY);
        game.container = Dish();
        game.dispenser = Dispenser();
        (game.pie_Yay, game.pie_Nay) = (Pie(isGood: true), Pie(isGood: false));
        game.tolvple = game is GameManager_P286_Proto ? GlowingApple(game) : Apple<TolvplePie_Tolvple>(game);
        game.oven = Oven();
        game.wish = Wish();
    }

    private Chef Baker(Cast.Creature who, float walkInTime)
    {
        const int way = 900;
        var chef = Part<Chef>("chef", ChefX, ChefFeet).Hidden();
        using (Inside(chef))
            chef.hero = Hero(who, 0, 0, ChefHeight);
        chef.legs = chef.hero.Animated();
        chef.legs.State(Chef.WalkIn, clip => Walk(clip, -way, 0, walkInTime, hop: 30)).Then(Chef.Idle)
            .State(Chef.Idle, clip => clip.Turn((0, 0), (1, 2), (3, -2), (4, 0))).Loop()
            .State(Chef.WalkOutWin, clip => Walk(clip, 0, way, 1, hop: 36))
            .State(Chef.WalkOutLose, clip => Walk(clip, 0, -way, 1.2f, hop: 12));
        return chef;

        static AnimationClip Walk(AnimationClip clip, float from, float to, float seconds, float hop)
        {
            var keys = 2 * (int)(seconds * 3);
            var moments = Enumerable.Range(0, keys + 1).Select(key => (Part: (float)key / keys, Up: key % 2 * hop));
            return clip.Position([.. moments.Select(key => (key.Part * seconds, float.Lerp(from, to, key.Part), key.Up))]).Eased(Ease.Linear);
        }
    }

    private PieDish Dish()
    {
        var dish = Part<PieDish>("dish", DishX, DishY).Hidden();
        using var _ = Inside(dish);
        Sprite("pastry", PieArt.Dish);
        dish.glow = Sprite("glow", Look.Ring(2 * PieDish.Edge + 20, 18)).Tinted(Color.White).Hidden().Object;
        Wall();
        return dish;
    }

    /// <summary>Unseen blocks all round the pastry.</summary>
    private void Wall()
    {
        const int blocks = 36, thickness = 200, length = 90;
        for (var i = 0; i < blocks; i++)
        {
            var block = Part<BoxCollider>("wall").Turned(360f * i / blocks);
            (block.Center, block.Size, block.IsTrigger) = (new(PieDish.Radius + thickness / 2, 0), new(thickness, length), false);
        }
    }

    private AppleDispenser Dispenser()
    {
        var dispenser = Part<AppleDispenser>("dispenser", -Offstage, DispenserY);
        using var _ = Inside(dispenser);
        dispenser.barrel = Sprite("barrel", KitchenArt.Barrel, 0, 120).Animated();
        dispenser.barrel.State(AppleDispenser.Still)
            .State(AppleDispenser.PopOut, clip => clip.Squash((0, 1, 1), (0.13f, 1.08f, 0.88f), (0.27f, 1, 1)).Wobble(0, 0.27f, 3)).Loop();
        return dispenser;
    }

    private ChefsWish Wish()
    {
        var wish = Part<ChefsWish>("wish");
        using var _ = Inside(wish);
        (wish.arrowIn, wish.arrowOut) = (Arrow("into the dish", -200, 5, -20), Arrow("out of the dish", 445, 112, 48));
        using (Inside(wish.bubble = PopsIn(Sprite("bubble", KitchenArt.Bubble, 325, 315)).Hidden().Object))
        {
            wish.number = Text("number", "", -50, 6, Letters.Heading with { Size = 140 }, 180, 170);
            wish.apple = Sprite("apple", PieArt.Apple, 105, 10, 115).Object;
            wish.sum = Sum("sum", "", 16, 6, Letters.Heading with { Size = 90 }, 290, 190);
        }
        return wish;

        SceneObject Arrow(string name, float x, float y, float angle)
        {
            using var _ = Inside(Group(name, x, y).Hidden());
            Here.Angle = angle;
            Sprite("arrow", KitchenArt.Arrow).Animated().State("Point", clip => clip.Offset((0, -10, 0), (0.5f, 10, 0), (1, -10, 0))).Loop();
            return Here;
        }
    }

    private TApple Apple<TApple>(PieGame game) where TApple : TolvplePie_Tolvple, new()
    {
        var apple = Part<TApple>("Tolvple").Hidden();
        apple.gameManager = game;
        apple.skin = apple.Object.Add(new CircleCollider { Radius = PieArt.AppleSize / 2f });
        apple.body = apple.Object.Add(new Body { Enabled = false, GravityScale = 0.2f, FreezeRotation = true });
        (apple.body.Bounce, apple.body.Friction, apple.body.Damping) = (0.2f, 0.05f, 0.6f);
        using var _ = Inside(apple);
        apple.highlight = Sprite("highlight", PieArt.Highlight).Scaled(0.5f).Object;
        var puff = Sprite("puff", PieArt.Puff).Faded(0);
        apple.picture = Sprite("picture", PieArt.Apple).Animated();
        apple.picture.State(Still)
            .State(Waiting, clip => clip.Hover(1.2f, 16)).Loop()
            .State(Pulsing, clip => clip.Pulse(0, 0.7f, 1.2f)).Then(Still)
            .State(Landing, clip => clip.Squash((0, 1, 1), (0.08f, 1.14f, 0.84f), (0.2f, 0.96f, 1.06f), (0.3f, 1, 1))).Then(Still)
            .State(Vanishing, clip => clip.PopOut(0, 0.15f).On(puff).Scale((0, 0.6f), (VanishTime, 1.5f)).FadeOut(0, VanishTime));
        apple.badge = Badge(104);
        return apple;
    }

    private TolvplePie_Tolvple_Proto GlowingApple(PieGame game)
    {
        var apple = Apple<TolvplePie_Tolvple_Proto>(game);
        using var _ = Inside(apple);
        apple.pickUpGlow = Sprite("glow", Look.Ring(220, 16)).Tinted(Tint.Yellow.Upper).Faded(0).Hidden().Object;
        apple.pickUpGlow.Animated().State("Spread", clip => clip.Scale((0, 0.9f), (0.4f, 1.6f)).FadeOut(0, 0.4f));
        return apple;
    }

    /// <summary>On the apple's middle, where no neighbour covers it, and blue, to stand out from the red.</summary>
    private CountBadge Badge(int size)
    {
        var (badge, look) = (CountBadge(0, -size / 10, size), Look.Round(Tint.Indigo));
        badge.disc.Get<Sprite>().Picture = look.Up(size, size);
        badge.label.Style = look.Letters(badge.label.Style.Size);
        return badge;
    }

    private SceneObject Pie(bool isGood)
    {
        using var _ = Inside(Sprite(isGood ? "golden pie" : "burnt pie", PieArt.Pie(isGood), DishX, DishY).Hidden());
        Sprite("steam", PieArt.Steam(isGood), 110, 340).Animated().State("Rise", clip => clip.Hover(1.4f, 30)).Loop();
        if (isGood)
            Part<ParticleSystem>("sparkle", 0, 60).Sparkle().Scaled(2);
        return Here;
    }

    private Animator Oven()
    {
        using var _ = Inside(Group("oven", DishX, DishY + 20));
        var oven = Sprite("stove", KitchenArt.Oven(Mood.Happy), 0, OvenAway).Animated();
        var sounds = Here.Add(new TolvplePie_OvenAnimEvents { audioSource = Here.Add<AudioSource>().Follows(AudioSettingType.SOUND_EFFECT) });
        oven.State("Away")
            .State(Enter, clip => clip.Position((0, 0, OvenAway), (FallTime, 0, 0)).Eased(Ease.In)
                .Squash((FallTime, 1, 1), (0.3f, 1.06f, 0.9f), (0.45f, 0.98f, 1.03f), (0.6f, 1, 1))
                .At(0, sounds.Play_Fall).At(FallTime, sounds.Play_Land))
            .State(Processing, clip => clip.Pictures(1, KitchenArt.Oven(Mood.Cheering)).Position((0, 0, 0), (BakingTime, 0, 0))
                .Wobble(0, BakingTime, 5).At(0, sounds.Play_Shake))
            .State(Exit, clip => clip.Position((0, 0, 0), (0.25f, 0, 0), (0.6f, 0, OvenAway)).Eased(Ease.In)
                .At(0, sounds.Play_Ding)).Then("Away");
        return oven;
    }
}
