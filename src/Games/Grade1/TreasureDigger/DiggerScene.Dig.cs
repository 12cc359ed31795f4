using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade1.TreasureDigger;

// The digger, the hole, and the dig that they play together.
sealed partial class DiggerScene
{
    /// <summary>The digger backs away so far, and its bucket comes down where it stood.</summary>
    private const float BackedUp = -290;

    private const float FirstScoop = 0.5f, Found = DiggerGame.FindTime, ScoopTime = (Found - FirstScoop) / Scoops;
    private const int Scoops = 3;

    private static readonly Cast.Creature Driver = Animals.Mouse.Wearing(Hat.Builder) with { Suit = 0x3F8FE0, IsOffTheGround = true };

    /// <summary>When the bucket is deepest in each scoop.</summary>
    private static IEnumerable<float> Bites => Enumerable.Range(0, Scoops).Select(scoop => FirstScoop + (scoop + 0.5f) * ScoopTime);

    private void Digger(DiggerGame game)
    {
        using var _ = Inside(game.player = Group("player", DiggerGame.OffStage, SurfaceY));
        Here.Add<AudioSource>().Follows(AudioSettingType.SOUND_EFFECT);
        using var __ = Inside(Group("digger"));
        var events = Here.Add(new PlayerAnimEvents_P196 { gameManager = game });
        SceneObject boom, stick;
        using (Inside(game.facing = Group("facing")))
        {
            game.hero = Hero(Driver, -70, 130, 430);
            (boom, stick) = Machine();
        }
        game.sign_Label = Sign(0, 172);
        game.playerAnimator = Here.Animated().State("Null")
            .State("CharacterIdle", clip => clip.On(stick).Turn((0, 0), (1.2f, 4), (2.4f, 0))).Loop()
            .State("CharacterJump", DiggerGame.JumpTime, clip => clip.Jump(110, 0, SignRow.ScrollTime).On(stick).Wobble(0.5f, 0.5f, 9))
            .Then("CharacterIdle")
            .State("CharacterDig", DiggerGame.DigTime, Dig)
            .State("CharacterSucceed", clip => Aside(clip).On(stick).Turn((0, 0), (0.3f, 40), (0.6f, 15), (0.9f, 40), (1.4f, 0)))
            .State("CharacterFailed", clip => Aside(clip).On(boom).Turn((0, 0), (0.6f, -22)).On(stick).Turn((0, 0), (0.6f, 14)));

        AnimationClip Aside(AnimationClip clip) => clip.Offset((0, BackedUp, 0));

        void Dig(AnimationClip clip)
        {
            foreach (var bite in Bites)
                clip.At(bite - 0.15f, events.audio_Dig);
            clip.Offset((0, 0, 0), (FirstScoop, BackedUp, 0)).On(boom).Turn(Swings(-68)).On(stick).Turn(Swings(52));
        }
    }

    private static (float At, float Angle)[] Swings(float angle) =>
        [(0, 0), (FirstScoop, 0), .. Bites.SelectMany(bite => new[] { (bite, angle), (bite + ScoopTime / 2, 0f) })];

    /// <summary>Tracks, body and arm, standing on the origin. The arm's two parts turn about their joints.</summary>
    private (SceneObject Boom, SceneObject Stick) Machine()
    {
        SceneObject boom, stick;
        using (Inside(boom = Group("boom", 110, 220)))
        {
            using (Inside(stick = Group("stick", 120, 190)))
                Sprite("bucket", DiggerArt.Stick, 40, -150);
            Sprite("beam", DiggerArt.Boom, 60, 95);
        }
        Sprite("body", DiggerArt.Body, -20, 160);
        return (boom, stick);
    }

    private void Hole(DiggerGame game, Sprite wish)
    {
        const float findX = 250, findY = 400, rise = 0.7f, gemScale = 2.2f;
        using var _ = Inside(Group("hole", 0, SurfaceY));
        Here.Add<AudioSource>().Follows(AudioSettingType.SOUND_EFFECT);
        var events = Here.Add(new HoleAnimEvents_P196 { gameManager = game });
        var pit = Sprite("pit", DiggerArt.Pit, 0, 8).Hidden();
        var heap = Sprite("heap", DiggerArt.Heap, 300, -10).Hidden();
        (pit.Pivot, heap.Pivot) = (new(0.5f, 1), new(0.5f, 0));
        var dust = Part<ParticleSystem>("dust").Smoke().Deep(4).Hidden().Object;
        var stars = Part<ParticleSystem>("stars", findX, findY).StarBurst().Deep(4).Hidden().Object;
        var bang = Sprite("bang", Props.Explosion(340), 30, -90).Deep(4).Hidden();
        var boot = Sprite("boot", DiggerArt.Boot, 300, 190).Deep(4).Hidden();
        var treasure = Part<Widget>("treasure", findX, findY).Hidden();
        using (Inside(treasure))
        using (Inside(Part<Widget>("size").Scaled(gemScale)))
        {
            Sprite("glow", Look.Glow(280)).Tinted(0xFFF2A0).Deep(4);
            game.item_2DSprite = Sprite("gem", DiggerArt.Gem(DiggerArt.FinestGem), 0, 0, 157, 157).Deep(4);
        }
        game.holeAnimator = Here.Animated().State("Null")
            .State("TreasureRight", clip => Deepening(clip).At(Found, events.audio_Yay).At(Found + rise, stars.Replay)
                .On(wish).PopOut(Found)
                .On(treasure).Shown((0, false), (Found, true)).Scale((Found, 0.4f), (Found + rise, 1))
                .Position((Found, 0, -170), (Found + rise, findX, findY)).Eased(Ease.BackOut))
            .State("TreasureWrong", clip => Deepening(clip).At(Found, events.audio_Explode)
                .On(bang).Shown((0, false), (Found, true)).PopIn(Found, 0.25f).FadeOut(Found + 0.5f, 0.4f)
                .On(boot).Shown((0, false), (Found, true))
                .Position((Found, 0, -120), (Found + 0.5f, 190, 460), (Found + 1, 300, 190)));

        AnimationClip Deepening(AnimationClip clip)
        {
            foreach (var bite in Bites)
                clip.At(bite, dust.Replay);
            (float, float, float)[] growth = [(0, 1, 0), .. Bites.SelectMany((bite, scoop) =>
                new[] { (bite - 0.15f, 1f, (float)scoop / Scoops), (bite + 0.1f, 1f, (scoop + 1f) / Scoops) })];
            return clip.On(pit).Shown((0, true)).Stretch(growth).On(heap).Shown((0, true)).Stretch(growth);
        }
    }
}
