using Tolvik.Engine;
using Art = Tolvik.Games.Grade1.SpyDrop.SpyDropArt;

namespace Tolvik.Games.Grade1.SpyDrop;

// The agent, the guards and their alarm.
sealed partial class SpyDropScene
{
    private const float GuardX = 270, LampX = 470, LampY = -360;

    private void Agent(SpyDropGame game)
    {
        // His soles touch the top of the line.
        const float home = LineTop - 0.3f * PlansHeight, hat = LineTop - home + AgentHeight * 0.94f;
        using var _ = Inside(game.objectCharacter = Group("agent", 0, home));
        Sprite("rope", Art.Rope, 0, hat - AgentHeight / 4).Deep(Depth.Rope).Pivot = new(0.5f, 0);
        var figure = Sprite("figure", Art.Agent(Mood.Happy, AgentHeight), 0, hat).Deep(Depth.Agent);
        figure.Pivot = new(0.5f, 0.97f);
        Sprite loot;
        using (Inside(figure))
            loot = Sprite("loot", Art.Plans(height: 64), x: 90, y: -110).Turned(-16).Deep(Depth.Plans).Hidden();
        var stars = Part<ParticleSystem>("stars", 0, hat / 2).StarBurst().Deep(Depth.Rope).Hidden();
        Here.Animated()
            .State("Hang", clip => Swings(Feeling(clip, Mood.Happy), degrees: 3, seconds: 3)).Loop()
            .State("Drop", clip => Swings(Feeling(clip, Mood.Happy), degrees: 3, seconds: 0.8f)).Loop()
            .State("Dangle", clip => Jolts(Feeling(clip, Mood.Thinking), taller: 1.1f).Wobble(0.5f, 1, 14))
            .State("Bump", clip => Jolts(Feeling(clip, Mood.Surprised), taller: 0.86f).Wobble(0.1f, 1.2f, 20))
            .State("Caught", clip => Feeling(clip, Mood.Surprised).Wobble(0, 1.2f, 7))
            .State("Grab", clip => Feeling(clip, Mood.Cheering).Pulse(0, 0.6f, 1.15f).On(stars).Shown((0, true)))
            .State("Climb", clip => Swings(Feeling(clip, Mood.Cheering), degrees: 8, seconds: 0.6f)
                .On(loot).Shown((0, true)).On(stars).Shown((0, true))).Loop();

        AnimationClip Feeling(AnimationClip clip, Mood mood) => clip.On(figure).Pictures(1, Art.Agent(mood, AgentHeight));
    }

    private static AnimationClip Swings(AnimationClip clip, float degrees, float seconds, float around = 0) =>
        clip.Turn((0, around - degrees), (seconds / 2, around + degrees), (seconds, around - degrees));

    private static AnimationClip Jolts(AnimationClip clip, float taller) =>
        clip.Stretch((0, 1, 1), (0.12f, 1 / taller, taller), (0.35f, 1, 1));

    private void Guards(SpyDropGame game)
    {
        game.objectGuardSprite = [Art.Guard(Mood.Happy), Art.Guard(Mood.Surprised)];
        foreach (var x in (float[])[-GuardX, GuardX])
        {
            using (Inside(Group("guard", x, Floor)))
                Guard(game);
            var mark = Sprite("mark", Art.ExclamationMark, x, SpyDropGame.MarkHeight).Deep(Depth.Alarm + 1).Hidden();
            mark.Pivot = new(0.5f, 0);
            game.objectGuardExclamationMark.Add(mark);
        }
    }

    private void Guard(SpyDropGame game)
    {
        var guard = Sprite("figure", game.objectGuardSprite[0]).Deep(Depth.Floor);
        guard.Pivot = new(0.5f, 0);
        game.objectGuard.Add(guard);
        Sprite light;
        using (Inside(guard))
            light = Sprite("torchlight", Art.Torchlight, x: -80, y: 42).Deep(Depth.Glow);
        light.Pivot = new(1, 0.5f);
        game.animatorGuard.Add(Here.Animated()
            .State("Watch", clip => Swings(clip.Breathe(3).On(light), degrees: 10, seconds: 3, around: -6)).Loop()
            .When("alerted", "Alerted")
            .State("Alerted", clip => Swings(clip.Jump(30, 0, 0.4f).On(light), degrees: 3, seconds: 0.4f, around: -37)).Loop()
            .When(guards => !guards.IsSet("alerted"), "Watch"));
    }

    private void Alarm(SpyDropGame game)
    {
        float[] lamps = [-LampX, LampX];
        foreach (var x in lamps)
            Sprite("lamp", Art.AlarmLamp(lit: false), x, LampY);
        using (Inside(game.spriteScreenFlash = Sprite("flash", Art.RedLight).Deep(Depth.Alarm).Hidden()))
        {
            Here.Add(new AlphaTween { From = 0.15f, To = 1, Duration = 0.45f, Style = TweenStyle.PingPong, Method = Ease.InOut });
            foreach (var x in lamps)
                Sprite("lit lamp", Art.AlarmLamp(lit: true), x, LampY).Deep(Depth.Alarm);
        }
    }
}
