using Tolvik.Engine;

namespace Tolvik.Screens.DevTools.Gallery;

/// <summary>An animator plays named states. Each is a short clip; most clips are one ready motion.</summary>
[Template("Gallery/Motions")]
sealed class MotionsPage : GalleryPage
{
    protected override void Build()
    {
        Page(Backdrops.Factory(), "Motions", "Tell the robot what to do!");
        Sprite("light", Look.Glow(900), 0, 330).Faded(0.35f);
        var robot = Sprite("robot", Cast.Robot(Mood.Happy, 620), 0, 320);
        var animator = robot.Object.Animated();

        // The first state plays whenever the robot is shown, and each of the others leads back to it.
        animator.State("Idle", clip => clip.Breathe()).Loop();
        (string Name, Action<AnimationClip> Moves)[] motions =
        [
            ("Joy", clip => clip.Joy()), ("Jump", clip => clip.Jump(140)), ("Spin", clip => clip.Spin()), ("Wobble", clip => clip.Wobble()),
            ("No", clip => clip.ShakeNo()), ("Droop", clip => clip.Droop()), ("Pulse", clip => clip.Pulse()), ("Blink", clip => clip.Blink()),
            ("Pop in", clip => clip.PopIn()), ("Pop out", clip => clip.PopOut()), ("Slide in", clip => clip.SlideIn(-1000)), ("Fly away", clip => clip.FlyAway()),
        ];
        for (var i = 0; i < motions.Length; i++)
        {
            var (name, moves) = motions[i];
            animator.State(name, moves).Then("Idle");
            Button(name, (i % 4 - 1.5f) * 255, -120 - i / 4 * 180, Look.Tile(i / 4), name, 240, 160).Calls(() => animator.Play(name));
        }

        // A clip of your own says what moves when, and may call something on the way.
        var voice = Sound("voice");
        animator.State("Dance", clip => clip
            .Turn((0, 0), (0.2f, 18), (0.6f, -18), (1, 18), (1.4f, -18), (1.6f, 0))
            .Offset((0, 0, 0), (0.2f, -90, 40), (0.6f, 90, 0), (1, -90, 40), (1.4f, 90, 0), (1.6f, 0, 0))
            .At(0.1f, () => voice.PlayOneShot(Resources.Sound("robot")))
            .At(0.9f, () => voice.PlayOneShot(Resources.Sound("robot")))).Then("Idle");
        Button("Dance", 0, -665, Look.Pink, "DANCE!", 460).Calls(() => animator.Play("Dance"));
    }
}
