using Tolvik.Engine;

namespace Tolvik.Games.Grade1.TapNumbers;

/// <summary>Where a planet's tank stands, who keeps it, and what hatches there.</summary>
sealed record CellSite(Place Place, Cast.Creature Keeper, Tint Frame, string Hatchling)
{
    public static CellSite Of(string planet) => planet switch
    {
        "501" => new(Backdrops.Laboratory(seed: 3), Animals.Rabbit, Tint.Teal, "chick"),
        "123" => new(Backdrops.Snow(seed: 2), Animals.Bear.Wearing(Hat.Bobble), Tint.Red, "penguin"),
        "131" => new(Backdrops.Shore(seed: 5), Animals.Cat.Wearing(Hat.Captain), Tint.Navy, "octopus"),
        "117" => new(Backdrops.Temple(seed: 1), Animals.Monkey.Wearing(Hat.Explorer), Tint.Brown, "dragon"),
        "192" => new(Backdrops.Laboratory(seed: 6), Animals.Owl.Wearing(Hat.Wizard), Tint.Purple, "unicorn"),
        _ => new(Backdrops.Zoo(seed: 4), Animals.Elephant.Wearing(Hat.Cap), Tint.Blue, "owl"),
    };
}
