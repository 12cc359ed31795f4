using System.Numerics;

namespace Tolvik.Games.Grade3.HexagonEquations;

/// <summary>
/// The seven places of the board, numbered from 1. Row by row these are 1 2, 4 3 5 and 7 6, so 3 lies in the middle and
/// touches all others.
/// </summary>
public static class HexagonPlaces
{
    public const int Count = 7;

    /// <summary>The height between two rows, where neighbours are 1 apart: the sine of 60 degrees.</summary>
    public const float Row = 0.866f;

    /// <summary>By its letter from "a" on, a way from place 1 through all of them.</summary>
    private static readonly string[] Ways =
    [
        "1234765", "1235674", "1253476", "1253674", "1256347", "1256734", "1256743", "1325674",
        "1347652", "1432567", "1437652", "1473256", "1473652", "1476325", "1476523", "1476532",
    ];

    private static readonly Vector2[] Middles =
        [new(-0.5f, Row), new(0.5f, Row), new(0, 0), new(-1, 0), new(1, 0), new(0.5f, -Row), new(-0.5f, -Row)];

    public static string Codes { get; } = string.Concat(Enumerable.Range(0, Ways.Length).Select(way => (char)('a' + way)));

    /// <summary>From the board's middle, in distances between neighbours, y up.</summary>
    public static Vector2 MiddleOf(int place) => Middles[place - 1];

    public static bool CheckIsLinkable(int one, int other) =>
        one != other && IsPlace(one) && IsPlace(other) && Vector2.Distance(MiddleOf(one), MiddleOf(other)) < 1.1f;

    /// <exception cref="FormatException">No way has this letter.</exception>
    public static int[] ReturnHexagonArrangement(string? code) =>
        code is [var letter] && Codes.IndexOf(letter) is >= 0 and var way
            ? [.. Ways[way].Select(place => place - '0')]
            : throw new FormatException($"No way over the board is called \"{code}\"");

    private static bool IsPlace(int place) => place is >= 1 and <= Count;
}
