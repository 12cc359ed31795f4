using System.Globalization;
using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade2.JunkYard;

/// <summary>The answer is the wanted length; <see cref="answer_option"/> says among how many pieces it lies.</summary>
public sealed class ResponseQuestion_P227 : ResponseQuestion
{
    public string? answer_option { get; set; }
}

/// <param name="Length">What is asked for.</param>
/// <param name="Pieces">2 to 4.</param>
public readonly record struct WantedLength(int Length, int Pieces) : IQuestion<ResponseQuestion_P227>
{
    public const string Prompt = "Pick the correct junk by estimating the length";

    public const int MostPieces = 4;

    /// <summary>Lengths at a level, both ends included.</summary>
    public static (int Shortest, int Longest) RangeAt(int level) => level switch { 1 => (2, 7), 2 => (3, 9), _ => (5, 14) };

    /// <summary>How many pieces a level deals.</summary>
    public static int PiecesAt(int level, Random random) =>
        level switch { < 3 => random.Between(2, 3), 3 => 3, 4 => random.Between(3, 4), _ => MostPieces };

    /// <exception cref="FormatException">No pieces can be dealt for it.</exception>
    public static WantedLength Read(ResponseQuestion_P227 record) =>
        int.TryParse(record.answer, CultureInfo.InvariantCulture, out var length) && length is > 0 and <= 20
        && int.TryParse(record.answer_option, CultureInfo.InvariantCulture, out var pieces) && pieces is >= 2 and <= MostPieces
            ? new(length, pieces)
            : throw new FormatException($"No junk can be dealt for {record.answer} among {record.answer_option}");

    public ResponseQuestion_P227 ToRecord() => new()
    {
        difficulty = "1", question = Prompt, answer = $"{Length}", answer_option = $"{Pieces}",
    };

    /// <summary>The lengths of all pieces, each in its place. None is less than 2 from the wanted one, and no two are alike.</summary>
    public int[] Deal(int level, Random random)
    {
        var (shortest, longest) = RangeAt(level);
        var lengths = new List<int> { Length };
        while (lengths.Count < Pieces)
        {
            var wanted = Length;
            lengths.Add(random.Until(
                dice => dice.Between(shortest, longest),
                length => Math.Abs(length - wanted) >= 2 && !lengths.Contains(length)));
        }
        return random.Shuffled(lengths);
    }

    /// <summary>The length of the thing to compare with: never the wanted one.</summary>
    public int DealReference(int level, Random random)
    {
        var (wanted, (shortest, longest)) = (Length, RangeAt(level));
        return random.Until(dice => dice.Between(shortest, longest), length => length != wanted);
    }
}
