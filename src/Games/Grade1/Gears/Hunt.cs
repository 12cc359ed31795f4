using Tolvik.Engine;

namespace Tolvik.Games.Grade1.Gears;

/// <summary>What tells one planet from the others: where its tower stands, of what stone, and who hunts treasure there.</summary>
/// <param name="Walker">The hero of the oldest build.</param>
sealed record Hunt(Place Place, Color Stone, Tint Robot, P7_GameMode Mode, Cast.Creature Walker)
{
    public static Hunt Of(string planet) => planet switch
    {
        "114" => new(Backdrops.Meadow(5), 0xE9D7F2, Tint.Red, P7_GameMode.NORMAL, Animals.Rabbit),
        "168" => new(Backdrops.Temple(3), 0xB9D3A6, Tint.Purple, P7_GameMode.FRACTION, Animals.Cat),
        "152" => new(Backdrops.Railway(3), 0xF0A884, Tint.Teal, P7_GameMode.FRACTION, Animals.Fox),
        "134" => new(Backdrops.Shore(3), 0xFFF0D2, Tint.Blue, P7_GameMode.FRACTION, Animals.Dog),
        "140" => new(Backdrops.Snow(5), 0xBFE6FA, Tint.Orange, P7_GameMode.FRACTION, Animals.Penguin),
        _ => new(Backdrops.Underwater(3), 0x8FDCD0, Tint.Yellow, P7_GameMode.NORMAL, Animals.Frog),
    };
}
