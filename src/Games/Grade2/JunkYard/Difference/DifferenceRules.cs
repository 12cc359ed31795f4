using System.Globalization;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade2.JunkYard;

/// <summary>One item's length in two units: "phone" with "transistor", "frame" with "soda", or two of "cm", "in" and "ft".</summary>
public sealed class ResponseQuestion_P240 : ResponseQuestion
{
    public string? question_unit { get; set; }
    public string? answer_1 { get; set; }
    public string? answer_1_unit { get; set; }
    public string? answer_2 { get; set; }
    public string? answer_2_unit { get; set; }
}

/// <summary>What an item is measured with.</summary>
/// <param name="Size">In units of the stage, where an item is drawn at its natural size.</param>
/// <param name="Thing">What lies in a row; null for the marks of a ruler.</param>
public sealed record JunkUnit(string Name, float Size, Measure? Thing = null)
{
    public static JunkUnit Phone { get; } = new("phone", 50, Measure.Phone);
    public static JunkUnit Transistor { get; } = new("transistor", 25, Measure.Transistor);
    public static JunkUnit Frame { get; } = new("frame", 60, Measure.Frame);
    public static JunkUnit Soda { get; } = new("soda", 20, Measure.Soda);
    public static JunkUnit Centimeter { get; } = new("cm", 50);
    public static JunkUnit Inch { get; } = new("in", 127);
    public static JunkUnit Foot { get; } = new("ft", 1524);

    private static readonly JunkUnit[] All = [Phone, Transistor, Frame, Soda, Centimeter, Inch, Foot];

    /// <summary>As a word after a number; also a translation key.</summary>
    public string Words => Thing is null ? Name : $"{Name}s";

    /// <summary>"1 phone", "2 phones".</summary>
    public string Tell(int count) => $"{count} {Localiser.Translate(count == 1 ? Name : Words)}";

    /// <summary>As a heading; also a translation key.</summary>
    public string ToolName => Name switch
    {
        "cm" => "Cm ruler",
        "in" => "Inch ruler",
        "ft" => "Foot ruler",
        _ => char.ToUpperInvariant(Name[0]) + Name[1..],
    };

    public static JunkUnit? Find(string? name) => Array.Find(All, unit => unit.Name == name);
}

/// <summary>The same length twice.</summary>
public sealed record JunkLengths(int First, JunkUnit FirstUnit, int Second, JunkUnit SecondUnit) : IQuestion<ResponseQuestion_P240>
{
    public const string Prompt = "Input the lengths of this item!";

    /// <summary>What the dials go up to.</summary>
    public const int Highest = 102;

    public const float RulerLength = 700;

    /// <summary>What a row to measure with has; a shorter item leaves room for all of them.</summary>
    public const int ThingsInRow = 3;

    /// <summary>A row that goes on beyond a short item may reach up to the question, so that the item is as large as can be.</summary>
    private const float LongestRow = 810;

    /// <summary>How many times its natural size the item and all that measures it is drawn.</summary>
    public float Scale => ScaleOn(FirstUnit.Thing is not null && First < ThingsInRow ? LongestRow : RulerLength, ThingsInRow);

    public float Length => First * FirstUnit.Size * Scale;

    /// <summary>
    /// The same where there is this much room. Rulers take all of it: they go on beyond the item and have a number there, so their last
    /// number is no answer.
    /// </summary>
    public float ScaleOn(float room, int leastThings) => FirstUnit.Thing is null
        ? (room - RulerScale.BeforeEdge) / MathF.Max((First + 1) * FirstUnit.Size, (Second + 1) * SecondUnit.Size)
        : room / (Math.Max(leastThings, First) * FirstUnit.Size);

    /// <summary>The second length ends within a quarter of a mark, so that nobody has to guess.</summary>
    public bool IsPlain => MathF.Abs(First * FirstUnit.Size / SecondUnit.Size - Second) <= 0.25f;

    /// <summary>Inches and centimetres hardly ever end at the same mark.</summary>
    public bool IsExact => First * FirstUnit.Size == Second * SecondUnit.Size;

    /// <summary>One of the rulers shows whole feet, so the inches are numbered in steps that meet them.</summary>
    public bool HasFeet => FirstUnit == JunkUnit.Foot || SecondUnit == JunkUnit.Foot;

    /// <summary>The length in the first unit, rounded to whole ones of the second.</summary>
    public static JunkLengths Of(int first, JunkUnit firstUnit, JunkUnit secondUnit) =>
        new(first, firstUnit, (int)MathF.Round(first * firstUnit.Size / secondUnit.Size), secondUnit);

    /// <exception cref="FormatException">The units are unknown, or the dials can't give the answer.</exception>
    public static JunkLengths Read(ResponseQuestion_P240 record) =>
        (JunkUnit.Find(record.answer_1_unit), JunkUnit.Find(record.answer_2_unit)) is ({ } first, { } second)
        && Number(record.answer_1) is > 0 and <= Highest and var one && Number(record.answer_2) is > 0 and <= Highest and var other
            ? new(one, first, other, second)
            : throw new FormatException(
                $"Nobody can set {record.answer_1} {record.answer_1_unit} and {record.answer_2} {record.answer_2_unit}");

    /// <summary>As the record keeps it: "2 phone + 4 transistor".</summary>
    public string Answer(int first, int second) => $"{first} {FirstUnit.Name} + {second} {SecondUnit.Name}";

    public ResponseQuestion_P240 ToRecord() => new()
    {
        difficulty = "1", question = Prompt, answer = "0",
        answer_1 = $"{First}", answer_1_unit = FirstUnit.Name, answer_2 = $"{Second}", answer_2_unit = SecondUnit.Name,
    };

    /// <summary>Rounded to a whole number. A half goes to the even neighbour.</summary>
    private static int Number(string? text) =>
        double.TryParse(text, CultureInfo.InvariantCulture, out var number) && Math.Abs(number) < 1000 ? (int)Math.Round(number) : 0;
}
