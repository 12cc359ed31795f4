using System.Globalization;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade2.RestaurantTables;

public enum Food { Cupcake, Salad, Ham, Sandwich }

/// <summary>What stands on one table.</summary>
/// <param name="Plates">On each lies one piece of food, or stands a box of it.</param>
/// <param name="Each">So many are in a box.</param>
public readonly record struct Serving(int Plates, int Each = 1)
{
    public const int MostPlates = 9, MostPlatesWithScreen = 4;

    public int Total => Plates * Each;

    /// <exception cref="FormatException">It has no such two numbers, or more plates than a table has seats.</exception>
    public static Serving Read(string? text, bool hasScreen)
    {
        int[] numbers = [.. (text ?? "").Split(',').Select(part => int.Parse(part, CultureInfo.InvariantCulture))];
        return numbers switch
        {
            [>= 0 and <= MostPlates and var plates] when !hasScreen => new(plates),
            [>= 0 and <= MostPlatesWithScreen and var plates, > 0 and var each] when hasScreen => new(plates, each),
            _ => throw new FormatException($"No table can be laid with \"{text}\""),
        };
    }

    public string Write(bool hasScreen) => hasScreen ? $"{Plates}, {Each}" : $"{Plates}";
}

public enum Wanted { First, Sum, Difference }

/// <summary>The two tables that a question may ask for. Others are laid beside them.</summary>
public sealed record Order(Serving First, Serving Second, Wanted Wanted)
{
    public const string Prompt = "What is the total number of", HowManyMore = "How many more?";

    /// <summary>The wheels have two digits.</summary>
    private const int Highest = 99;

    private static readonly string[] Types = ["Null", "Add", "Subtract"];

    public int Total => Wanted switch
    {
        Wanted.First => First.Total, Wanted.Sum => First.Total + Second.Total, _ => First.Total - Second.Total,
    };

    /// <summary>"16+9=25", or the total alone.</summary>
    public string Solution => Wanted == Wanted.First ? $"{Total}"
        : $"{First.Total}{(Wanted == Wanted.Sum ? '+' : '-')}{Second.Total}={Total}";

    /// <summary>From level 3 on the food comes in boxes, and a screen on each table tells how many a box holds.</summary>
    public static bool HasScreens(int level) => level > 2;

    public static Order Read(ResponseQuestion_P309 record, int level)
    {
        var first = Serving.Read(record.used_object_1, HasScreens(level));
        var second = Serving.Read(record.used_object_2, HasScreens(level));
        var order = new Order(first, second, (Wanted)Array.IndexOf(Types, record.question_type));
        return Enum.IsDefined(order.Wanted) && order.Total is >= 0 and <= Highest
            ? order
            : throw new FormatException($"The wheels can't answer \"{record.question_type}\" of {first} and {second}");
    }

    public ResponseQuestion_P309 ToRecord(int level, int id = 0) => new()
    {
        id = $"{id}", difficulty = $"{level}", question = Prompt, answer = $"{Total}", question_type = Types[(int)Wanted],
        used_object_1 = First.Write(HasScreens(level)), used_object_2 = Second.Write(HasScreens(level)),
    };

    /// <summary>What is laid on the tables that aren't asked for.</summary>
    public static Serving[] Others(int level, Random random)
    {
        if (!HasScreens(level))
            return [new(random.Between(1, Serving.MostPlates))];
        var (fewest, most) = level < 5 ? (2, 5) : (6, 10);
        Serving Draw() => new(random.Between(1, Serving.MostPlatesWithScreen), random.Between(fewest, most));
        return [Draw(), Draw()];
    }
}
