using Tolvik.Game.Framework;

namespace Tolvik.Games.Kindergarten.TenFrames;

/// <summary>One question: so many cells shall be lit in the two frames together, however they are spread.</summary>
public sealed record CellOrder(int Cells, bool IsWord = false)
{
    public const int Columns = 2, Rows = 5, FrameCells = Columns * Rows, MostCells = 2 * FrameCells;

    private const int FirstWord = 11, MostOfAFew = 5;

    /// <summary>The number as digits, or as a word that is translated before it is shown.</summary>
    public string Text => IsWord ? WholeNumber.Words[Cells] : $"{Cells}";

    /// <summary>Throws over a question that the frames can't show.</summary>
    public static CellOrder Read(ResponseQuestion_P280 record)
    {
        if (WholeNumber.Words.ToList().IndexOf(record.question ?? "") is >= FirstWord and var word)
            return new(word, IsWord: true);
        return WholeNumber.Read(record.question) is <= MostCells and var cells
            ? new(cells)
            : throw new FormatException($"Question {record.id} is no number of cells up to {MostCells}");
    }

    public ResponseQuestion_P280 ToRecord(int id = 0, int level = 1) =>
        new() { id = $"{id}", question = Text, answer = $"{Cells}", difficulty = $"{level}" };

    /// <summary>How many cells of the left frame are lit from the start. They can't be put out, so they are never too many.</summary>
    public int DrawGreyCells(string? difficulty, Random dice) =>
        Math.Min(Cells, difficulty switch { "1" or "3" => FrameCells, "2" or "4" => dice.Between(1, MostOfAFew), _ => 0 });

    public bool IsMetBy(int left, int right) => left + right == Cells;
}
