using Tolvik.Game.Framework;

namespace Tolvik.Games.Kindergarten.ShapeFinder;

public enum Shape { Circle, Triangle, Square, Rectangle, Heart, Star }

/// <summary>Something that lies in the house, as a record names it.</summary>
public sealed record Thing(string Code, string SpotId)
{
    /// <summary>In the order of <see cref="ShapeFinder.Shape"/>.</summary>
    private static readonly string[] Codes = ["C", "T", "S", "R", "H", "ST"];

    public Thing(Shape shape, Spot spot) : this(Codes[(int)shape], $"{spot.Id}") { }

    /// <summary>A circle stands in for an unknown code.</summary>
    public Shape Shape => (Shape)Math.Max(0, Array.IndexOf(Codes, Code));

    public Spot Spot => FloorPlan.SpotOf(SpotId);

    public static Thing Read(string? text) => text?.Replace(" ", "").Split(',') is [var code, var spot, ..]
        ? new(code, spot)
        : throw new FormatException($"\"{text}\" names no shape and spot");

    public override string ToString() => $"{Code},{SpotId}";
}

/// <summary>What a kid asks for: a shape, and from level 2 on where it lies. All three are terms.</summary>
public sealed record Wish(string ShapeName, string? Word = null, string? Landmark = null)
{
    public Shape? Shape => Enum.TryParse<Shape>(ShapeName, ignoreCase: true, out var shape) && Enum.IsDefined(shape) ? shape : null;

    public static Wish Read(string? text) => text?.Split(',') switch
    {
        [{ Length: > 0 } shape] => new(shape),
        [var shape, var word, var landmark, ..] => new(shape, word, landmark),
        _ => throw new FormatException($"\"{text}\" is no wish"),
    };

    public override string ToString() => Word is null ? ShapeName : $"{ShapeName},{Word},{Landmark}";
}

/// <summary>One question: three wishes and six things, of which the first three fulfil them in order.</summary>
public sealed record Search(Wish[] Wishes, Thing[] Things) : IQuestion<ResponseQuestion_P274>
{
    public const int Kids = 3;

    public static Search Tutorial => new(
        [new("Square"), new("Rectangle"), new("Star")],
        [new("S", "1"), new("R", "12"), new("ST", "25"), new("H", "19"), new("C", "24"), new("T", "13")]);

    /// <summary>Reads the keys of either build.</summary>
    public static Search Read(ResponseQuestion_P274 record) => record.question_1 is null
        ? Read([record.Question_1, record.Question_2, record.Question_3],
            [record.AnswerOption_1, record.AnswerOption_2, record.AnswerOption_3],
            [record.WrongAnswer_1, record.WrongAnswer_2, record.WrongAnswer_3])
        : Read([record.question_1, record.question_2, record.question_3],
            [record.answer_option_1, record.answer_option_2, record.answer_option_3],
            [record.wrong_answer_1, record.wrong_answer_2, record.wrong_answer_3]);

    public bool Pleases(int kid, Thing? given) => given == Things[kid];

    public ResponseQuestion_P274 ToRecord()
    {
        var (wishes, things) = (Array.ConvertAll(Wishes, wish => $"{wish}"), Array.ConvertAll(Things, thing => $"{thing}"));
        var small = Array.ConvertAll(wishes, wish => wish.ToLowerInvariant());
        return new()
        {
            difficulty = "1",
            question_1 = wishes[0], question_2 = wishes[1], question_3 = wishes[2],
            answer_option_1 = things[0], answer_option_2 = things[1], answer_option_3 = things[2],
            wrong_answer_1 = things[3], wrong_answer_2 = things[4], wrong_answer_3 = things[5],
            Question_1 = small[0], Question_2 = small[1], Question_3 = small[2],
            AnswerOption_1 = things[0], AnswerOption_2 = things[1], AnswerOption_3 = things[2],
            WrongAnswer_1 = things[3], WrongAnswer_2 = things[4], WrongAnswer_3 = things[5],
        };
    }

    private static Search Read(string?[] wishes, string?[] answers, string?[] others) =>
        new([.. wishes.Select(Wish.Read)], [.. answers.Concat(others).Select(Thing.Read)]);
}
