using System.Numerics;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.RocketEngine;

/// <summary>Rocket RePair: a statement such as "Add 3 and 4" and its expression, here 3+4.</summary>
public sealed class RocketRepairRules : RocketRules
{
    /// <summary>Distractors use the numbers 1 to 8, so questions do too: nothing gives the right ones away.</summary>
    public const int HighestNumber = 8;

    public override int RecordsPerQuestion => 2;
    public override float RocketPlace => 900;
    public override Vector2 DockOffset => new(50, 7.5f);
    public override IReadOnlyList<Vector2> ThrusterPlaces { get; } = [new(-350, -750), new(350, -750), new(-350, -1100), new(350, -1100)];

    public override IReadOnlyList<Vector2> PortPlaces(int count) => [new(-500, 250), new(-500, -250)];

    public override RocketQuestion Tutorial(int level) => level switch
    {
        1 => new([new("Add 1 and 1", "1+1"), new("Add 2 and 2", "2+2")]),
        2 => new([new("Remove 1 and 1", "1-1"), new("Remove 2 and 1", "2-1")]),
        3 => new([new("Multiply 1 and 1", "1x1"), new("Multiply 2 and 2", "2x2")]),
        4 => new([new("Add 1 and 1 then multiply by 1", "(1+1)x1"), new("Add 2 and 2 then multiply by 2", "(2+2)x2")]),
        _ => new([new("Remove 1 and 1 then multiply by 1", "(1-1)x1"), new("Remove 2 and 1 then multiply by 2", "(2-1)x2")]),
    };

    public override bool Fits(RocketQuestion question, string port, string thruster) => question.Pairs.Contains(new(port, thruster));

    /// <summary>An expression of the level's form.</summary>
    private static string Expression(int level, int a, int b, int c) => level switch
    {
        1 => $"{a}+{b}",
        2 => $"{a}-{b}",
        3 => $"{a}x{b}",
        4 => $"({a}+{b})x{c}",
        _ => $"({a}-{b})x{c}",
    };

    protected override RocketQuestion? ReadPairs(ResponseQuestion_P220 record) => Pair(record.question, record.answer);

    /// <summary>
    /// Two more expressions of the level's form. None is worth the same as a right one: beside "Add 3 and 4" both 4+3 and 5+2 are true.
    /// </summary>
    protected override void AddDistractors(RocketQuestion question, int level, List<string> thrusters, Random random)
    {
        for (var i = 0; i < 2; i++)
        {
            thrusters.Add(random.Until(
                draw => Expression(level, draw.Between(1, HighestNumber), draw.Between(1, HighestNumber), draw.Between(1, HighestNumber)),
                expression => !thrusters.Exists(other => Arithmetic.IsTrue($"{other}={expression}"))));
        }
    }
}
