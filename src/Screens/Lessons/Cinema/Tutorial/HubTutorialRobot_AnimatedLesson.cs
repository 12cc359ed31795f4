/*
 * Puts a waving robot beside the cinema's door in the hub. CinemaWing builds him inside a
 * HubTutorialRobot_AnimatedLesson, whose Start leaves that object active only while the tutorial
 * is not complete.
 */
using Tolvik.Engine;
using Tolvik.Screens.Hub;

namespace Tolvik.Screens.Lessons;

/// <summary>Waves beside the cinema's door until the child has been shown around inside.</summary>
public sealed class HubTutorialRobot_AnimatedLesson : Behaviour
{
    protected override void Start() => Object.Active = !AnimatedLessonTutorial.IsTutorialComplete;
}

[HubWing(order: 60)]
sealed class CinemaWing : HubWing
{
    private const int Height = 360;

    protected override void Build()
    {
        using var _ = InRoom(HubRoom.Cinema);
        // What is placed from here on belongs to the usher, and is hidden with it.
        using var __ = Inside(Part<HubTutorialRobot_AnimatedLesson>("usher", 330, GroundY + 110));
        Sprite("robot", Cast.Robot(Mood.Cheering, Height)).Animated()
            .State("Wave", 2, clip => clip.Pictures(2, Cast.Robot(Mood.Cheering, Height), Cast.Robot(Mood.Happy, Height)).Jump(30)).Loop();
    }
}
