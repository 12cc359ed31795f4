using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.RefuelTheRobot;

/// <summary>What all builds have: the robot in its workshop, and a hatch in its chest with the rectangle behind it.</summary>
abstract class RefuelScene<TGame> : GameScene<TGame> where TGame : RefuelGame
{
    protected const int QuestionY = 566, TaskHeight = 116;

    private const int RobotHeight = 1300, Feet = -880, ChestY = -558, HatchX = 63;

    protected static TextStyle Digits => Letters.Heading with { Size = 96 };

    protected override void Build(TGame game)
    {
        Backdrop(Backdrops.Factory(seed: 3));
        game.robot = Part<RobotView>("view");
        using (Inside(game.robot))
        {
            using (Inside(Group("shaking")))
            {
                game.robot.vibratingGamePanel = Here.Animated();
                game.robot.vibratingGamePanel.State(RobotView.Still).Loop();
                game.robot.vibratingGamePanel.State(RobotView.Shaking, clip => clip.ShakeNo(0, 0.3f, 26)).Loop();
                using (Inside(game.robot.gameParentPanel = Group("robot")))
                {
                    // The view is near until the first question, behind the cover.
                    Here.LocalScale = new(RobotView.Near);
                    game.robot.robotAnimator = Robot();
                    Hatches(game);
                }
            }
            game.robot.brokeDownParticle = Part<ParticleSystem>("smoke", 0, -200).Smoke().Hidden().Object;
            game.robot.brokeDownParticle.LocalScale = new(3);
        }
        game.task = Task("Refuel the robot!", TaskHeight);
        game.blackCoverSpriteObject = PlaceAsCover();
        Teach(game);
    }

    protected abstract void Hatches(TGame game);

    protected abstract void Teach(TGame game);

    /// <param name="side">-1 for the left one, 1 for the right one, 0 for the only one.</param>
    protected Hatch Hatch(string name, int side, Action<Hatch> fill)
    {
        var hatch = Part<Hatch>(name, side * HatchX, ChestY);
        hatch.Object.LocalScale = new(1 / RobotView.Near);
        using var _ = Inside(hatch);
        // Wider than the stage, for when everything shakes.
        Sprite("wall", Look.Rectangle(1200, 1960)).Tinted(0x7E93D0);
        Sprite("compartment", RefuelArt.Compartment);
        using (Inside(hatch.inside = Group("inside")))
            fill(hatch);
        using (Inside(hatch.cover = Sprite("cover", RefuelArt.Shutter).Object))
            Sprite("waiting robot", Cast.Robot(Mood.Sad, 620), 0, -460);
        return hatch;
    }

    protected Label QuestionCard()
    {
        using (Inside(Card("question", 0, QuestionY, 520, 130, Tint.Cream)))
            return Text("factors", "", 0, 4, Digits, 480, 110);
    }

    /// <summary>Its parts stand outside: 130 units above, 150 to the left.</summary>
    protected AreaBoard Area(string name, float x, float y, int width, int height, Tint across, Tint down)
    {
        const int plateWidth = 150, plateHeight = 110;
        var area = Part<AreaBoard>(name, x, y);
        (area.width, area.height) = (width, height);
        using var _ = Inside(area);
        area.cells = [.. Enumerable.Range(1, AreaGrid.Cells).Select(cell => Sprite($"cell {cell}", Look.Card(300, 200)))];
        area.across = [Plate(0, height / 2f + 66, across), Plate(0, height / 2f + 66, across)];
        area.down = [Plate(-width / 2f - 86, 0, down), Plate(-width / 2f - 86, 0, down)];
        return area;

        Sprite Plate(float x, float y, Tint tint)
        {
            var look = Look.Tile(tint);
            var plate = Sprite("part", look.Up(plateWidth, plateHeight), x, y);
            using (Inside(plate))
                Text("number", "", 0, 6, look.Letters(76), plateWidth - 20, plateHeight - 20);
            return plate;
        }
    }

    protected SolvedArea Solved(AreaGrid grid)
    {
        var solved = Part<SolvedArea>("solved", 60, -50);
        using var _ = Inside(solved);
        solved.area = Area("area", 0, 0, 640, 420, RefuelArt.TintOfB, RefuelArt.TintOfA);
        solved.products = [.. solved.area.cells.Select(cell =>
        {
            using (Inside(cell))
                return Text("product", "", 0, 4, Letters.Heading with { Size = 84 }, 190, 110);
        })];
        if (grid != default)
            solved.Show(grid);
        return solved;
    }

    private Animator Robot()
    {
        var robot = Sprite("robot", Cast.Robot(Mood.Sad, RobotHeight), 0, Feet);
        robot.Pivot = new(0.5f, Cast.Soles);
        var animator = robot.Animated();
        animator.State(RobotView.Broken, clip => clip.Pictures(1, Cast.Robot(Mood.Sad, RobotHeight))).Loop();
        animator.State(RobotView.Alive, clip => clip.Pictures(1, Cast.Robot(Mood.Cheering, RobotHeight))).Loop();
        return animator;
    }
}
