using Tolvik.Engine;

namespace Tolvik.Games.Grade3.HexagonEquations;

/// <summary>Who digs for amber or longs for honey on a planet, and where.</summary>
sealed record HexagonSite(Cast.Creature Hero, Func<Place> Place, Color Wall, Color Edge, bool IsHive = false)
{
    public static HexagonSite Of(string planet) => planet switch
    {
        "109" => new(Animals.Monkey.Wearing(Hat.Explorer), () => Backdrops.Temple(seed: 3), 0xC4A57E, 0x8FC46A),
        "172" => new(Animals.Fox.Wearing(Hat.Explorer), () => Backdrops.Desert(seed: 3), 0xC9814E, 0xF2C27A),
        "241" => new(Animals.Dog.Wearing(Hat.Builder), () => Backdrops.Railway(seed: 3), 0x9C7A78, 0x9FBF5A),
        "133" => new(Animals.Bear, () => Backdrops.Meadow(seed: 3), 0xE9B04A, 0x8FBF5A, IsHive: true),
        "191" => new(Animals.Panda.Wearing(Hat.Straw), () => Backdrops.Farm(seed: 3), 0xE9B04A, 0xC97B52, IsHive: true),
        _ => new(Animals.Mouse.Wearing(Hat.Builder), () => Backdrops.Dig(seed: 3), 0xB8794A, 0xF0C88C),
    };
}
