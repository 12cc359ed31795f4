using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Kindergarten.CountingSnake;

[Planet("300", GameBuild.Adaptive, typeof(GameManager_CountingSnake_AL), "P30_CountingSnake_300_AL", ForMenu = true)]
sealed class GlidingScene : SnakeScene<GameManager_CountingSnake_AL>
{
    private const int LawnY = -180;

    protected override void Build(GameManager_CountingSnake_AL game)
    {
        game.totalGameTime = 400;
        Garden(game, LawnY, Lawn.Height, () => OnTheLawn(game));
        game.blanket.LocalScale = Vector3.Zero;
        game.field.Pressed.Add(game.StartSnakeMove);
        game.field.Released.Add(game.EndSnakeMove);
        // Many a child taps a fruit. The snake only goes on while the finger stays.
        game.field.tapped = _ => RandomTScaleScript.ShowHandNow();
        TaskVoice!.repeat = game.OnClickQuestionAudio;
        game.idleHint = IdleHint(() => Steering(game));
        Instruction("Lead the snake to the number that comes next.", Feeding);
        Solved(game);
    }

    /// <summary>The head sways across the way to the nearest fruit, and less where it would bump. So who copies that bites none.</summary>
    private static Gesture? Steering(GameManager_CountingSnake_AL game)
    {
        SceneObject[] fruits = [.. game.FruitsLeft.Select(fruit => fruit.Object).OrderBy(fruit => fruit.X)];
        var (head, place) = (game.figure.Head, game.figure[0]);
        if (fruits.MinBy(fruit => Vector3.Distance(fruit.LocalPosition, head.LocalPosition)) is not { } nearest)
            return null;
        var way = Vector3.Normalize(nearest.LocalPosition - head.LocalPosition);
        var aside = new Vector2(way.Y, -way.X) * 130;
        if (Bumps(place + aside) || Bumps(place - aside))
            aside *= 0.45f;
        return Gesture.Sway(head, aside.X, aside.Y).Then(Gesture.Choose(fruits));

        bool Bumps(Vector2 there) => Lawn.Free(there, game.CurrentLevel, Lawn.Bump) != there;
    }

    private void OnTheLawn(GameManager_CountingSnake_AL game)
    {
        using var _ = Inside(game.view = Group("view"));
        var snake = game.snake = Here.Add(new CountingSnake_Snake { manager = game, camera_Animator = Here.Animated() });
        snake.camera_Animator.State("Still").State(SnakeFigure.Dizzy, clip => clip.ShakeNo(0, 0.25f, 10)).Then("Still");
        using (Inside(game.world = Part<Widget>("world").Faded(0).Object))
        {
            game.list_Obstacles = [.. Enumerable.Range(2, 4).Select(Obstacles)];
            game.list_Arrows = [.. Enumerable.Range(0, CountingOn.ToEat).Select(_ => Arrow(game))];
            game.list_Fruits = [.. Enumerable.Range(0, CountingOn.ToEat).Select(look => Fruit(look, 0, 0, depth: 1).Hidden())];
        }
        snake.figure = game.figure = Snake(CountingOn.ToEat, isHeadNumbered: true, headDepth: 2);
        snake.snake_Fruit = Sprite("morsel", null, 0, 0, 110, 110).Deep(3).Hidden();
        snake.Wind(0);
        foreach (var arrow in game.list_Arrows)
            arrow.pivot = game.figure.Head;
    }

    private SceneObject Obstacles(int level)
    {
        using var _ = Inside(Group($"Obstacles {level}").Hidden());
        foreach (var (thing, place, radius) in Lawn.Obstacles(level))
            Sprite("obstacle", GardenArt.Obstacle(thing), place.X, place.Y).Scaled(radius / 100);
        return Here;
    }

    private CountingSnake_Fruit Fruit(int look, float x, float y, int depth = 0)
    {
        var fruit = Part<CountingSnake_Fruit>("fruit", x, y);
        using var _ = Inside(fruit);
        Sprite("shade", Look.Glow(250), 8, -16).Tinted(0x66205030);
        using var __ = Inside(Group("ripe"));
        Here.Animated().State("Sway", clip => clip.Turn((0, -3), (1 + look * 0.13f, 3), (2 + look * 0.26f, -3))).Loop();
        fruit.picture = Image("picture", SnakeArt.Fruits[look], -8, 14, 205).Deep(depth);
        fruit.label = Number(30, -44, 124, depth);
        return fruit;
    }

    private CountingSnake_ArrowIndicator Arrow(GameManager_CountingSnake_AL game)
    {
        var arrow = Part<Widget>("arrow").Hidden().Object.Add(new CountingSnake_ArrowIndicator { manager = game });
        using var _ = Inside(arrow);
        using var __ = Inside(arrow.pointer = Sprite("pointer", SnakeArt.Pointer));
        using var ___ = Inside(arrow.badge = Group("badge"));
        arrow.icon = Sprite("icon", null, 0, 46, 66, 66);
        arrow.label = Text("number", "", 0, -14, Letters.Heading with { Size = 72 }, 100, 86);
        return arrow;
    }

    /// <summary>The snake has 2; of 5, 3 and 4 the hand leads it to the 3.</summary>
    private Gesture Feeding()
    {
        Sprite("lawn", Look.Rounded(800, 620, 40)).Tinted(0xBDEB94);
        var fruits = new (int Number, int X, int Y)[] { (5, -90, 200), (3, -270, -20), (4, 250, -190) }.Select((each, look) =>
        {
            var fruit = Fruit(look, each.X, each.Y).Scaled(0.85f);
            fruit.Show(each.Number);
            return fruit.Object;
        }).ToArray();
        var snake = Snake(2, isHeadNumbered: true).At(30, -10).Scaled(0.76f);
        (snake[1], snake[2]) = (new(158, 36), new(264, 60));
        snake.Face(-snake[1]);
        (snake.labels[0].Text, snake.labels[1].Text) = ("2", "3");
        return Gesture.Drag(snake.Object, fruits[1]).Hides(fruits[1])
            .Shows(snake.labels[1].Object.Hidden(), Tick(-130, -120, 90).Hidden().Object);
    }
}
