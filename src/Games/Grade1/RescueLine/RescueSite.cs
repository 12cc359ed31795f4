using Tolvik.Engine;

namespace Tolvik.Games.Grade1.RescueLine;

/// <summary>A planet's place, its pilot and saucer, and who is lost there behind what.</summary>
public sealed record RescueSite(Place Place, Cast.Creature Pilot, Tint Tint, Picture Hideout, string[] Creatures, bool HasFractions)
{
    public const string WholeNumbers = "129", Fractions = "138", FastFractions = "139";

    public static RescueSite Of(string planet) => planet switch
    {
        Fractions => new(
            Backdrops.Farm(seed: 7), Animals.Dog.Wearing(Hat.Straw), Tint.Teal, HideoutArt.Haystacks,
            ["sheep", "chick", "pig", "goat", "duck", "rabbit", "cow", "horse", "hedgehog"], HasFractions: true),
        FastFractions => new(
            Backdrops.Snow(seed: 4), Animals.Fox.Wearing(Hat.Bobble), Tint.Blue, HideoutArt.SnowWall,
            ["seal", "penguin", "polar-bear", "deer", "owl", "mammoth", "rabbit", "wolf", "squirrel"], HasFractions: true),
        _ => new(
            Backdrops.Shore(seed: 3), Animals.Cat.Wearing(Hat.Captain), Tint.Red, HideoutArt.Sandcastle,
            ["crab", "turtle", "octopus", "lobster", "flamingo", "parrot", "tropical-fish", "seal", "dolphin"], HasFractions: false),
    };
}
