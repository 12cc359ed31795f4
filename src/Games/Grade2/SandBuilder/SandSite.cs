using Tolvik.Engine;

namespace Tolvik.Games.Grade2.SandBuilder;

/// <summary>How the four planets differ: who calls for help, where, what is built, and whether a clock runs.</summary>
sealed record SandSite(
    string Story, Place Place, Cast.Creature Driver, Func<int, Picture> Building, Color Hill, Color Towel, bool IsTimed = false)
{
    public static SandSite Of(string planet) => planet switch
    {
        "107" => new("Zivorero! We need your help to transport the sand construction!",
            Backdrops.Shore(2), Dressed(Animals.Penguin, 0x3F8FE0, Hat.Builder), BuildingArt.Castle, 0xF9DFA2, 0x7FCBF2),
        "108" => new("Zivorero! We need your help to rush our construction to meet the deadline!",
            Backdrops.Fair(2), Dressed(Animals.Cat, 0xE5484D, Hat.Bobble), BuildingArt.Castle, 0xF9DFA2, 0xFFA9B4, IsTimed: true),
        "156" => new("Please help us, we need to meet a deadline!",
            Backdrops.Desert(2), Dressed(Animals.Lion, 0x2F9C8A, Hat.Explorer), BuildingArt.Pyramid, 0xF6CF86, 0x86D8C8),
        _ => new("Hey, could you help us out over here? We really need your help!",
            Backdrops.Shore(4), Dressed(Animals.Monkey, 0x8A5BE0, Hat.Straw), BuildingArt.Castle, 0xF6CF86, 0xC9AEF5, IsTimed: true),
    };

    private static Cast.Creature Dressed(Cast.Creature who, Color suit, Hat hat) =>
        (who with { Name = $"{who.Name} crane driver", Suit = suit, IsOffTheGround = true }).Wearing(hat);
}
