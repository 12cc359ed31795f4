using System.Globalization;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade4.RefuelTheRobot;

/// <summary>The question as the service sends it: the factors as "14x13", and the first part of each.</summary>
public sealed class ResponseQuestion_P259 : ResponseQuestion
{
    public string? question_param_1 { get; set; }
    public string? question_param_2 { get; set; }
}

/// <summary>A factor in two parts: 14 = 10 + 4.</summary>
public readonly record struct Split(int First, int Rest)
{
    public int Whole => First + Rest;

    public int this[int part] => part == 0 ? First : Rest;
}

/// <summary>Two factors in two parts each, and so four products that make up theirs.</summary>
public sealed record AreaModel(Split A, Split B) : IQuestion<ResponseQuestion_P259>
{
    private const int MostDigits = 4;

    public int Total => A.Whole * B.Whole;

    /// <summary>Throws over a question that can't be shown or entered; the host then says a kind word and leads back.</summary>
    public static AreaModel Read(ResponseQuestion_P259 record)
    {
        var model = record.question?.Split('x') is [var a, var b]
            ? new AreaModel(Part(a, record.question_param_1), Part(b, record.question_param_2))
            : throw new FormatException($"\"{record.question}\" isn't a product of two numbers");
        return model.Total < Math.Pow(10, MostDigits) ? model : throw new FormatException($"{model.Total} has too many digits");

        static Split Part(string whole, string? first) =>
            int.TryParse(whole, CultureInfo.InvariantCulture, out var number)
            && int.TryParse(first, CultureInfo.InvariantCulture, out var part) && part > 0 && part < number
                ? new(part, number - part)
                : throw new FormatException($"\"{whole}\" has no part \"{first}\"");
    }

    public ResponseQuestion_P259 ToRecord() => new()
    {
        question = $"{A.Whole}x{B.Whole}", answer = $"{Total}", difficulty = "1",
        question_param_1 = $"{A.First}", question_param_2 = $"{B.First}",
    };
}

/// <summary>The rectangle: one factor is its width, the other its height. Cells count from the left upper one, row by row.</summary>
public readonly record struct AreaGrid(Split Across, Split Down)
{
    public const int Cells = 4;

    public (int Down, int Across) Factors(int cell) => (Down[cell / 2], Across[cell % 2]);

    public int Product(int cell) => Factors(cell) is var (down, across) ? down * across : 0;

    /// <summary>The four products, and for the first part of each factor a wrong one.</summary>
    public IReadOnlyList<int> Options(Random random)
    {
        const int fewest = 12, most = 39;
        var options = Enumerable.Range(0, Cells).Select(Product).ToList();
        foreach (var part in new[] { Across.First, Down.First })
            // It could be a product too, and then lie in a cell as a second right one.
            options.Add(random.Until(dice => dice.Between(fewest, most) * part, wrong => !options.Contains(wrong)));
        return options;
    }

    /// <summary>How much of a side the first part takes. The smaller one keeps the room that two chips need.</summary>
    public static float Share(Split side)
    {
        const float larger = 0.72f;
        return Relations.Between(side.First, side.Rest) switch { Relation.More => larger, Relation.Equal => 0.5f, _ => 1 - larger };
    }
}
