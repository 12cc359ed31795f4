namespace Tolvik.Engine;

/// <summary>A time of day. Each grade has its own, so the day goes on as a child grows.</summary>
/// <param name="Sky">High up; rooms take it for their walls.</param>
/// <param name="Air">Half way down: what is far away fades into it.</param>
/// <param name="Horizon">Where the sky meets the land.</param>
/// <param name="Ground">Floors have this colour, and fields a touch of it.</param>
/// <param name="Accent">For awnings and curtains, and for the one thing of a game that shall stand out.</param>
/// <param name="Sunlight">What white looks like at this hour.</param>
/// <param name="SunHeight">1 at noon, 0 on the horizon; below that the moon is up and the lamps are lit.</param>
public sealed record Daylight(string Name, Color Sky, Color Air, Color Horizon, Color Ground, Tint Accent, Color Sunlight, float SunHeight)
{
    public static readonly Daylight Morning = new("morning", 0xBFE8FF, 0xDDF2FF, 0xFFF6E0, 0x9BDB7A, Tint.Pink, 0xFFFFFF, 0.8f);
    public static readonly Daylight Noon = new("noon", 0x6FBEF5, 0xB4E0FC, 0xEAF8FF, 0xFFE3B0, Tint.Orange, 0xFFFFFF, 1);
    public static readonly Daylight Seaside = new("seaside day", 0x7FE0E0, 0xBDF2EE, 0xF4FFF2, 0xF2D194, Tint.Red, 0xFFFFFA, 0.95f);
    public static readonly Daylight Afternoon = new("golden afternoon", 0xFFD98A, 0xFFE9B4, 0xFFF8DE, 0x8FBF5A, Tint.Teal, 0xFFFBF6, 0.75f);
    public static readonly Daylight Sunset = new("sunset", 0xFFAE80, 0xFFCC9E, 0xFFEDBC, 0xC97B52, Tint.Blue, 0xFFF2F6, 0.3f);
    public static readonly Daylight Dusk = new("rosy dusk", 0xD98FB8, 0xF2B6CC, 0xFFE0C8, 0x4F9C94, Tint.Yellow, 0xFCECF6, 0.12f);
    public static readonly Daylight Evening = new("lamplit evening", 0x2F7DB4, 0x7FB0DC, 0xFFD9B0, 0xC98349, Tint.Orange, 0xF0E8F4, -1);

    /// <summary>From kindergarten to grade 6.</summary>
    public static IReadOnlyList<Daylight> All { get; } = [Morning, Noon, Seaside, Afternoon, Sunset, Dusk, Evening];

    public bool LampsAreLit => SunHeight < 0.2f;

    /// <param name="grade">"K" or "1" to "6"; what has no grade stands at noon.</param>
    public static Daylight OfGrade(string grade) => grade switch
    {
        "K" => Morning,
        [>= '1' and <= '6' and var digit] => All[digit - '0'],
        _ => Noon,
    };
}
