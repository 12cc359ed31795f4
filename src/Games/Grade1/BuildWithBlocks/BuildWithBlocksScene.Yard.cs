using Tolvik.Engine;
using Tolvik.Game.Framework;
using static Tolvik.Games.Grade1.BuildWithBlocks.BuildWithBlocksGame;

namespace Tolvik.Games.Grade1.BuildWithBlocks;

// What stands in the yard: the projector, the elephant who builds, and the children he builds for.
sealed partial class BuildWithBlocksScene
{
    private const float BuilderX = -366, BuilderFeet = -396, BuilderHeight = 440, ChildHeight = 210;

    private void Projector(BuildWithBlocksGame game)
    {
        const float lensAboveMiddle = 36;
        Sprite("projector", BuildWithBlocksArt.Projector, 0, LensY - lensAboveMiddle);
        game.hologramSpriteObject = Sprite("hologram", BuildWithBlocksArt.Hologram, 0, LensY);
        game.hologramSpriteObject.Pivot = new(0.5f, (float)BuildWithBlocksArt.LensRadius / BuildWithBlocksArt.BeamHeight);
        game.hologramSpriteObject.Object.LocalScale = BeamOff;
    }

    private void Outcomes(BuildWithBlocksGame game)
    {
        using (Inside(game.toy = Part<BuiltToy>("toy", 0, LensY).Hidden()))
        using (Inside(Group("dance")))
        {
            game.toy.dance = Here.Animated().State("Still").State("Dance", clip => clip.Joy(height: 50)).Loop();
            using (Inside(Turned("view", -FromAbove, 0)))
            using (Inside(Turned("solids", 0, FromTheRight)))
            {
                game.toy.solids = [.. Enumerable.Range(0, BuiltToy.MostSolids).Select(i => Part<SolidView>($"solid {i}"))];
                using (Inside(game.toy.head = Group("head").Hidden()))
                    game.toy.face = Sprite("face", BuildWithBlocksArt.Face);
            }
        }
        game.wrongParticle = Part<ParticleSystem>("dust", 0, CompositeY).Smoke().Scaled(2.2f).Tinted(0xB0E8C898).Hidden().Object;
        using (Inside(game.correctParticle = Part<ParticleSystem>("stars", 0, CompositeY).StarBurst().Scaled(1.4f).Deep(2).Hidden().Object))
            Part<ParticleSystem>("confetti").Confetti().Deep(2);
    }

    /// <summary>They rise from the projector and hide only the plan: yard and builder stay in sight.</summary>
    private void Tents(BuildWithBlocksGame game)
    {
        game.purpleCoverObject = Tent("purple cover", Tint.Purple).Hidden().Object;
        using (Inside(game.blackCoverSpriteObject = Part<ScreenCover>("cover")))
            game.blackCoverSpriteObject.cover = Tent("tent", Tint.Orange);

        Sprite Tent(string name, Tint tint)
        {
            var tent = Sprite(name, BuildWithBlocksArt.Tent(tint), 0, LensY);
            tent.Pivot = new(0.5f, 0.15f);
            return tent;
        }
    }

    private void Builders(BuildWithBlocksGame game)
    {
        var elephant = Animals.Elephant with { Name = "building elephant", Suit = 0xFF932A, Boots = 0x9C6236, Hat = Hat.Builder };
        game.hero = Hero(elephant, BuilderX, BuilderFeet, BuilderHeight);
        using (Inside(Group("children").Hidden()))
        {
            Child[] children =
            [
                Watcher(Animals.Lion, x: 466, feet: -300),
                Watcher(Animals.Mouse, x: 350, feet: -400),
                Watcher(Animals.Frog, x: 466, feet: -408),
            ];
            game.childrenParent = Here.Animated()
                .State("Watching", clip => Array.ForEach(children, child => clip.On(child.Figure).Breathe())).Loop()
                .State("GettingCorrect", clip => InTurn(clip, children, Mood.Cheering, at => clip.Joy(at, CheeringTime - at, ChildHeight / 2)))
                .State("GettingWrong", clip => InTurn(clip, children, Mood.Curious, at => clip.Wobble(at, CheeringTime - at, 8)));
        }
    }

    private sealed record Child(Cast.Creature Who, Sprite Figure);

    private Child Watcher(Cast.Creature who, float x, float feet)
    {
        var figure = Sprite(who.Name, who.Feeling(Mood.Happy, ChildHeight), x, feet);
        figure.Pivot = new(0.5f, Cast.Soles);
        return new(who, figure);
    }

    /// <param name="move">What each does, from the second that it is given.</param>
    private static void InTurn(AnimationClip clip, Child[] children, Mood mood, Action<float> move)
    {
        const float delay = 0.12f;
        foreach (var (i, child) in children.Index())
        {
            clip.On(child.Figure).Pictures(1, child.Who.Feeling(mood, ChildHeight));
            move(i * delay);
        }
    }
}
