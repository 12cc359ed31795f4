namespace Tolvik.Games.Grade3.AddThemUp;

/// <summary>One question: what lies on a square tray.</summary>
/// <param name="Size">Cells along each side.</param>
public sealed record FoodTray(int Size, IReadOnlyList<FoodPiece> Pieces)
{
    public const int Customers = 4, MostPieces = 5;

    public int Total => Pieces.Sum(piece => piece.Count);

    /// <summary>"2+3+4": what is to be added.</summary>
    public string Sum => string.Join('+', Pieces.Select(piece => piece.Count));

    /// <summary>Throws over a tray whose foods can't be counted, or don't make the answer.</summary>
    public static FoodTray Read(ResponseQuestionsP113 record)
    {
        var level = record.Level() ?? 0;
        var tray = new FoodTray(SizeAt(level), [.. record.pieces.OfType<string>().Where(text => text.Length > 0).Select(FoodPiece.Read)]);
        return tray.Pieces.Count > 0 && tray.HasRoom && record.answer == $"{tray.Total}"
            ? tray
            : throw new FormatException($"Question {record.id} has no tray with {record.answer} foods: {string.Join(' ', record.pieces)}");
    }

    public static int SizeAt(int level) => level switch
    {
        1 => 3,
        2 => 4,
        >= 3 and <= 5 => 5,
        _ => throw new FormatException($"There is no tray for level {level}"),
    };

    /// <summary>Each food has a cell of its own.</summary>
    public bool HasRoom
    {
        get
        {
            var cells = Pieces.SelectMany(piece => piece.Cells).ToList();
            return cells.Distinct().Count() == cells.Count && cells.TrueForAll(cell => cell.Column < Size && cell.Row < Size);
        }
    }

    /// <summary>The customers' numbers from left to right: the answer, and three that differ from it and from each other.</summary>
    public static IReadOnlyList<int> DealNumbers(int answer, Random dice)
    {
        int[] numbers = answer switch
        {
            <= 10 => [answer, dice.Next(answer + 1, 15), dice.Next(0, answer), dice.Next(15, 26)],
            < 20 => [answer, dice.Next(answer + 1, 22), dice.Next(0, 10), dice.Next(22, 30)],
            _ => [answer, dice.Next(answer + 1, 30), dice.Next(0, 10), dice.Next(10, 20)],
        };
        var first = dice.Next(Customers);
        return [.. numbers[first..], .. numbers[..first]];
    }

    public ResponseQuestionsP113 ToRecord(int level) =>
        new() { difficulty = $"{level}", answer = $"{Total}", pieces = [.. Pieces.Select(piece => $"{piece}")] };
}
