using Tolvik.Game.Framework;

namespace Tolvik.Games.Kindergarten.StarCounting;

/// <summary>One question: so many stars fall.</summary>
public sealed record Starfall(int Stars)
{
    /// <summary>The counter goes no higher.</summary>
    public const int MostStars = 20;

    /// <summary>Throws over a question that the counter can't answer.</summary>
    public static Starfall Read(ResponseQuestion_P275 record) =>
        WholeNumber.Read(record.question) is <= MostStars and var stars
            ? new(stars)
            : throw new FormatException($"Question {record.id} is no number of stars up to {MostStars}");

    public ResponseQuestion_P275 ToRecord(int id = 0, int level = 1) =>
        new() { id = $"{id}", question = $"{Stars}", answer = $"{Stars}", difficulty = $"{level}" };

    public Counted Judge(int counter) => counter == Stars ? Counted.Right : counter > Stars ? Counted.TooMany : Counted.TooFew;
}

public enum Counted { Right, TooFew, TooMany }
