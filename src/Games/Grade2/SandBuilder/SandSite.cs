using Tolvik.Engine;

namespace Tolvik.Games.Grade2.SandBuilder;

/// <summary>How the four planets differ: their place, who drives the crane, what is built, and whether a clock runs.</summary>
sealed record SandSite(Place Place, Cast.Creature Driver, Func<int, Picture> Building, Color Hill, Color Towel, bool IsTimed = false)
{
    public static SandSite Of(string planet) => planet switch
    {
        "107" => new(Backdrops.Shore(2), Dressed(Animals.Penguin, 0x3F8FE0, Hat.Builder), BuildingArt.Castle, 0xF9DFA2, 0x7FCBF2),
        "108" => new(Backdrops.Fair(2), Dressed(Animals.Cat, 0xE5484D, Hat.Bobble), BuildingArt.Castle, 0xF9DFA2, 0xFFA9B4, IsTimed: true),
        "156" => new(Backdrops.Desert(2), Dressed(Animals.Lion, 0x2F9C8A, Hat.Explorer), BuildingArt.Pyramid, 0xF6CF86, 0x86D8C8),
        _ => new(Backdrops.Temple(2), Dressed(Animals.Monkey, 0x8A5BE0, Hat.Straw), BuildingArt.Pyramid, 0xF6CF86, 0xC9AEF5, IsTimed: true),
    };

    private static Cast.Creature Dressed(Cast.Creature who, Color suit, Hat hat) =>
        (who with { Name = $"{who.Name} crane driver", Suit = suit, IsOffTheGround = true }).Wearing(hat);
}
