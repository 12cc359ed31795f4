using System.Globalization;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Kindergarten.AnimalCounting;

public enum Kind { Bear, Rabbit, Lion, Alien }

/// <summary>One question: how many creatures of the asked kind there are, and how many of two other kinds.</summary>
public sealed record Herd(int Asked, int Second, int Third) : IQuestion<ResponseQuestion_P299>
{
    public const int Spots = 12;

    /// <summary>Throws over a question whose creatures can't all be counted.</summary>
    public static Herd Read(ResponseQuestion_P299 record)
    {
        var herd = new Herd(Count(record.answer), Count(record.question_param_1), Count(record.question_param_2));
        return herd.Asked <= Spots ? herd : throw new FormatException($"Question {record.id} asks for more than {Spots} creatures");

        static int Count(string? text) => int.Parse(text ?? "", NumberStyles.AllowLeadingWhite | NumberStyles.AllowTrailingWhite,
            CultureInfo.InvariantCulture);
    }

    public ResponseQuestion_P299 ToRecord() => new()
    {
        difficulty = "1", question = $"{Asked},{Second}+{Third}", answer = $"{Asked}",
        question_param_1 = $"{Second}", question_param_2 = $"{Third}",
    };

    /// <summary>Draws three kinds and deals them to the spots. Where those run out, the last kinds stay away.</summary>
    public Gathering Gather(Random dice)
    {
        var kinds = dice.Shuffled(Enum.GetValues<Kind>());
        var comers = Enumerable.Repeat<Kind?>(kinds[0], Asked).Concat(Enumerable.Repeat<Kind?>(kinds[1], Math.Min(Second, Spots)))
            .Concat(Enumerable.Repeat<Kind?>(kinds[2], Math.Min(Third, Spots))).Concat(new Kind?[Spots]);
        return new(kinds[0], dice.Shuffled(comers.Take(Spots)));
    }
}

/// <param name="OnSpots">Who stands on each spot, if anybody.</param>
public sealed record Gathering(Kind Asked, IReadOnlyList<Kind?> OnSpots);

public static class Kinds
{
    /// <summary>The term of the question.</summary>
    public static string Asking(this Kind kind) => $"{kind.SpokenQuestion()} are there?";

    public static string SpokenQuestion(this Kind kind) => kind switch
    {
        Kind.Bear => "How many orange bears",
        Kind.Rabbit => "How many purple rabbits",
        Kind.Lion => "How many yellow lions",
        _ => "How many green creatures",
    };
}
