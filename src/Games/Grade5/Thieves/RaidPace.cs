namespace Tolvik.Games.Grade5.Thieves;

/// <summary>Seconds in which a build plays what goes on in the street.</summary>
/// <param name="Opening">The blind rolls up.</param>
/// <param name="Quiet">From then to the first thief.</param>
/// <param name="Apart">From thief to thief on the way in.</param>
/// <param name="Doors">They move.</param>
/// <param name="Hidden">From the closing of the doors to the numbers.</param>
/// <param name="Numbered">From the numbers to the question.</param>
/// <param name="Flight">The airship comes down.</param>
/// <param name="Hovering">From then until it lands.</param>
/// <param name="Landed">From its last turn until the police get out.</param>
public sealed record RaidPace(
    float Opening, float Quiet, float Apart, float Doors, float Hidden, float Numbered, float Flight, float Hovering, float Landed)
{
    public static RaidPace Plain { get; } = new(0.3f, 0.5f, 0.5f, 0.5f, 1, 0.5f, 1, 1, 1);

    public static RaidPace Adaptive { get; } = new(0.1f, 0.3f, 0.45f, 0.3f, 0.8f, 0.3f, 0.5f, 0.6f, 0.8f);
}
