using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.DecimalPath;

[Planet("247", GameBuild.Adaptive, typeof(GameManager_P247_AL))]
[Planet("247", GameBuild.Plain, typeof(GameManager_P247))]
[Planet("255", GameBuild.Adaptive, typeof(GameManager_P247_AL))]
[Planet("255", GameBuild.Plain, typeof(GameManager_P247))]
[Planet("258", GameBuild.Adaptive, typeof(GameManager_P247_AL))]
[Planet("258", GameBuild.Plain, typeof(GameManager_P247))]
sealed partial class PathScene : GameScene<PathGame>
{
    private const float SignY = 522, StartY = -850, BridgeY = 440;

    private static readonly TextStyle Large = Letters.Heading with { Size = 110 }, OnStone = Letters.Heading with { Size = 82 };

    private Crossing Crossing => Crossing.Of(Attribute.Id);

    protected override void Build(PathGame game)
    {
        game.totalGameTime = 420;
        Backdrop(Crossing.Place);
        game.task = Task("Find the way to the number", height: 150);
        game.finish = Sign("finish", 0, SignY, Tint.Yellow);
        game.treasure = TreasureChest(PathArt.Treasure.X, PathArt.Treasure.Y, 0.7f);
        game.treasure.Object.Hide();
        game.bridge = Sprite("bridge", PathArt.Bridge, 0, BridgeY).Hidden();
        game.bridge.Pivot = new(0.5f, 1);
        using (Inside(game.field = Group("field")))
        {
            Stones(game);
            game.adventurer = Hero(Crossing.Explorer, 0, 0, PathArt.ExplorerHeight);
        }
        game.start = Sign("start", 0, StartY, Tint.Blue);
        game.splash = Part<ParticleSystem>("splash", 0, -300).Bubbles().Hidden();
        Teach(game);
    }

    private Label Sign(string name, float x, float y, Tint tint, float scale = 1)
    {
        using (Inside(Card(name, x, y, 440, 156, tint).Scaled(scale)))
            return Sum("number", "", 0, 4, Large, 400, 130);
    }

    /// <summary>The lower rows lie in front, and what joins the stones behind all.</summary>
    private void Stones(PathGame game)
    {
        using var _ = Inside(game.grid_Parent = Group("board"));
        var planks = Group("planks");
        game.stones = [.. Enumerable.Range(0, PathBoard.MostStones).Reverse().Select(number => Stone(game, planks, number)).Reverse()];
    }

    private Node_P247 Stone(PathGame game, SceneObject planks, int number)
    {
        var place = Part<Widget>($"stone {number}");
        (place.Width, place.Height) = (PathArt.StoneWidth, PathArt.StoneHeight);
        Touchable(place);
        var node = place.Object.Add(new Node_P247 { gameManager = game });
        using (Inside(planks))
            (node.leftPlank, node.rightPlank) = (Plank(-1), Plank(1));
        using var _ = Inside(place);
        node.top = Sprite("top", PathArt.Stone(Crossing));
        using var __ = Inside(node.top);
        node.marker = Sprite("marker", PathArt.Marker).Hidden().Object;
        if (number == PathBoard.MostStones - 1)
            game.end = Text("end", "End", 0, 12, OnStone, 180, 100);
        else
            node.operation = Sum("operation", "", 0, 12, OnStone, 196, 100);
        return node;
    }

    private SceneObject Plank(int side)
    {
        var plank = Sprite("plank", PathArt.Plank).Turned(float.RadiansToDegrees(MathF.Atan2(PathArt.PitchY, side * PathArt.PitchX / 2)));
        plank.Pivot = new(0, 0.5f);
        return plank.Hidden().Object;
    }
}
