using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.SplitAndAdd;

/// <summary>What stands in the scene of every build.</summary>
abstract class RobotScene<T> : GameScene<T> where T : GameManager_Tolvik
{
    protected static Cast.Creature Engineer => Animals.Cat.Wearing(Hat.Builder);

    /// <summary>The whole robot takes the tap, at its own size. Who pulls its head off splits it, too.</summary>
    protected void Tappable(SceneObject robot, Action tapped)
    {
        robot.Add(new BoxCollider { Size = new(320, 410) });
        AddButton(robot).Calls(tapped).Object.Add<ChosenByDrag>();
    }

    protected Robot NewRobot(string name, float x, float y)
    {
        var robot = Part<Robot>(name, x, y);
        using (Inside(robot))
        {
            using (Inside(Sprite("body", RobotArt.Body, 0, -80)))
                robot.bodyNumber = Sum("number", "", 0, 16, Letters.Heading with { Size = 100, Color = RobotArt.Tens.Ink }, 168, 112);
            using (Inside(robot.head = Sprite("head", RobotArt.Head(Mood.Happy), 0, Robot.HeadPlace)))
                robot.headNumber = Sum("number", "", 0, -18, Letters.Heading with { Size = 100, Color = RobotArt.Ones.Ink }, 144, 108);
            robot.Object.Animated().State("Rest")
                .State("Shake", clip => clip.Wobble(0, 1, 8)).Then("Rest")
                .State("Joy", clip => clip.Joy()).Then("Rest");
        }
        return robot;
    }
}
