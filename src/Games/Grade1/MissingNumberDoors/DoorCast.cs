using Tolvik.Engine;

namespace Tolvik.Games.Grade1.MissingNumberDoors;

/// <summary>Who plays on a planet, and where: a cat and a guard in a factory, or a learned monkey and a monster at a temple.</summary>
public sealed record DoorCast(string Name, Cast.Creature Creature, Func<Mood, Picture> Guard, Func<Place> Place)
{
    /// <summary>The end of the hero's track.</summary>
    public const float Beyond = 2500;
    private const float FigureHeight = 520;

    public static DoorCast Factory { get; } =
        new("factory", DoorArt.Mechanic, mood => Cast.Guard(mood, FigureHeight), () => Backdrops.Factory(seed: 2))
        {
            Run = "MainChar_Run", Succeed = "MainChar_Succeed", Fail = "MainChar_Fail",
            GuardComes = "Guard_Succeed", GuardCatches = "Guard_Fail",
            Outside = 0, AtPanel = 800, Stopped = 1375,
            Door = 0xF2A93B, Frame = 0xB9C2E8, Casing = 0xF2705A, Screen = 0x23306B, Stripe = 0x3B3A66, Prize = "fish", Shout = "whistle",
        };

    public static DoorCast Temple { get; } =
        new("temple", DoorArt.Scientist, mood => Cast.Monster(mood, FigureHeight), () => Backdrops.Temple(seed: 3))
        {
            Run = "Scientist_Run", Succeed = "Scientist_Succeed", Fail = "Scientist_Failed",
            GuardComes = "Monster", GuardCatches = "Monster_Failed",
            Outside = -1675, AtPanel = -350, Stopped = 50,
            Door = 0x2FB5A8, Frame = 0xE8B070, Casing = 0xE0A055, Screen = 0x14585E, Stripe = 0xD9603B, Prize = "banana", Shout = "monster",
        };

    // States of the two figures in the show of the control panel.
    public required string Run { get; init; }
    public required string Succeed { get; init; }
    public required string Fail { get; init; }
    public required string GuardComes { get; init; }
    public required string GuardCatches { get; init; }

    // Places on the hero's track.
    public required float Outside { get; init; }
    public required float AtPanel { get; init; }
    public required float Stopped { get; init; }

    public required Color Door { get; init; }
    public required Color Frame { get; init; }
    public required Color Casing { get; init; }
    public required Color Screen { get; init; }
    public required Color Stripe { get; init; }

    /// <summary>The picture of what waits behind the door.</summary>
    public required string Prize { get; init; }

    /// <summary>The sound of a guard who has caught the hero.</summary>
    public required string Shout { get; init; }

    public Picture Hero(Mood mood) => Creature.Feeling(mood, FigureHeight);
}
