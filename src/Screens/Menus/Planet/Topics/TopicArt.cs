using Tolvik.Engine;

namespace Tolvik.Screens.Menus;

public enum TopicType
{
    Addition, AdditionAndSubtraction, Fraction, Measurement, Multiplication, RatioRates, Revision, Shapes, Subtraction, Time,
    Counting, Numbers, Comparing, Division, Decimals, Angles, Coordinates, Percent, Negatives, Expressions, Data,
}

/// <summary>The picture that a topic is known by, for who can't read its name.</summary>
public static class TopicArt
{
    /// <summary>The first word that a name contains decides.</summary>
    private static readonly (string Word, TopicType Type)[] Words =
    [
        ("Decimal", TopicType.Decimals), ("Multipl", TopicType.Multiplication), ("Groups", TopicType.Multiplication), ("Divi", TopicType.Division),
        ("Fraction", TopicType.Fraction), ("Plus and Minus", TopicType.AdditionAndSubtraction), ("Add", TopicType.Addition),
        ("Subtract", TopicType.Subtraction), ("Time", TopicType.Time), ("Measur", TopicType.Measurement), ("Angles", TopicType.Angles),
        ("Shape", TopicType.Shapes), ("Geometry", TopicType.Shapes), ("Count", TopicType.Counting), ("Bigger", TopicType.Comparing),
        ("Equal", TopicType.Comparing), ("Negative", TopicType.Negatives), ("Number", TopicType.Numbers), ("Tens", TopicType.Numbers),
        ("Hundreds", TopicType.Numbers), ("Coordinates", TopicType.Coordinates), ("Percent", TopicType.Percent), ("Ratio", TopicType.RatioRates),
        ("Expression", TopicType.Expressions), ("Statistics", TopicType.Data),
    ];

    public static TopicType TypeOf(string name) =>
        Words.Where(entry => name.Contains(entry.Word, StringComparison.Ordinal)).Select(entry => entry.Type).FirstOrDefault(TopicType.Revision);

    public static Picture? Of(TopicType type, float size) => type switch
    {
        TopicType.Addition => Tile(type, size, Tint.Red, "M12 4V20M4 12H20", 4.8f),
        TopicType.Subtraction => Tile(type, size, Tint.Teal, "M4 12H20", 4.8f),
        TopicType.AdditionAndSubtraction => Tile(type, size, Tint.Red, "M12 1.5V14.5M5 8H19M5 21.5H19", 4.2f),
        TopicType.Multiplication => Tile(type, size, Tint.Yellow, "M5.5 5.5L18.5 18.5M18.5 5.5L5.5 18.5", 4.8f),
        TopicType.Division => Tile(type, size, Tint.Teal, "M3.5 12H20.5M12 4V4.1M12 20V20.1", 4.6f),
        TopicType.Decimals => Tile(type, size, Tint.Teal,
            "M8 12A4 7 0 1 1 0 12A4 7 0 1 1 8 12M12 19V19.1M23.5 5H17.5L17 11C26 9 26 21 16.5 18.6", 3.2f),
        TopicType.RatioRates => Tile(type, size, Tint.Red, "M0.5 8L4.5 5V19M11 8.5V8.6M11 16V16.1M16.5 8C18 2.5 27 6 21.5 12.5L16.5 19H23.5", 3.2f),
        TopicType.Percent => Tile(type, size, Tint.Yellow,
            "M19 4L5 20M9.5 6A3 3 0 1 1 3.5 6A3 3 0 1 1 9.5 6M20.5 18A3 3 0 1 1 14.5 18A3 3 0 1 1 20.5 18", 3.2f),
        TopicType.Expressions => Tile(type, size, Tint.Teal, "M4 3Q-2 12 4 21M20 3Q26 12 20 21M8.5 8L15.5 16M15.5 8L8.5 16", 3.2f),
        TopicType.Fraction => Look.FractionDisc(3, 4, size, Tint.Orange),
        TopicType.Shapes => Shapes(size),
        TopicType.Measurement => Resources.Picture("ruler"),
        TopicType.Time => Resources.Picture("alarm-clock"),
        TopicType.Counting => Resources.Picture("die"),
        TopicType.Numbers => Resources.Picture("abacus"),
        TopicType.Comparing => Resources.Picture("scales"),
        TopicType.Angles => Resources.Picture("set-square"),
        TopicType.Coordinates => Resources.Picture("map"),
        TopicType.Negatives => Resources.Picture("thermometer"),
        TopicType.Data => Resources.Picture("chart"),
        _ => Resources.Picture("magnifier"),
    };

    private static Picture Tile(TopicType type, float size, Tint tint, string lines, float width) =>
        Look.Paint($"topic {type}", size, size, canvas => MenuArt.Sign(canvas, Look.Tile(tint), size, lines, width));

    private static Picture Shapes(float size) => Look.Paint("topic shapes", size, size, canvas =>
    {
        canvas.Scale(size / 200);
        using SkiaSharp.SKPath triangle = Brush.Polygon(100, 68, 76, 3), square = Brush.Rounded(6, 106, 94, 194, 16),
            disc = Brush.Oval(150, 150, 47, 47);
        canvas.Clay(triangle, Tint.Yellow.Lower);
        canvas.Clay(square, Tint.Blue.Lower);
        canvas.Clay(disc, Tint.Pink.Lower);
    });
}

/// <summary>Shows the picture of one kind of topic on its sprite.</summary>
public sealed class TopicIconChange : Behaviour
{
    public TopicType currentTopicType { get; private set; }

    public void ChangeTopicType(TopicType topic)
    {
        var sprite = Object.Get<Sprite>();
        (currentTopicType, sprite.Picture) = (topic, TopicArt.Of(topic, sprite.Width));
    }
}
