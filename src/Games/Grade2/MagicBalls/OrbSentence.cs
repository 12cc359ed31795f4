namespace Tolvik.Games.Grade2.MagicBalls;

/// <summary>A number of a sentence. Its colour is null where its orbs don't agree; a negative value is none.</summary>
public readonly record struct OrbTerm(string? Color, int Value);

/// <summary>Two numbers and what they make. The colours do the same: yellow 73 + red 275 = orange 348.</summary>
public sealed record OrbSentence(OrbTerm A, string Sign, OrbTerm B, string NextSign, OrbTerm C)
{
    public IReadOnlyList<OrbTerm> Terms => [A, B, C];

    public IReadOnlyList<string> Signs => [Sign, NextSign];

    public bool NumbersFit => Parts.First.Value >= 0 && Parts.Second.Value >= 0
        && Parts.First.Value + Parts.Second.Value == Parts.Whole.Value;

    public bool ColorsFit => Parts.Whole.Color is not null && Orb.Mix(Parts.First.Color, Parts.Second.Color) == Parts.Whole.Color;

    /// <summary>The side that is worked out, and what the other side says.</summary>
    public (OrbTerm First, bool Adds, OrbTerm Second, OrbTerm Said) Work =>
        Sign == "=" ? (B, NextSign == "+", C, A) : (A, Sign == "+", B, C);

    /// <summary>What is added, and what it makes. A subtraction is read backwards.</summary>
    public (OrbTerm First, OrbTerm Second, OrbTerm Whole) Parts => (Sign, NextSign) switch
    {
        ("=", "+") => (B, C, A),
        ("=", _) => (A, C, B),
        ("+", _) => (A, B, C),
        _ => (C, B, A),
    };

    public override string ToString() => $"{A.Value}{Sign}{B.Value}{NextSign}{C.Value}";
}
