using System.Numerics;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade1.RocketEngine;

/// <summary>Rocket Factor: two factors that make the number shown, whatever pairs the question lists.</summary>
public sealed class RocketFactorRules : RocketRules
{
    /// <summary>How far a wrong thruster may be from the one before it.</summary>
    private const int Reach = 10;

    public override int RecordsPerQuestion => 1;
    public override float RocketPlace => 850;
    public override float PieceScale => 0.75f;
    public override Vector2 DockOffset => new(160, 0);

    public override IReadOnlyList<Vector2> ThrusterPlaces { get; } =
        [new(-450, -850), new(0, -850), new(450, -850), new(-450, -1100), new(0, -1100), new(450, -1100)];

    public override IReadOnlyList<Vector2> PortPlaces(int count) => count % 2 == 1
        ? [new(-600, 0), new(-465, 275), new(-465, -275), new(-330, 550), new(-330, -550)]
        : [new(-600, 115), new(-600, -115), new(-465, 345), new(-465, -345), new(-330, 575), new(-330, -575)];

    /// <summary>Two columns, as many rows as it takes.</summary>
    public override Vector2 PanelPlace(int pair, int count)
    {
        if (count < 2)
            return Vector2.Zero;
        var rows = (count + 1) / 2;
        var height = count > 4 ? 230f : 120f;
        return new(pair % 2 == 0 ? -175 : 175, rows == 1 ? 0 : height / 2 - height / (rows - 1) * (pair / 2));
    }

    public override RocketQuestion Tutorial(int level) => new([new("1", "1")], Product: 1);

    public override bool Fits(RocketQuestion question, string port, string thruster) =>
        int.TryParse(port, out var one) && int.TryParse(thruster, out var other) && (long)one * other == question.Product;

    protected override RocketQuestion? ReadPairs(ResponseQuestion_P220 record)
    {
        var pairs = Split(record.answer).Select(pair => pair.Split('x', StringSplitOptions.TrimEntries)).ToArray();
        return int.TryParse(record.question, out var product) && pairs.All(pair => pair.Length == 2)
            ? new([.. pairs.Select(pair => new RocketPair(pair[0], pair[1]))], product)
            : null;
    }

    /// <summary>A single port gets two wrong thrusters: one near the right one, one near the first wrong one.</summary>
    protected override void AddDistractors(RocketQuestion question, int level, List<string> thrusters, Random random)
    {
        if (thrusters.Count != 1)
            return;
        for (var i = 0; i < 2; i++)
        {
            var near = int.Parse(thrusters[i]);
            var (lowest, highest) = (Math.Max(0, near - Reach), near + Reach);
            thrusters.Add(random.Until(draw => $"{draw.Between(lowest, highest)}", text => !thrusters.Contains(text)));
        }
    }
}
