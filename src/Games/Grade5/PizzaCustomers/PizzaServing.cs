using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.PizzaCustomers;

/// <summary>So many pizzas are cut into so many slices each, and every customer gets one slice.</summary>
public sealed record PizzaServing(int Pizzas, int Slices) : IQuestion<ResponseQuestion_P312>
{
    public const int MostPizzas = 6, MostSlices = 10;

    /// <summary>How many the pizzas feed: the answer.</summary>
    public int Customers => Pizzas * Slices;

    public string Share => $"1/{Slices}";

    public string Question => $"{Pizzas} / {Share}=?";

    /// <summary>Throws over a question that can't be laid out; the host then says a kind word and leads back.</summary>
    public static PizzaServing Read(ResponseQuestion_P312 record) =>
        Fraction.TryParse(record.question_param_2?.Split(' ')[0], out var share)
        && share is { Numerator: 1, Denominator: >= 2 and <= MostSlices }
        && WholeNumber.Read(record.question_param_1) is >= 1 and <= MostPizzas and var pizzas
        && new PizzaServing(pizzas, share.Denominator) is var serving && record.answer == $"{serving.Customers}"
            ? serving
            : throw new FormatException($"Question {record.id} can't be served: {record.question_param_1} by {record.question_param_2}");

    public ResponseQuestion_P312 ToRecord() => new()
    {
        difficulty = "1", question = Share, answer = $"{Customers}",
        question_param_1 = $"{Pizzas}", question_param_2 = Share,
    };

    /// <summary>What happens when so many customers are called.</summary>
    /// <returns>
    /// How many pizzas are eaten up, how many customers get slices of one more, and how many of those come who get nothing: at most
    /// as many as one pizza feeds.
    /// </returns>
    public (int Turns, int Others, int TooMany) Serve(int called) =>
        called >= Customers ? (Pizzas, 0, Math.Min(called - Customers, Slices)) : (called / Slices, called % Slices, 0);
}
