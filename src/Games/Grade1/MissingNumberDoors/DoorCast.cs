using Tolvik.Engine;

namespace Tolvik.Games.Grade1.MissingNumberDoors;

/// <summary>Who plays on a planet, and where: a spy and a guard before a vault, or a scientist and a monster in a laboratory.</summary>
public sealed record DoorCast(string Name, Func<Mood, Picture> Hero, Func<Mood, Picture> Guard)
{
    /// <summary>The end of the hero's track.</summary>
    public const float Beyond = 2500;

    public static DoorCast Vault { get; } = new("vault", mood => Cast.Spy(mood, 520), mood => Cast.Guard(mood, 520))
    {
        Run = "MainChar_Run", Succeed = "MainChar_Succeed", Fail = "MainChar_Fail", GuardComes = "Guard_Succeed", GuardCatches = "Guard_Fail",
        Outside = 0, AtPanel = 800, Stopped = 1375,
        Wall = 0x3A4596, Door = 0xF2A93B, Skin = 0x63D64F, Sleeve = 0x3B3A66, Prize = "gem", Shout = "whistle",
    };

    public static DoorCast Laboratory { get; } = new("laboratory", mood => Cast.Scientist(mood, 520), mood => Cast.Monster(mood, 600))
    {
        Run = "Scientist_Run", Succeed = "Scientist_Succeed", Fail = "Scientist_Failed", GuardComes = "Monster", GuardCatches = "Monster_Failed",
        Outside = -1675, AtPanel = -350, Stopped = 50,
        Wall = 0x1E7488, Door = 0xF0608A, Skin = 0xB98CF5, Sleeve = 0xF1F3FC, Prize = "rocket", Shout = "monster",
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

    public required Color Wall { get; init; }
    public required Color Door { get; init; }
    public required Color Skin { get; init; }
    public required Color Sleeve { get; init; }

    /// <summary>The picture of what waits behind the door.</summary>
    public required string Prize { get; init; }

    /// <summary>The sound of a guard who has caught the hero.</summary>
    public required string Shout { get; init; }
}
