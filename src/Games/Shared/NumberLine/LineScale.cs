namespace Tolvik.Games.Shared;

/// <summary>What a number line measures: from one value to another in equal steps. Its marks count from 0 at the left end.</summary>
public sealed record LineScale
{
    public LineScale(Fraction from, Fraction to, int steps)
    {
        if (steps < 1 || to <= from)
            throw new ArgumentException($"No line leads from {from} to {to} in {steps} steps");
        (From, To, Steps) = (from, to, steps);
    }

    /// <summary>A mark for each whole number.</summary>
    public LineScale(int from, int to) : this(from, to, to - from) { }

    public Fraction From { get; }

    public Fraction To { get; }

    public int Steps { get; }

    public Fraction Step => ((To - From) / Steps).Reduced;

    /// <summary>In the parts of the line: the middle of quarters is 2/4.</summary>
    public Fraction ValueAt(int mark) => From + Step * mark;

    /// <summary>Null where no mark has this value.</summary>
    public int? MarkOf(Fraction value) => (value - From) / Step is { IsWhole: true, Whole: >= 0 and var mark } && mark <= Steps ? mark : null;

    /// <summary>How far along a value lies: 0 at the left end, 1 at the right.</summary>
    public float ShareOf(Fraction value) => (float)(value - From) / (float)(To - From);

    /// <summary>The mark nearest to a share of the line, never beyond an end; halfway between two, the even one.</summary>
    public int NearestMark(float share) => (int)Math.Clamp(MathF.Round(share * Steps), 0, Steps);
}
