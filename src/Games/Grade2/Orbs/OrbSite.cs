using Tolvik.Engine;

namespace Tolvik.Games.Grade2.Orbs;

/// <summary>Where a planet's orbs lie, and who keeps them: an owl who brews, a penguin with a lighthouse, a bear who conjures, a fox who flies.</summary>
sealed record OrbSite(Cast.Creature Keeper, Func<Place> Place, string Picture)
{
    public static OrbSite Of(string planet) => planet switch
    {
        OrbRules.SmallSums => new(Animals.Owl.Wearing(Hat.Wizard), () => Backdrops.Laboratory(seed: 3), "cauldron"),
        OrbRules.Shapes => new(Conjurer, () => Backdrops.Fair(seed: 4), "hat"),
        OrbRules.Thousands => new(Animals.Fox.Wearing(Hat.Explorer), () => Backdrops.Meadow(seed: 7), "balloon"),
        _ => new(Animals.Penguin.Wearing(Hat.Captain), () => Backdrops.Shore(seed: 5), "lighthouse"),
    };

    private static Cast.Creature Conjurer => (Animals.Bear with { Name = "conjurer bear", Suit = 0x4B3FA0 }).Wearing(Hat.Party);
}
