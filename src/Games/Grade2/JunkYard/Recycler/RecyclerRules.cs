using System.Globalization;
using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade2.JunkYard;

/// <summary>The answer is the length of one piece of junk in <see cref="question_unit"/>: "cm", "m", "in" or "ft".</summary>
public sealed class ResponseQuestion_P219 : ResponseQuestion
{
    public string? question_unit { get; set; }
}

/// <summary>
/// The length of a piece of junk. Up to 10 it is measured and set in ones, longer ones in tens.
/// </summary>
public readonly record struct JunkLength(int Length, string Unit) : IQuestion<ResponseQuestion_P219>
{
    public const int LongestShort = 10, LongestLong = 90;

    private const float LongPiece = 540, LongestShortPiece = 570;

    private static readonly string[] Offered = ["cm", "in", "ft"];

    public bool IsLong => Length > LongestShort;

    /// <summary>What one step of the dial changes.</summary>
    public int Step => IsLong ? 10 : 1;

    public int Highest => IsLong ? LongestLong : LongestShort;

    /// <summary>
    /// Units of the stage for one unit of length. It is the same for all short pieces, and an inch is longer than a centimetre.
    /// A long piece is seen from further away.
    /// </summary>
    public float PerUnit => IsLong
        ? LongPiece / Length
        : MathF.Min(Unit switch { "cm" => 57, "in" => 71, _ => 81 }, LongestShortPiece / Length);

    /// <summary>What the other dial goes through. Metres are there only when they are asked for.</summary>
    public string[] Units => Offered.Contains(Unit) ? Offered : [.. Offered, Unit];

    public string Prompt => Unit switch
    {
        "in" => "Measure This in Inches!",
        "ft" => "Measure This in Feet!",
        _ => "Measure This in Centimeters!",
    };

    /// <exception cref="FormatException">The dials can't give the answer.</exception>
    public static JunkLength Read(ResponseQuestion_P219 record)
    {
        if (int.TryParse(record.answer, CultureInfo.InvariantCulture, out var length)
            && record.question_unit is "cm" or "m" or "in" or "ft")
        {
            var asked = new JunkLength(length, record.question_unit);
            if (length > 0 && length <= asked.Highest && length % asked.Step == 0)
                return asked;
        }
        throw new FormatException($"Nobody can set \"{record.answer} {record.question_unit}\"");
    }

    public ResponseQuestion_P219 ToRecord() => new()
    {
        difficulty = "1", question = Prompt, answer = $"{Length}", question_unit = Unit,
    };
}
