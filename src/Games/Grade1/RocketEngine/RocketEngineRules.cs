using System.Numerics;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.RocketEngine;

/// <summary>Rocket Engine: expressions of equal value, such as 3+4 and 5+2, or 3+4 and 7.</summary>
public sealed class RocketEngineRules : RocketRules
{
    public override int RecordsPerQuestion => 3;
    public override float RocketPlace => 790;
    public override Vector2 DockOffset => new(45, 0);

    public override IReadOnlyList<Vector2> PortPlaces(int count) => [new(-405, 350), new(-505, 0), new(-405, -350)];

    public override RocketQuestion Tutorial(int level) => new([new("1+0", "1"), new("1+1", "2"), new("1+2", "3")]);

    /// <summary>What cannot be worked out fits nothing, not even another such text.</summary>
    public override bool Fits(RocketQuestion question, string port, string thruster) =>
        Arithmetic.TryEvaluate(port, out var needed) && Arithmetic.TryEvaluate(thruster, out var given) && needed == given;

    protected override RocketQuestion? ReadPairs(ResponseQuestion_P220 record) => Pair(record.question_option_1, record.question_option_2);
}
