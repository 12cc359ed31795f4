using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Ungraded.DiningCar;

/// <summary>A part of some long food, which so many guests share equally.</summary>
public sealed record FoodShare(Fraction Portion, int Guests) : IQuestion<ResponseQuestion_P74_New>
{
    public const int MostParts = 12, MostGuests = 8;

    /// <summary>What one guest gets of the whole food, in lowest terms.</summary>
    public Fraction Share => (Portion / Guests).Reduced;

    /// <summary>The same as the record has it, always with both terms.</summary>
    public string Answer => $"{Share.Numerator}/{Share.Denominator}";

    public string Question => $"{Portion} / {Guests}=?";

    /// <summary>Throws over a question that the board can't show; the host then says a kind word and leads back.</summary>
    public static FoodShare Read(ResponseQuestion_P74_New record) =>
        Fraction.TryParse(record.question, out var portion) && portion.Denominator is >= 2 and <= MostParts
        && portion > 0 && portion <= 1
        && WholeNumber.Read(record.questionparameter) is >= 1 and <= MostGuests and var guests
        && new FoodShare(portion, guests) is var share && record.answer == share.Answer
            ? share
            : throw new FormatException($"Question {record.id} can't be shared: {record.question} for {record.questionparameter}");

    public ResponseQuestion_P74_New ToRecord() => new()
    {
        difficulty = "1", question = $"{Portion}", questionparameter = $"{Guests}", answer = Answer,
    };
}
