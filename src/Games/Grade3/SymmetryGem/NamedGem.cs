using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.SymmetryGem;

/// <summary>A gem as questions call it: its shape and the number of its turn.</summary>
public sealed record NamedGem(int Level, string Name, CutGem Gem) : IQuestion<ResponseQuestion_P250>
{
    /// <summary>In the order of their levels. Each level has gems of its own.</summary>
    public static IReadOnlyList<NamedGem> All { get; } =
    [
        .. Turned(1, "Square", GemShape.Square, 0, 45),
        .. Turned(1, "Rectangle", GemShape.Rectangle, 90, 0),
        .. Turned(1, "Triangle", GemShape.Triangle, 0, -90),
        .. Turned(2, "Diamond", GemShape.Diamond, 90, 0),
        .. Turned(2, "Rounded Rectangle", GemShape.RoundedRectangle, 0, 90),
        .. Turned(2, "Cross", GemShape.Cross, 0, 45),
        .. Turned(3, "Hexagon", GemShape.Hexagon, 0, 45),
        .. Mirrored(3, "Rhombus", GemShape.Rhombus),
        .. Mirrored(3, "Pie", GemShape.Pie),
        .. Turned(4, "Diagonal Stripe", GemShape.DiagonalStripe, 45, -135, -45, 135),
        .. Turned(4, "House", GemShape.House, 180, 0, -90, 90),
        .. Turned(4, "L Shape", GemShape.LShape, 0, 180, -90, 90),
        .. Turned(5, "Heart", GemShape.Heart, 0, 180, 90, -90),
        .. Turned(5, "Sun", GemShape.Sun, 0, 23),
        .. Turned(5, "Moon", GemShape.Moon, 0, 180, -90, 90),
        .. Turned(5, "Teardrop", GemShape.Teardrop, 0, 180, 90, -90),
    ];

    /// <summary>Its lines of symmetry among those that can be drawn.</summary>
    public IReadOnlyList<string> Lines { get; } = [.. GemPoints.Lines.Where(Gem.IsSymmetric)];

    /// <summary>Null for a gem that this level doesn't have.</summary>
    public static NamedGem? Find(string? name, int level) => All.FirstOrDefault(gem => gem.Name == name && gem.Level == level);

    public ResponseQuestion_P250 ToRecord() => new() { question = Name, difficulty = $"{Level}", answer_options = [.. Lines] };

    public static bool IsAccepted(ResponseQuestion_P250 question, string line) =>
        question.answer_options.Any(option => GemPoints.Accepts(option, line));

    private static IEnumerable<NamedGem> Turned(int level, string name, GemShape shape, params float[] turns) =>
        turns.Select((turn, i) => new NamedGem(level, $"{name} {i + 1}", new(shape, turn)));

    private static IEnumerable<NamedGem> Mirrored(int level, string name, GemShape shape) =>
        [new(level, $"{name} 1", new(shape)), new(level, $"{name} 2", new(shape, IsMirrored: true))];
}
