using Tolvik.Engine;

namespace Tolvik.Games.Grade1.Clocks;

/// <summary>How the five planets look apart.</summary>
/// <param name="Wish">The picture of what comes out of the machine.</param>
sealed record ClockSite(Place Place, Cast.Creature Hero, Picture Machine, string Wish, string Music)
{
    public static ClockSite Of(string planet) => planet switch
    {
        "145" => new(Backdrops.Meadow(3), Animals.Owl, MachineArt.CuckooHouse, "bird", "playful"),
        "146" => new(Backdrops.Railway(2), Animals.Frog.Wearing(Hat.Cap), MachineArt.Station, "locomotive", "playful"),
        "149" => new(Backdrops.Shore(3), Animals.Penguin.Wearing(Hat.Captain), MachineArt.Lighthouse, "sailboat", "quick"),
        "151" => new(Backdrops.Fair(2), Animals.Elephant.Wearing(Hat.Party), MachineArt.Booth, "carousel-horse", "quick"),
        _ => new(Backdrops.Desert(3), Animals.Cat.Wearing(Hat.Explorer), MachineArt.TimeMachine, "sauropod", "space"),
    };
}
