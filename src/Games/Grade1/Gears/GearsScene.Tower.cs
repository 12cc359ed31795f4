using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.Gears;

// The machine, its lift, and the tower with a chest on each floor.
sealed partial class GearsScene
{
    private const int BoardY = 444, TrayY = -795, BottomFloor = -600, JettyY = -455;
    private const int LiftX = -115, TowerX = 265, ChestX = 385, RobotDepth = 2;

    private static int FloorOf(Relation relation) => BottomFloor + (Relation.Less - relation) * TowerArt.Storey;

    private void Treasury(GameManager_P7_New game)
    {
        const int towerY = BottomFloor - TowerArt.Slab + TowerArt.Height / 2;
        game.totalGameTime = game is GameManager_P7_New_AL ? 420 : 240;
        (game.durationForCharacterMovingToPlatformOne, game.durationForCharacterMovingToPlatformTwo) = (0.5f, 0.5f);
        Sprite("shaft", TowerArt.Shaft, LiftX, towerY + 10);
        Sprite("tower", TowerArt.Tower(Hunt.Stone), TowerX, towerY);
        Sprite("jetty", TowerArt.Jetty, LiftX - 365, JettyY - 93);
        Drive(game);
        game.piles = Piles();
        game.chests = [.. Relations.All.Select(Chest)];
        game.movingPlatform = Platform();
        game.mainCharacter = Robot();
        game.rack = GearRack(game, game.TrySubmit, BoardY, TrayY);
        Dress(game.rack.left, SolvedComparison.Tints[0]);
        Dress(game.rack.right, SolvedComparison.Tints[1]);
        game.leftQuestion = Group("left side").Add(new P7_Question { questionLabel = game.rack.left });
        game.rightQuestion = Group("right side").Add(new P7_Question { questionLabel = game.rack.right });
        var spark = game is GameManager_P7_New_AL ? Part<ParticleSystem>("spark", 0, BoardY).StarBurst().Scaled(0.5f).Deep(5).Hidden() : null;
        foreach (var gear in game.rack.gears)
            gear.Object.Add(spark is null ? new P7_Gear() : new P7_Gear_AL { sparkparticle = spark.Object }).gear = gear;
        if (Attribute.Id == TimedPlanet)
            using (Inside(game.dial = Part<Widget>("dial").Faded(0).Object))
                game.timer = Timer(-430, 35);
        game.cover = PlaceAsCover(closed: false);
    }

    /// <summary>A side has the colour of its pile.</summary>
    private static void Dress(Label side, Tint tint)
    {
        side.Object.Parent!.Get<Sprite>().Tinted(tint.Lower).Picture = Look.Rounded(370, 260, 48);
        side.Style = Look.Tile(tint).Letters(160);
    }

    /// <summary>Cogs that lead from the machine to the lift, and the signal among them.</summary>
    private void Drive(GameManager_P7_New game)
    {
        const float seconds = 2, lampX = -470, lampY = 215;
        var cogs = new[] { Cog(-190, 275, 150, Tint.Indigo), Cog(-335, 215, 190, Tint.Yellow), Cog(-255, 95, 130, Tint.Indigo) };
        game.drive = Group("drive").Animated().State("Rest").State("Turn", clip => clip
            .On(cogs[0]).Spin(0, seconds, -2).On(cogs[1]).Spin(0, seconds, 2).On(cogs[2]).Spin(0, seconds, -3));
        Sprite("lamp", TowerArt.Lamp(0xC5CBE6), lampX, lampY);
        using var _ = Inside(game.signal = Part<Widget>("signal", lampX, lampY).Faded(0).Object);
        Sprite("light", Look.Glow(300), 0, -30).Tinted(0xFFF2A0);
        Sprite("lit lamp", TowerArt.Lamp(0xFFE04A));

        Sprite Cog(float x, float y, int size, Tint tint) => Sprite("cog", GearArt.Cog(size, tint), x, y);
    }

    /// <summary>They stand on the jetty, which the robot has left by then.</summary>
    private ComparedPiles Piles()
    {
        const int apart = 148;
        var piles = Part<ComparedPiles>("piles", LiftX - 270, JettyY + 2).Hidden();
        using var _ = Inside(piles);
        (piles.piles, piles.plates) = Pairs((tint, i) =>
        {
            var pile = Sprite("pile", Look.Rectangle(ComparedPiles.Width, ComparedPiles.Height), (i - 0.5f) * apart);
            pile.Kind = SpriteKind.Filled;
            return (pile, Sprite("plate", Look.Tile(tint).Up(ComparedPiles.Width + 12, ComparedPiles.PlateHeight), (i - 0.5f) * apart).Object);
        });
        piles.values = [.. piles.plates.Select(Value)];
        piles.zeroLine = Sprite("zero", Look.Rounded(apart * 2, 8, 4)).Object;
        return piles;

        Label Value(SceneObject plate, int i)
        {
            using var _ = Inside(plate);
            var letters = Look.Tile(SolvedComparison.Tints[i]).Letters(70);
            return Sum("value", "", 0, 5, letters, ComparedPiles.Width - 8, ComparedPiles.PlateHeight - 14);
        }
    }

    private P7_Chest Chest(Relation relation)
    {
        const int width = 232, bodyY = 48;
        var chest = Part<P7_Chest>("chest", ChestX, FloorOf(relation) + 15);
        using var _ = Inside(chest);
        using (Inside(chest.diamondParticle = Group("shine", 5, 110).Hidden()))
        {
            Sprite("rays", Look.Rays(420)).Tinted(0xFFF2A0).Animated().State("Turn", clip => clip.Spin(0, 8)).Loop();
            Part<ParticleSystem>("stars").StarBurst().Scaled(0.6f).Deep(RobotDepth + 1);
        }
        chest.diamondObject = Image("diamond", "gem", 0, 0, 190).Hidden().Object;
        chest.bombObject = Image("bomb", "bomb", 0, 0, 140).Hidden().Object;
        Sprite("body", GearArt.ChestBody, 0, bodyY, width);
        chest.chestHeadSprite = Sprite("lid", GearArt.ChestLid, 0, bodyY + 98, width + 10).Object;
        Sprite("plate", Look.Round(GearArt.TintOf(relation)).Up(124, 124), 0, bodyY + 2);
        Text("sign", relation.Sign(), 0, bodyY + 9, Look.Tile(GearArt.TintOf(relation)).Letters(110), 116, 130);
        chest.bombParticle = Part<ParticleSystem>("smoke", 0, 165).Smoke().Scaled(1.3f).Deep(RobotDepth + 1).Hidden().Object;
        return chest;
    }

    private P7_MovingPlatform Platform()
    {
        var platform = Part<P7_MovingPlatform>("platform", LiftX, JettyY);
        platform.startingPoint = platform.Object.LocalPosition;
        platform.routes = [.. Relations.All.Select(Route)];
        using (Inside(platform))
            Sprite("deck", TowerArt.Platform, 0, -40);
        return platform;

        // It goes a little too far, and settles.
        static (Vector3, float)[] Route(Relation floor) =>
        [
            (new(LiftX, FloorOf(floor) + 14 * Math.Sign(FloorOf(floor) - JettyY), 0), floor == Relation.More ? 0.6f : 0.35f),
            (new(LiftX, FloorOf(floor), 0), 0.15f),
        ];
    }

    private P7_Robot Robot()
    {
        const int axle = RobotArt.WheelSize / 2, besideChest = ChestX - 232;
        var robot = Part<P7_Robot>("robot");
        robot.startingPoint = new(-720, JettyY, 0);
        robot.MoveToStartingPoint();
        (robot.waitingPoint, robot.boardingPoint) = (new(-375, JettyY, 0), new(LiftX, JettyY, 0));
        robot.chestPoints = [.. Relations.All.Select(floor => new Vector3(besideChest, FloorOf(floor), 0))];
        using var _ = Inside(robot);
        using (Inside(Group("touch", 0, 145)))
            Blocker("tap", 240, 290).Object.Add<Button>().Calls(robot.PlayTapped);
        using var __ = Inside(Group("figure"));
        var wish = Sprite("wish", Look.Bubble(190, 180), 175, 300).Deep(RobotDepth).Hidden();
        using (Inside(wish))
            Image("diamond", "gem", 0, 16, 100).Deep(RobotDepth);
        robot.wheelOne = Sprite("wheel one", RobotArt.Wheel, 0, axle).Deep(RobotDepth).Object;
        robot.wheelTwo = Sprite("wheel two", RobotArt.Wheel, 0, axle).Deep(RobotDepth).Turned(45).Hidden().Object;
        var body = Sprite("body", RobotArt.Body(Hunt.Robot, Mood.Happy), 0, axle - 8).Deep(RobotDepth);
        body.Pivot = new(0.5f, 0);
        robot.characterAnimation = Here.Animated()
            .State(P7_Robot.Rolling, clip => clip.On(body).Turn((0, -4), (0.25f, -7), (0.5f, -4))).Loop()
            .State(P7_Robot.Idle, clip => clip.On(wish).Shown((0, true)).On(body).Turn((0, 0), (0.8f, 3), (2.4f, -3), (3.2f, 0))).Loop()
            .State(P7_Robot.Win, clip => Feels(clip.Joy(0, 0.9f, 40), Mood.Cheering)).Loop()
            .State(P7_Robot.Lose, clip => Feels(clip.Wobble(), Mood.Surprised))
            .State(P7_Robot.Tapped, clip => Feels(clip.Jump(), Mood.Cheering)).Then(P7_Robot.Idle);
        return robot;

        AnimationClip Feels(AnimationClip clip, Mood mood) => clip.On(body).Pictures(1, RobotArt.Body(Hunt.Robot, mood));
    }
}
