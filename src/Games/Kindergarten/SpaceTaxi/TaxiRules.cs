using Tolvik.Game.Framework;

namespace Tolvik.Games.Kindergarten.SpaceTaxi;

/// <summary>One question: the taxi waits for so many passengers, and these cards are dealt.</summary>
public abstract record Ride(int Wanted, IReadOnlyList<int> Cards) : IQuestion<ResponseQuestion_P157>
{
    public const int MostCards = 6, MostPassengers = 20;

    public string Word => WholeNumber.Words[Wanted];

    /// <summary>Cards that are right together, by their places in <see cref="Cards"/>; none where the ride has no answer.</summary>
    public abstract IReadOnlyList<int> Solution();

    public abstract bool IsRight(IReadOnlyList<int> tapped);

    /// <summary>What the cards tell, in numbers: "6+1=7" or "7+1!=7".</summary>
    public virtual string Solved(IReadOnlyList<int> tapped) => $"{Wanted}";

    /// <summary>"1, 6, " in the order of the taps, or "0" for an empty taxi.</summary>
    public static string AnswerText(IReadOnlyList<int> tapped) => tapped.Count == 0 ? "0" : string.Concat(tapped.Select(card => $"{card}, "));

    public ResponseQuestion_P157 ToRecord() => new()
    {
        difficulty = "1", question = $"{Wanted}", answer = string.Join('+', Solution().Select(i => Cards[i]).Order()),
        answer_options = [.. Cards.Select(card => $"{card}")],
    };

    protected static int Number(string? text) => int.TryParse(text, out var number) && number is >= 1 and <= MostPassengers
        ? number
        : throw new FormatException($"\"{text}\" is no number of passengers");

    protected static T Playable<T>(T ride) where T : Ride =>
        ride.Solution().Count > 0 ? ride : throw new FormatException($"No cards make {ride.Wanted}");
}

/// <summary>The tapped cards must add up to the number.</summary>
public sealed record AddingRide(int Wanted, IReadOnlyList<int> Cards) : Ride(Wanted, Cards)
{
    /// <summary>One for each level. The first is the tutorial's.</summary>
    public static IReadOnlyList<AddingRide> BuiltIn { get; } =
        [new(7, [1, 6, 2]), new(9, [1, 8, 2, 3]), new(3, [1, 1, 1, 2, 4]), new(10, [2, 4, 4, 3]), new(10, [1, 3, 6, 8, 6, 5])];

    /// <summary>Every filled option is a card. Throws over a question that they can't answer.</summary>
    public static AddingRide Read(ResponseQuestion_P157 record) => Playable(new AddingRide(
        Number(record.question), [.. record.answer_options.Where(option => !string.IsNullOrEmpty(option)).Select(Number)]));

    public override bool IsRight(IReadOnlyList<int> tapped) => tapped.Sum() == Wanted;

    public override string Solved(IReadOnlyList<int> tapped) => $"{string.Join('+', tapped)}{(IsRight(tapped) ? "=" : "!=")}{Wanted}";

    /// <summary>The first pair or triple in the order of the cards, else any cards that do.</summary>
    public override IReadOnlyList<int> Solution() => Solutions().OrderBy(cards => cards.Length is not (2 or 3)).FirstOrDefault([]);

    public IEnumerable<int[]> Solutions() => Completions([], Wanted);

    private IEnumerable<int[]> Completions(int[] taken, int missing) => missing switch
    {
        < 0 => [],
        0 => [taken],
        _ => Cards.Index().Skip(taken.LastOrDefault(-1) + 1).SelectMany(card => Completions([.. taken, card.Index], missing - card.Item)),
    };
}

/// <summary>Each tapped card must show the number itself.</summary>
public sealed record FindingRide(int Wanted, IReadOnlyList<int> Cards) : Ride(Wanted, Cards)
{
    /// <summary>One for each level, with that level's number of cards.</summary>
    public static IReadOnlyList<FindingRide> BuiltIn { get; } =
        [new(4, [4, 3]), new(4, [4, 3, 2]), new(4, [4, 3, 2, 1]), new(4, [4, 3, 2, 5, 6]), new(4, [4, 3, 2, 9, 8, 4])];

    /// <summary>Level 1 deals two options, each further level one more. Throws over a question that they can't answer.</summary>
    public static FindingRide Read(ResponseQuestion_P157 record, int level) =>
        Playable(new FindingRide(Number(record.question), [.. record.answer_options[..(level + 1)].Select(Number)]));

    public override bool IsRight(IReadOnlyList<int> tapped) => tapped.Count > 0 && tapped.All(card => card == Wanted);

    public override IReadOnlyList<int> Solution() => [.. Enumerable.Range(0, Cards.Count).Where(i => Cards[i] == Wanted).Take(1)];
}
