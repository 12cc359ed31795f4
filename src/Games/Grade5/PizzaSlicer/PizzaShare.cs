using System.Globalization;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade5.PizzaSlicer;

/// <summary>So many pizzas for so many guests, written "3/4".</summary>
public sealed record PizzaShare(int Pizzas, int Guests) : IQuestion<ResponseQuestion_P310>
{
    public const int MostPizzas = 5, MostGuests = 6, MostSlices = 6;

    /// <summary>Throws over a question that the table has no room for; the host then says a kind word and leads back.</summary>
    public static PizzaShare Read(ResponseQuestion record)
    {
        var numbers = (record.question ?? "").Split('/').Select(Number).ToArray();
        return numbers is [>= 1 and <= MostPizzas and var pizzas, >= 1 and <= MostGuests and var guests]
            ? new(pizzas, guests)
            : throw new FormatException($"Question {record.id} can't be served");
    }

    public ResponseQuestion_P310 ToRecord() => new() { question = $"{this}", answer = $"{this}", difficulty = "1" };

    public override string ToString() => $"{Pizzas}/{Guests}";

    /// <summary>"3/4=3÷4": sharing is dividing.</summary>
    public string Sum => $"{this}={Pizzas} / {Guests}";

    /// <summary>Slices can only be dealt out among others of their size.</summary>
    /// <param name="cuts">The slices of each pizza, 1 for a whole one.</param>
    public bool IsFair(IEnumerable<int> cuts) => cuts.GroupBy(slices => slices).All(alike => alike.Count() * alike.Key % Guests == 0);

    /// <summary>
    /// Whether one pizza may come cut into a slice for each guest. It may not where larger slices of one size do for all, as halves
    /// of 2 pizzas for 4, nor where the others go round whole, as 3 of 4 pizzas for 3.
    /// </summary>
    public bool MayComeCut => new Fraction(Pizzas, Guests).IsReduced && (Pizzas - 1) % Guests > 0;

    /// <summary>How many pizzas have 1 slice, 2 slices and so on.</summary>
    public static int[] Counts(IEnumerable<int> cuts) =>
        [.. Enumerable.Range(1, MostSlices).Select(slices => cuts.Count(cut => cut == slices))];

    /// <summary>What each guest gets when all that goes round is dealt out, written in the slices that it was cut into.</summary>
    public Fraction Portion(IEnumerable<int> cuts) => cuts.GroupBy(slices => slices)
        .Select(alike => new Fraction(alike.Count() * alike.Key / Guests, alike.Key))
        .Where(part => part > 0)
        .Aggregate(new Fraction(0, 1), (sum, part) => sum + part);

    /// <summary>What the guests ask, as it is spoken.</summary>
    public string[] Words => ["Please share", $"{Pizzas}", Pizzas > 1 ? "pizzas among the" : "pizza among the", $"{Guests}", "of us"];

    private static int Number(string text) =>
        int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : 0;
}
