using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade4.AngleDish;

/// <summary>The question as the service sends it.</summary>
public sealed class ResponseQuestion_P185 : ResponseQuestion
{
    /// <summary>How the protractor stands: see <see cref="Tilt"/>.</summary>
    public string? plane { get; set; }
}

/// <summary>How the protractor stands; the numbers are the service's.</summary>
public enum Tilt { Level, Left, Right }

/// <summary>A direction to turn the dish to: an angle from one end of the protractor, perhaps as a sum or a difference.</summary>
/// <param name="Change">What is added to the first angle, or taken away.</param>
public sealed record Bearing(int First, bool IsFromB, int Change = 0, Tilt Tilt = Tilt.Level) : IQuestion<ResponseQuestion_P185>
{
    /// <summary>The dish stops at whole tens, and at neither end.</summary>
    public const int Step = 10, Lowest = 10, Highest = 170;

    private const int HalfTurn = 180;

    public int Angle => First + Change;

    public int FromA => From(IsFromB, Angle);

    /// <summary>From B, an angle that is known from A, or the other way round.</summary>
    public static int From(bool isFromB, int angle) => isFromB ? HalfTurn - angle : angle;

    /// <summary>
    /// The angle from A that a record asks for. Throws where the dish can't point there; the host then leads back with a kind word.
    /// </summary>
    public static int Target(ResponseQuestion_P185 record) =>
        WholeNumber.Read(record.answer) is >= Lowest / Step and <= Highest / Step and var tens
            ? tens * Step
            : throw new FormatException($"Question {record.id} asks for an angle that the dish can't reach");

    /// <summary>Where the dish comes to rest if it is let go here.</summary>
    public static int Stop(float fromA) => Math.Clamp((int)MathF.Ceiling(fromA) / Step * Step, Lowest, Highest);

    public ResponseQuestion_P185 ToRecord() => new()
    {
        difficulty = "1", answer = $"{FromA / Step}", plane = $"{(int)Tilt}",
        question = $"{First}°{Change switch { > 0 => $" + {Change}°", < 0 => $" - {-Change}°", _ => "" }} from {(IsFromB ? 'B' : 'A')}",
    };
}
