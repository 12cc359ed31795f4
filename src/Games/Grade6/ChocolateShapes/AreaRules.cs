using System.Text.RegularExpressions;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.ChocolateShapes;

public enum P330_ShapeEnum
{
    UNKNOWN, RIGHTTRI, ISOSCELESTRI, IRREGULARTRI, PARALLELOGRAM, TRAPEZIUM, KITES, PENTAGON, HEXAGON, TRIANGLEMINUS, RECTANGLEMINUSTRI,
    RECTANGLEMINUSRECT,
}

/// <summary>A shape with its measures, and how much chocolate fills it.</summary>
public sealed partial record AreaTask(P330_ShapeEnum Shape, int Area, string H1, string W1, string H2 = "", string W2 = "")
    : IQuestion<ResponseQuestion_P330>
{
    /// <summary>The shapes by level and by the name that a question gives.</summary>
    private static readonly Dictionary<string, P330_ShapeEnum> stringToEnum = new()
    {
        ["1_Right-angled Triangle"] = P330_ShapeEnum.RIGHTTRI,
        ["1_Isosceles Triangle"] = P330_ShapeEnum.ISOSCELESTRI,
        ["1_Irregular Triangle"] = P330_ShapeEnum.IRREGULARTRI,
        ["2_Parallelogram"] = P330_ShapeEnum.PARALLELOGRAM,
        ["2_Trapezium"] = P330_ShapeEnum.TRAPEZIUM,
        ["2_Kites"] = P330_ShapeEnum.KITES,
        ["3_Pentagons"] = P330_ShapeEnum.PENTAGON,
        ["3_Hexagons"] = P330_ShapeEnum.HEXAGON,
        ["4_Triangles"] = P330_ShapeEnum.TRIANGLEMINUS,
        ["5_Triangles"] = P330_ShapeEnum.RECTANGLEMINUSTRI,
        ["5_Rectangles"] = P330_ShapeEnum.RECTANGLEMINUSRECT,
    };

    /// <summary>How the area is worked out, as in "6x4÷2"; empty where a measure isn't a whole number.</summary>
    public string Working => WorkingOf(Shape, Number(H1), Number(W1), Number(H2), Number(W2));

    /// <summary>The working with its result; empty where there is none.</summary>
    public string Solved => Working == "" ? "" : $"{Working}={Area}";

    /// <exception cref="FormatException">No such shape at this level, or an area that the valve can't give.</exception>
    public static AreaTask Read(ResponseQuestion_P330 record, int level) =>
        stringToEnum.TryGetValue($"{level}_{record.question}", out var shape)
        && int.TryParse(record.answer, out var area) && area > 0 && $"{area}" == record.answer
            ? new(shape, area, record.hVar1 ?? "", record.wVar1 ?? "", record.hVar2 ?? "", record.wVar2 ?? "")
            : throw new FormatException($"Question {record.id} has no shape of level {level} with a whole area");

    /// <summary>The measures are in centimetres. A shape without the second ones has 0 there.</summary>
    /// <returns>Null where the area isn't a whole number.</returns>
    public static AreaTask? Of(P330_ShapeEnum shape, int h1, int w1, int h2 = 0, int w2 = 0) =>
        Arithmetic.Evaluate(WorkingOf(shape, h1, w1, h2, w2)) is { IsWhole: true, Whole: > 0 and var area }
            ? new(shape, area, Text(h1), Text(w1), Text(h2), Text(w2))
            : null;

    public ResponseQuestion_P330 ToRecord() => new()
    {
        question = stringToEnum.First(entry => entry.Value == Shape).Key[2..], answer = $"{Area}",
        hVar1 = H1, wVar1 = W1, hVar2 = H2, wVar2 = W2,
    };

    /// <summary>A measure as a number; null where it isn't a whole one.</summary>
    public static int? Number(string measure) =>
        Whole().Match(measure) is { Success: true } match ? int.Parse(match.Groups[1].Value) : null;

    private static string WorkingOf(P330_ShapeEnum shape, int? h1, int? w1, int? h2, int? w2) => (shape, h1, w1, h2, w2) switch
    {
        (_, null, _, _, _) or (_, _, null, _, _) => "",
        (P330_ShapeEnum.RIGHTTRI or P330_ShapeEnum.ISOSCELESTRI, _, _, _, _) => $"{w1}x{h1}÷2",
        (P330_ShapeEnum.PARALLELOGRAM, _, _, _, _) => $"{w1}x{h1}",
        (P330_ShapeEnum.IRREGULARTRI, _, _, _, not null) => $"({w1}+{w2})x{h1}÷2",
        // The lower side is longer by the same piece at both ends.
        (P330_ShapeEnum.TRAPEZIUM, _, _, _, not null) => $"({w1}+{w1 + 2 * w2})x{h1}÷2",
        (P330_ShapeEnum.KITES, _, _, not null, _) => $"{w1}x({h1}+{h2})÷2",
        (P330_ShapeEnum.PENTAGON, _, _, not null, _) => $"{w1}x{h1}+{w1}x{h2}÷2",
        // The roof and the floor are a triangle each.
        (P330_ShapeEnum.HEXAGON, _, _, not null, _) => $"{w1}x{h1}+{w1}x{h2}",
        (P330_ShapeEnum.TRIANGLEMINUS, _, _, not null, not null) => $"{w1}x{h1}÷2-{w2}x{h2}÷2",
        (P330_ShapeEnum.RECTANGLEMINUSTRI, _, _, not null, not null) => $"{w1}x{h1}-{w2}x{h2}÷2",
        (P330_ShapeEnum.RECTANGLEMINUSRECT, _, _, not null, not null) => $"{w1}x{h1}-{w2}x{h2}",
        _ => "",
    };

    private static string Text(int measure) => measure == 0 ? "" : $"{measure} cm";

    [GeneratedRegex(@"^([0-9]{1,4})( ?cm)?$")]
    private static partial Regex Whole();
}
