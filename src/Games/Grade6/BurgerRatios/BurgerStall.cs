using Tolvik.Engine;

namespace Tolvik.Games.Grade6.BurgerRatios;

/// <summary>Where a planet's burgers are sold, and who is hungry there.</summary>
sealed record BurgerStall(Place Place, Cast.Creature Guest, Tint Counter)
{
    public static BurgerStall Of(string planet) => planet switch
    {
        "153" => new(Backdrops.Diner(seed: 5), Animals.Lion, Tint.Red),
        "154" => new(Backdrops.Fair(seed: 2), Animals.Elephant.Wearing(Hat.Party), Tint.Purple),
        "173" => new(Backdrops.Street(seed: 3), Animals.Fox.Wearing(Hat.Cap), Tint.Teal),
        "174" => new(Backdrops.Railway(seed: 2), Animals.Dog.Wearing(Hat.Captain), Tint.Navy),
        "175" => new(Backdrops.Shore(seed: 4), Animals.Cat.Wearing(Hat.Straw), Tint.Blue),
        "176" => new(Backdrops.Yard(seed: 1), Animals.Bear.Wearing(Hat.Builder), Tint.Orange),
        _ => new(Backdrops.Hangar(seed: 2), Animals.Monkey.Wearing(Hat.Explorer), Tint.Indigo),
    };
}
