using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.CakeEaters;

/// <summary>Of a cake of equal slices one is left, and so many eaters share it equally.</summary>
public sealed record CakeShare(int Slices, int Eaters) : IQuestion<ResponseQuestion_P312>
{
    public const int MostSlices = 8, MostEaters = 8;

    /// <summary>The whole cake holds so many shares: the answer.</summary>
    public int Parts => Slices * Eaters;

    public string Left => $"1/{Slices}";

    public string Question => $"{Left} / {Eaters}=?";

    /// <summary>Throws over a question that the cake can't show; the host then says a kind word and leads back.</summary>
    public static CakeShare Read(ResponseQuestion_P312 record) =>
        record.question_param_1?.Split('/') is ["1", var left]
        && WholeNumber.Read(left) is >= 2 and <= MostSlices and var slices
        && WholeNumber.Read(record.question_param_2) is >= 1 and <= MostEaters and var eaters
        && new CakeShare(slices, eaters) is var share && record.answer == $"{share.Parts}"
            ? share
            : throw new FormatException($"Question {record.id} is no cake: {record.question_param_1} for {record.question_param_2}");

    public ResponseQuestion_P312 ToRecord() => new()
    {
        difficulty = "1", question = Left, answer = $"{Parts}", question_param_1 = Left, question_param_2 = $"{Eaters}",
    };

    /// <summary>What happens when everybody is given 1/<paramref name="parts"/> of the cake.</summary>
    /// <returns>How many get it, and which part of the slice each of them gets: at most all of it.</returns>
    public (int Fed, Fraction Piece) Serve(int parts) =>
        parts <= Slices ? (1, 1) : (Math.Min(Eaters, parts / Slices), new Fraction(Slices, parts));
}
