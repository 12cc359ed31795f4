namespace Tolvik.Games.Grade3.AddThemUp;

/// <summary>Foods of one kind, side by side or one below the other.</summary>
/// <param name="Column">Of the first food, from 0 at the left.</param>
/// <param name="Row">From 0 at the top.</param>
public sealed record FoodPiece(int Column, int Row, int Count, bool IsUpright)
{
    public const int Fewest = 2, Most = 5;

    /// <summary>A row of cells has five letters, also on a smaller tray.</summary>
    private const int LettersInRow = 5;

    /// <summary>"1n" is a row of n foods, "n1" a column.</summary>
    private static readonly string[] Codes = ["12", "13", "14", "15", "21", "31", "41", "51"];

    public IEnumerable<(int Column, int Row)> Cells =>
        Enumerable.Range(0, Count).Select(i => IsUpright ? (Column, Row + i) : (Column + i, Row));

    /// <summary>The place in <see cref="FoodArt.Foods"/>: each code has a food of its own.</summary>
    public int Kind => Count - Fewest + (IsUpright ? Codes.Length / 2 : 0);

    /// <summary>
    /// The letter of its first cell and a code, in any order: "b31" is a column of three from the second cell down. Without a
    /// letter it begins in the first.
    /// </summary>
    public static FoodPiece Read(string text)
    {
        var letter = text.ToUpperInvariant().Where(sign => sign is >= 'A' and <= 'Y').DefaultIfEmpty('A').Min() - 'A';
        var found = Array.Find(Codes, code => text.Contains(code, StringComparison.Ordinal))
            ?? throw new FormatException($"\"{text}\" names no food");
        return new(letter % LettersInRow, letter / LettersInRow, Math.Max(found[0], found[1]) - '0', IsUpright: found[1] == '1');
    }

    public override string ToString() => $"{(char)('A' + Column + LettersInRow * Row)}{Codes[Kind]}";
}
