using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade3.HouseBuilder;

/// <summary>What a builder asks about a figure on a blueprint.</summary>
public abstract record Plan
{
    /// <summary>The wheels have two digits.</summary>
    public const int LargestAnswer = 99;

    public abstract int Answer { get; }

    /// <summary>The plain sum that gives the answer: "3x4+2x2".</summary>
    public abstract string Working { get; }

    /// <summary>Stands behind the answer: " m" for metres.</summary>
    public virtual string Unit => "";

    /// <summary>0 where nothing is given: empty, "0" or "?".</summary>
    protected static int Number(string? text) => WholeNumber.Read(text) ?? 0;

    /// <summary>The first rectangle of a record, with the side that it leaves out. Its area gives that one away.</summary>
    protected static (Block Block, Side Missing) FirstOf(ResponseQuestion_Construction record)
    {
        var (width, length, area) = (Number(record.question_width_a), Number(record.question_length_a), Number(record.question_area_a));
        return (width, length) switch
        {
            ( > 0, > 0) => (new(width, length), Side.None),
            (0, > 0) when area > 0 && area % length == 0 => (new(area / length, length), Side.Width),
            ( > 0, 0) when area > 0 && area % width == 0 => (new(width, area / width), Side.Length),
            _ => throw NoAnswer(record),
        };
    }

    /// <summary>The second one, if the record has both its sides.</summary>
    protected static Block? SecondOf(ResponseQuestion_Construction record) =>
        new Block(Number(record.question_width_b), Number(record.question_length_b)) is { Width: > 0, Length: > 0 } block ? block : null;

    /// <summary>
    /// Throws where the record's own answer isn't that of its figure, or can't be dialled. The host then leads back with a kind word.
    /// </summary>
    protected static T Checked<T>(T plan, ResponseQuestion record) where T : Plan =>
        plan.Answer is > 0 and <= LargestAnswer && plan.Answer == Number(record.answer) ? plan : throw NoAnswer(record);

    protected static FormatException NoAnswer(ResponseQuestion record) => new($"Question {record.id} has no answer on its blueprint");
}

public enum Side { None, Width, Length }

/// <summary>A rectangle, in metres or in tiles.</summary>
/// <param name="Width">Across.</param>
/// <param name="Length">Upwards.</param>
public readonly record struct Block(int Width, int Length)
{
    public int Area => Width * Length;

    public string AreaSum => $"{Width}x{Length}";
}
