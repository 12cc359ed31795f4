using Tolvik.Engine;

namespace Tolvik.Games.Grade2.MagicBalls;

/// <summary>
/// Who keeps a planet's orbs, and where: an owl who brews, a penguin with a lighthouse, a bear who conjures, a fox who flies.
/// </summary>
/// <param name="Wish">What the orbs bring to life, dull or alive. The conjurer's hat is always the same.</param>
/// <param name="Joy">How it comes to life.</param>
sealed record OrbSite(Cast.Creature Keeper, Func<Place> Place, Func<bool, Picture>? Wish = null, Action<AnimationClip>? Joy = null)
{
    public static OrbSite Of(string planet) => planet switch
    {
        OrbRules.SmallSums => new(Animals.Owl.Wearing(Hat.Wizard), () => Backdrops.Laboratory(seed: 3), OrbArt.Cauldron, Boils),
        OrbRules.Shapes => new(Conjurer, () => Backdrops.Fair(seed: 4)),
        OrbRules.Thousands => new(Animals.Fox.Wearing(Hat.Explorer), () => Backdrops.Meadow(seed: 7), OrbArt.Balloon, Rises),
        _ => new(Animals.Penguin.Wearing(Hat.Captain), () => Backdrops.Shore(seed: 4), OrbArt.Lighthouse, Shines),
    };

    private static Cast.Creature Conjurer => (Animals.Bear with { Name = "conjurer bear", Suit = 0x4B3FA0 }).Wearing(Hat.Party);

    private static void Boils(AnimationClip clip) => clip.Wobble(0.15f, 1.2f, 5).Jump(36, 1.5f);

    private static void Shines(AnimationClip clip) => clip.Scale((0.15f, 1), (0.45f, 1.08f), (0.75f, 1), (1.05f, 1.08f), (1.35f, 1));

    private static void Rises(AnimationClip clip) =>
        clip.Offset((0.15f, 0, 0), (1.3f, 0, 70), (2.2f, 0, 50), (3, 0, 70)).Turn((0.6f, 0), (1.3f, 4), (2.2f, -4), (3, 0));
}
