using Tolvik.Engine;

namespace Tolvik.Games.Grade1.Clocks;

/// <summary>How the five planets look apart.</summary>
/// <param name="Wish">The picture of what comes out of the machine.</param>
sealed record ClockSite(Place Place, Cast.Creature Hero, Picture Machine, Picture? Wish, string Music)
{
    private static Picture Cuckoo => (Animals.Penguin with
    {
        Name = "cuckoo",
        Skin = 0x3FA2F2,
        IsOffTheGround = true,
        Ears = canvas => canvas.Limb("M146 92Q142 50 112 40M150 92Q152 44 146 20M156 92Q166 56 190 46", 20, 0xFF7A59),
    }).Feeling(Mood.Cheering);

    public static ClockSite Of(string planet) => planet switch
    {
        "145" => new(Backdrops.Meadow(3), Animals.Owl, MachineArt.CuckooHouse, Cuckoo, "playful"),
        "146" => new(Backdrops.Railway(2), Animals.Frog.Wearing(Hat.Cap), MachineArt.Station, Resources.Picture("locomotive"), "playful"),
        "149" => new(
            Backdrops.Shore(3), Animals.Penguin.Wearing(Hat.Captain), MachineArt.Lighthouse, Resources.Picture("sailboat"), "quick"),
        "151" => new(
            Backdrops.Fair(2), Animals.Elephant.Wearing(Hat.Party), MachineArt.Booth, Resources.Picture("carousel-horse"), "quick"),
        _ => new(Backdrops.Desert(3), Animals.Cat.Wearing(Hat.Explorer), MachineArt.TimeMachine, Resources.Picture("sauropod"), "space"),
    };
}
