using Tolvik.Engine;

namespace Tolvik.Games.Grade2.Orbs;

// What the orbs bring to life: it stands beside the keeper, behind the board.
sealed partial class OrbScene
{
    private const float Awakes = 0.15f, Long = 3;

    private void Wish(OrbGame game)
    {
        using var _ = Inside(Group("wish", WishX, Ledge + OrbArt.WishHeight / 2 - 12));
        var (sparks, smoke) = (Part<ParticleSystem>("sparks", 0, 90).StarBurst().Hidden().Object, Part<ParticleSystem>("smoke", 0, 90).Smoke().Hidden().Object);
        game.feedbackballanim = Here.Animated().State("New State");
        var (wins, fails) = Site.Picture switch
        {
            "cauldron" => Thing(OrbArt.Cauldron, clip => clip.Wobble(Awakes, 1.2f, 5).Jump(36, 1.5f)),
            "lighthouse" => Thing(OrbArt.Lighthouse, clip => clip.Pulse(Awakes, 0.6f, 1.08f).Pulse(1.1f, 0.6f, 1.08f)),
            "balloon" => Thing(OrbArt.Balloon, clip => clip.Offset((Awakes, 0, 0), (1.3f, 0, 70), (2.2f, 0, 50), (Long, 0, 70)).Turn((0.6f, 0), (1.3f, 4), (2.2f, -4), (Long, 0))),
            _ => Hat(),
        };
        foreach (var count in (int[])[3, 5, 6])
            game.feedbackballanim
                .State($"{count}ballwin", Long, clip => { wins(clip); clip.On(sparks).Shown((0, false), (Awakes, true)); }).Then("Alive")
                .State($"{count}ballfail", clip => { fails(clip); clip.On(smoke).Shown((0, false), (Awakes, true), (Long, false)); }).Then("New State");
        game.feedbackballanim.State("Alive", clip => { wins(clip); }).Loop();
        game.mouth = Group("mouth", 0, 60);
    }

    /// <summary>A thing in two pictures: dull, and alive.</summary>
    private (Action<AnimationClip> Wins, Action<AnimationClip> Fails) Thing(Func<bool, Picture> picture, Action<AnimationClip> joy)
    {
        var body = Sprite("body", picture(false));
        return (
            clip => joy(clip.On(body).Pictures(1, picture(true))),
            clip => clip.On(body).ShakeNo(0, 0.6f, 14).Droop(0.6f));
    }

    /// <summary>A rabbit comes out of it.</summary>
    private (Action<AnimationClip> Wins, Action<AnimationClip> Fails) Hat()
    {
        const float hidden = -190;
        Sprite("hat", OrbArt.MagicHat);
        var rabbit = Sprite("rabbit", Animals.Rabbit.Feeling(Mood.Cheering, 270), 0, 120).Hidden();
        Sprite("front", OrbArt.HatFront);
        return (
            clip => clip.On(rabbit).Shown((0, true)).Offset((0, 0, hidden), (0.5f, 0, 20), (0.7f, 0, 0), (Long, 0, 0)),
            clip => clip.ShakeNo(0, 0.6f, 14));
    }
}
