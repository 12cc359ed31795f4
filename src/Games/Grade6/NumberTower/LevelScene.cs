using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade6.NumberTower;

[Planet(Planet, GameBuild.Adaptive, typeof(GameManager_Zodavevide))]
sealed class LevelScene : TeleportScene<GameManager_Zodavevide>
{
    public const string Planet = "339";

    private const int HeroHeight = 470, PlateY = 330, FlyingY = 70, ThingSize = 230, ThingX = 340;

    private static readonly TextStyle Number = Letters.Heading with { Size = 160 };

    protected override void Build(GameManager_Zodavevide game)
    {
        game.totalGameTime = 360;
        Backdrop(World.All[0].SkyPicture);
        var building = game.building = Part<BuildingCharacterType_Zodavevide>("building");
        game.teleportCam = Part<Camera_Zodavevide>("levels");
        using (Inside(game.teleportCam))
            Levels(game, building);
        building.character = Traveller("traveller", LevelArt.Traveller, HeroHeight, 0, LevelArt.FloorY);
        game.speechBubble = PopsIn(Sprite("speech", Look.Bubble(330, 180, tail: 0.88f), -315, 60)).Hidden().Object;
        using (Inside(game.speechBubble))
            Text("text", "Here?", 0, 12, Letters.Heading with { Size = 80 }, 280, 110);
        game.task = Task("", height: 150);
        game.ways = [Way("up", 90, 124), Way("down", -90, -638)];
        game.swipes = SwipeArea("swipes", 0, -40, 1080, 1280);
        game.swipes.arrows = [(game.ways[0], Vector2.UnitY), (game.ways[1], -Vector2.UnitY)];
        OnlyWhileAsked(game, game.swipes);
        game.submitButton = Go(game.SubmitInTurn, () => game.HasMoved, isOpen: () => game.IsUnanswered);
        Teach(game);
    }

    /// <summary>Shows above or below the traveller that he can go there. White with a dark rim, it is seen before every sky.</summary>
    private SceneObject Way(string name, int turn, int y)
    {
        var way = Group($"way {name}", 0, y).Hidden();
        using (Inside(way))
            Sprite("arrow", Look.Arrow(124, 112, Tint.White)).Turned(turn).Animated().State("Hover", clip => clip.Hover(1.6f, 16)).Loop();
        return way;
    }

    private void Levels(GameManager_Zodavevide game, BuildingCharacterType_Zodavevide building)
    {
        const int height = Ride.Levels * Camera_Zodavevide.MoveDistance;
        var width = (int)StageSize.X;
        using (Inside(Group("world")))
        {
            building.sky = Sprite("sky", World.All[0].SkyPicture, 0, height / 2, width, height);
            building.deep = Sprite("deep", World.All[0].DeepPicture, 0, -height / 2, width, height);
        }
        // The tower goes on above and below the levels that can be reached.
        for (var level = -1; level <= Ride.Levels; level++)
            Sprite($"storey {level}", LevelArt.Storey(width), 0, MiddleOf(level));
        building.platforms = [.. EachAt(LevelArt.FloorY - LevelArt.PlatformHeight / 2f + 34, (level, y) =>
            Sprite($"platform {level}", LevelArt.Platform(Tint.Orange), 0, y))];
        building.standing = [.. EachAt(LevelArt.FloorY + ThingSize / 2 + 10, (level, y) =>
            Sprite($"standing thing {level}", null, -ThingX, y, ThingSize, ThingSize))];
        building.flying = [.. EachAt(FlyingY, (level, y) => Sprite($"flying thing {level}", null, ThingX, y, ThingSize, ThingSize))];
        game.scaleLabels = [.. EachAt(PlateY, (level, y) =>
        {
            var plate = Card($"plate {level}", 0, y, 420, 230, Tint.Cream);
            using var _ = Inside(plate);
            var label = Sum("number", "", 0, 6, Number, 370, 200);
            ShownWithText(plate, label);
            return label;
        })];
        using (Inside(game.indicator = Group("start")))
        using (Inside(Sprite("flag", Look.Tile(Tint.Purple).Up(220, 100), -350, PlateY + 60)))
            Text("text", "Start##tower", 0, 6, Look.Tile(Tint.Purple).Letters(56), 190, 76);
        game.indicator.Hide();
    }

    private void Teach(GameManager_Zodavevide game)
    {
        var hero = game.building.character.character.figure.Object;
        game.idleHint = IdleHint(() => Gesture.Flick(hero, 0, 320).Then(Gesture.Flick(hero, 0, -320)).Or(game.submitButton));
        Instruction("Swipe up or down to the right level. Then tap GO!", Swiping);
        using (AnswerPictures())
            game.correctAnswerObject = Solved();
    }

    private SolvedRide Solved()
    {
        const int plateWidth = 290, height = SolvedRide.LevelHeight - 8;
        var solved = Part<SolvedRide>("solved", 0, 10);
        using var _ = Inside(solved);
        solved.labels = [.. Each(level =>
        {
            using var __ = Inside(Card($"plate {level}", 0, SolvedRide.PlaceOf(level), plateWidth, height, Tint.Cream));
            return Sum("number", "", 0, 4, Letters.Heading with { Size = 70 }, plateWidth - 30, height - 14);
        })];
        using (Inside(solved.start = Group("start")))
        using (Inside(Sprite("flag", Look.Tile(Tint.Purple).Up(190, 88), -270, 0)))
            Text("text", "Start##tower", 0, 6, Look.Tile(Tint.Purple).Letters(50), 160, 70);
        using (Inside(solved.character = Group("character")))
        {
            Sprite("traveller", LevelArt.Traveller.Feeling(Mood.Happy, 210), 290, 10);
            Tick(180, 0, 80);
        }
        solved.sum = Sum("sum", "", 0, -286, Letters.Heading with { Size = 84 }, 800, 100);
        return solved;
    }

    /// <summary>The instruction's example: it gets 10 degrees colder, so he goes two levels down, from 5 to −5.</summary>
    private Gesture Swiping()
    {
        const int x = -150, apart = 115, top = 105;
        var ride = new Ride(Building.Warmth, 5, 5, 0, 2);
        Text("task", ride.Text, 0, 255, Letters.Heading with { Size = 56 }, 740, 76);
        foreach (var (i, number) in new[] { 5, 0, -5 }.Index())
            using (Inside(Card("plate", x, top - i * apart, 240, 106, Tint.Cream)))
                Sum("number", $"{number}", 0, 4, Letters.Heading with { Size = 78 }, 200, 96);
        var traveller = Sprite("traveller", LevelArt.Traveller.Feeling(Mood.Happy, 180), 140, top).Object;
        return ThenGo(Gesture.Flick(traveller, 0, -apart).Then(Gesture.Flick(traveller, 0, -apart)), x, -248);
    }

    private static float MiddleOf(int level) => Camera_Zodavevide.PlaceOf(level);

    /// <param name="y">Seen from the middle of each level.</param>
    private static IEnumerable<T> EachAt<T>(float y, Func<int, float, T> place) => Each(level => place(level, MiddleOf(level) + y));

    private static IEnumerable<T> Each<T>(Func<int, T> place) => Enumerable.Range(0, Ride.Levels).Select(place);
}
