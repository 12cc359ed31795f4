using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.SpaceTaxi;

/// <summary>How the four planets differ: their street, their driver, and the seconds that a question gets, if it is timed.</summary>
sealed record TaxiRoute(Place Street, Cast.Creature Driver, float? Seconds = null)
{
    public static TaxiRoute Of(string planet) => planet switch
    {
        "504" => new(Backdrops.Street(1), Dog("purple", 0x9A6BE8, Hat.Straw)),
        "505" => new(Backdrops.Street(2).With("bunting", Bunting), Dog("pink", 0xF05A9B, Hat.Party), Seconds: 20),
        "157" => new(Backdrops.Street(3).With("moons", Moons), Dog("navy", 0x35408F, Hat.Captain)),
        _ => new(Backdrops.Street(6).With("bunting", Bunting), Dog("red", 0xE5484D, Hat.Bobble), Seconds: 30),
    };

    private static Cast.Creature Dog(string name, Color suit, Hat hat) =>
        (Animals.Dog with { Name = $"{name} driver", Suit = suit }).Wearing(hat);

    private static void Bunting(Land land) => land.Bunting(top: 420, sag: 70);

    private static void Moons(Land land) => land.Far(0.3f, () => land.Planet(150, 530, 56, 0xFFB0D0, ring: true));
}
