using Tolvik.Engine;

namespace Tolvik.Games.Grade3.ShapeSuspects;

/// <summary>
/// Who may stand in the line-up. The gang is the same on both planets, but the one of shape families calls four of them
/// parallelograms, and the one of properties tells them apart and knows the kite too.
/// </summary>
public static class Gang
{
    public const string Families = "257", Properties = "304";

    private static readonly Suspect[] triangles =
    [
        new("Equilateral", "The Gangster", "Equilateral", "Equilateral Triangle", Tint.Blue, "sunglasses"),
        new("Isosceles", "The Model", "Isosceles", "Isosceles Triangle", Tint.Pink, "mirror"),
        new("Scalene", "The Punk", "Scalene", "Scalene Triangle", Tint.Purple, "guitar"),
        new("Acute", "The Maid", "Acute", "Acute Triangle", Tint.Teal, "broom"),
        new("Right angle", "The Popstar", "Right", "Right Angle Triangle", Tint.Orange, "microphone"),
        new("Obtuse", "The Secretary", "Obtuse", "Obtuse Angle Triangle", Tint.Red, "memo") { Recorded = "Obtuse Triangle" },
    ];

    private static readonly Suspect[] others =
    [
        new("Trapezoid 1", "The Gentleman", "Trapezoid 1", "Trapezoid", Tint.Indigo, "top-hat"),
        new("Trapezoid 2", "The Champion", "Trapezoid 2", "Trapezoid", Tint.Yellow, "trophy"),
        new("Trapezoid 3", "The Thug", "Trapezoid 3", "Trapezoid", Tint.Red, "key"),
        new("Trapezium 1", "The General", "Trapezium 1", "Trapezium", Tint.Teal, "military-medal"),
        new("Trapezium 2", "The Lady", "Trapezium 2", "Trapezium", Tint.Pink, "handbag"),
        new("Trapezium 3", "The Bully", "Trapezium 3", "Trapezium", Tint.Orange, "boxing-glove"),
    ];

    private static readonly Suspect
        clown = new("Square", "The Clown", "Square", "Square", Tint.Yellow, "balloon"),
        spy = new("Rhombus", "The Spy", "Rhombus", "Rhombus", Tint.Purple, "magnifier"),
        boss = new("Rectangle", "The Boss", "Rectangle", "Rectangle", Tint.Blue, "necktie"),
        ninja = new("Parallelogram", "The Ninja", "Parallelogram", "Parallelogram", Tint.Indigo, "ninja"),
        fisher = new("Kite", "The Fisher", "Kite", "Kite", Tint.Teal, "fishing-rod");

    private static readonly Suspect[]
        ofFamilies =
        [
            .. Recording("Isosceles", "Isoceles Triangle"), .. others,
            .. new[] { clown, spy, boss, ninja }.Select((suspect, i) =>
                suspect with { Id = $"Parallelogram {i + 1}", ShapeName = "Parallelogram", Recorded = "Parallelogram" }),
        ],
        ofProperties =
        [
            .. Recording("Right angle", "Right angle Triangle"), .. others,
            clown, spy, boss, ninja, fisher,
        ];

    public static IReadOnlyList<Suspect> Of(string planet) => planet == Properties ? ofProperties : ofFamilies;

    /// <summary>Keeps the id in the form in which it was asked for.</summary>
    /// <exception cref="FormatException">Nobody on this planet is called so.</exception>
    public static Suspect Find(string planet, string? id)
    {
        var known = id switch { "Isoceles" => "Isosceles", "Trapezoid" => "Trapezoid 1", _ => id };
        return Of(planet).FirstOrDefault(suspect => suspect.IsCalled(known)) is { } found ? found with { Id = id! }
            : throw new FormatException($"No suspect is called \"{id}\"");
    }

    /// <summary>The triangles, one of which this planet's records spell in their own way.</summary>
    private static IEnumerable<Suspect> Recording(string id, string name) =>
        triangles.Select(suspect => suspect.Id == id ? suspect with { Recorded = name } : suspect);
}
