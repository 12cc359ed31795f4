using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.SpaceTaxi;

/// <summary>How the four planets differ: their street, their driver, and the seconds that a question gets, if it is timed.</summary>
sealed record TaxiRoute(Place Street, Cast.Creature Driver, float? Seconds = null)
{
    public static TaxiRoute Of(string planet) => planet switch
    {
        "504" => new(Backdrops.Street(4), Dressed(Animals.Dog, 0x9A6BE8, Hat.Straw)),
        "505" => new(Backdrops.Street(2).With("bunting", Bunting), Dressed(Animals.Panda, 0xF05A9B, Hat.Party), Seconds: 20),
        "157" => new(Backdrops.Street(8).With("moons", Moons), Dressed(Animals.Fox, 0x35408F, Hat.Captain)),
        _ => new(Backdrops.Street(6).With("bunting", Bunting), Dressed(Animals.Cat, 0xE5484D, Hat.Bobble), Seconds: 30),
    };

    private static Cast.Creature Dressed(Cast.Creature who, Color suit, Hat hat) =>
        (who with { Name = $"{who.Name} taxi driver", Suit = suit }).Wearing(hat);

    private static void Bunting(Land land) => land.Bunting(top: 470, sag: 70);

    private static void Moons(Land land) => land.Far(0.3f, () => land.Planet(150, 580, 56, 0xFFB0D0, ring: true));
}
