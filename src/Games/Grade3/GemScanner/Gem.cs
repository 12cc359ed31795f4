using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.GemScanner;

/// <summary>A gem of equal pieces that pictures a part of a whole, and the two numbers that stand with it.</summary>
public sealed record Gem(FlatShape Shape, int Part, int Whole)
{
    public const string Unknown = "?";

    /// <summary>By gem id.</summary>
    public static readonly FlatShape[] Shapes = [FlatShape.Triangle, FlatShape.Square, FlatShape.Pentagon, FlatShape.Hexagon];

    public string Upper { get; init; } = $"{Whole}";

    public string Lower { get; init; } = $"{Part}";

    public int Pieces => Shape.Corners();

    /// <summary>The pieces that its part takes. Whatever is less than a piece doesn't count.</summary>
    public int Counted => (int)Math.Clamp((long)Part * Pieces / Whole, 0, Pieces);

    /// <summary>The pieces that its part takes, with fractions of a piece.</summary>
    public float Filled => Math.Clamp(Part * Pieces / (float)Whole, 0, Pieces);

    /// <summary>What one piece counts for, as far as its numbers tell.</summary>
    public int? Worth => Upper == $"{Whole}" && Whole % Pieces == 0 ? Whole / Pieces : null;

    public Fraction Fraction => new(Part, Whole);

    /// <summary>The gems that it takes to picture it: two for 7/6.</summary>
    public int Wholes => Math.Max(1, (Part + Whole - 1) / Whole);

    /// <summary>Its part isn't told: the child counts it in the picture.</summary>
    public bool IsUncounted => Lower == "";

    public bool IsAsked => Upper == Unknown || Lower == Unknown;

    /// <param name="countsDark">The part is what stays dark.</param>
    public int Glowing(bool countsDark) => countsDark ? Pieces - Counted : Counted;
}
