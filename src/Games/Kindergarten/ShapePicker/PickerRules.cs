using System.Globalization;
using System.Text.RegularExpressions;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Kindergarten.ShapePicker;

/// <summary>One question: what the customer says, the item that is meant, and two others.</summary>
public sealed partial record ShapeOrder(string Sentence, ShapeType Wanted, ShapeType Second, ShapeType Third)
    : IQuestion<ResponseQuestion_P289>
{
    private const float Shrunk = 0.6f;

    /// <summary>What can be said aloud. Of several in one sentence the first of this list is.</summary>
    private static readonly string[] Phrases =
    [
        "flat shape", "solid shape", "circle", "rectangle", "square", "triangle", "cube", "cuboid", "pyramid", "cylinder",
        "2 sides", "3 corners", "3 edges", "3 sides", "3 vertices", "4 corners", "4 edges", "4 sides", "4 vertices",
        "5 corners", "5 sides", "5 vertices", "6 sides", "8 corners", "8 edges", "8 vertices", "12 edges",
    ];

    public ShapeType[] Options => [Wanted, Second, Third];

    public bool WantsBiggest => Sentence.Contains("biggest", StringComparison.Ordinal);

    public bool WantsSmallest => !WantsBiggest && Sentence.Contains("smallest", StringComparison.Ordinal);

    /// <summary>How many corners, or else sides or edges, the sentence asks for; null where it counts nothing.</summary>
    public (int Number, bool OfCorners)? Count => Counting().Match(Sentence) is { Success: true, Groups: var words }
        ? (int.Parse(words[1].Value, CultureInfo.InvariantCulture), words[2].Value is "corners" or "vertices")
        : null;

    public bool CountsCorners => Count is { OfCorners: true };

    public bool ComparesSizes => WantsBiggest || WantsSmallest;

    /// <summary>The spoken lines that follow "The customer wants".</summary>
    public IEnumerable<string> Lines
    {
        get
        {
            if (ComparesSizes)
                yield return WantsBiggest ? "the biggest one" : "the smallest one";
            if (Array.Find(Phrases, phrase => Sentence.Contains(phrase, StringComparison.Ordinal)) is { } said)
                yield return char.IsDigit(said[0]) ? $"a shape with {said}" : said.Contains(' ') ? $"a {said}" : said;
        }
    }

    public static ShapeOrder Read(ResponseQuestion_P289 record) => new(
        record.question ?? throw new FormatException($"Question {record.id} has no text"),
        ShapeTypes.Read(record.answer_options[0]), ShapeTypes.Read(record.answer_options[1]), ShapeTypes.Read(record.answer_options[2]));

    /// <summary>The sentence counts something, and the wanted shape has as many.</summary>
    public bool IsCountable => Count?.Number == (CountsCorners ? Wanted.Corners() : Wanted.Edges());

    /// <summary>
    /// What a shape is, in the terms of the sentence: its name, flat or solid, or its size beside another. Empty where the sentence
    /// counts.
    /// </summary>
    public string KindOf(ShapeType shape) => Count is not null ? ""
        : ComparesSizes ? shape == Wanted == WantsBiggest ? "bigger" : "smaller"
        : !Sentence.Contains(" shape", StringComparison.Ordinal) ? $"a {shape.Word()}"
        : shape.IsSolid() ? "a solid shape" : "a flat shape";

    /// <param name="option">0 is the wanted one.</param>
    public float ScaleOf(int option) => (option == 0 ? WantsSmallest : WantsBiggest) ? Shrunk : 1;

    public ResponseQuestion_P289 ToRecord() => new()
    {
        difficulty = "1", question = Sentence, answer = $"{Wanted}",
        answer_options = [$"{Wanted}", $"{Second}", $"{Third}"],
    };

    [GeneratedRegex(@"\b([0-9]{1,2}) (corners|vertices|sides|edges)")]
    private static partial Regex Counting();
}
