namespace Tolvik.Games.Kindergarten.RailFixer;

/// <summary>How large the parts of one bridge are. The fewer its planks, the wider they grow.</summary>
public readonly record struct BridgeMeasures(int Total, int Pairs)
{
    /// <summary>The length of the whole plank, whatever its number.</summary>
    public const float Length = 700;

    private const float Seam = 12;

    public float Pitch => Pairs switch { 1 => 220, 2 => 200, _ => 160 };

    public float PlankWidth => Pitch - Seam;

    public float Width => Pitch * (Pairs + 1);

    /// <summary>No plank is longer than the whole one.</summary>
    public float LengthOf(int number) => Length * Math.Min(number, Total) / Total;

    /// <param name="column">0 for the whole plank.</param>
    public float XOf(int column) => (column - Pairs / 2f) * Pitch;
}
