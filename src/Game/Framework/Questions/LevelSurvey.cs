namespace Tolvik.Game.Framework;

/// <summary>A way to answer without the game's skill.</summary>
/// <param name="Wins">The part of the questions that it gets right.</param>
/// <param name="Guessing">The part that guessing gets right.</param>
public sealed record LazyWay(string Name, double Wins, double Guessing)
{
    /// <summary>
    /// A way pays if it wins so much more often than guessing. A smaller lead may be luck, or come from the ends of a range.
    /// </summary>
    private const double Margin = 0.2;

    public bool Pays => Wins > Guessing + Margin;

    public override string ToString() => $"{Name} wins {Wins * 100:0} %, guessing {Guessing * 100:0} %";
}

/// <summary>What a maker makes at one level, over many draws: for its author's eye, and for the check of all makers.</summary>
public sealed class LevelSurvey(QuestionMaker maker, int level)
{
    public const int Draws = 500;

    public IReadOnlyList<DrawnQuestion> Questions { get; } = [.. Enumerable.Range(0, Draws).Select(seed => maker.Draw(level, seed))];

    public IReadOnlyList<DrawnQuestion> Different => field ??= [.. Questions.DistinctBy(question => question.Identity)];

    /// <summary>Each answer and its part of all, in the order of size. None where the records name no answer.</summary>
    public IReadOnlyList<(string Answer, double Part)> Answers => field ??=
    [
        .. from answer in Questions.CountBy(question => question.Answer)
        where answer.Key.Length > 0
        orderby DrawnQuestion.Number(answer.Key), answer.Key
        select (answer.Key, answer.Value / (double)Draws),
    ];

    /// <summary>How often the answer stands at each place of the choices. None where it isn't picked from any.</summary>
    public IReadOnlyList<double> Places => Spread(question => question.Place);

    /// <summary>
    /// How often the answer stands at each place when the choices are ordered by size. None unless they are numbers.
    /// </summary>
    public IReadOnlyList<double> PlacesBySize => Spread(question => question.PlaceBySize);

    private bool IsPicked => Questions.All(question => question is { Choices.Count: > 1, Place: >= 0 });

    /// <summary>The best that a child can do by always giving one answer, picking one place, or picking by size.</summary>
    public IEnumerable<LazyWay> LazyWays
    {
        get
        {
            var guessing = IsPicked ? Questions.Average(question => 1.0 / question.Choices.Count) : 0;
            if (Answers.Count > 0 && Answers.MaxBy(answer => answer.Part) is var (answer, part))
                yield return new($"always \"{answer}\"", part, Math.Max(guessing, 1.0 / Math.Max(2, Answers.Count)));
            if (Places is { Count: > 0 } places && places.Index().MaxBy(place => place.Item) is var (place, atPlace))
                yield return new($"always place {place + 1}", atPlace, guessing);
            if (PlacesBySize is { Count: > 0 } sizes && sizes.Index().MaxBy(size => size.Item) is var (size, atSize))
                yield return new(size == 0 ? "the smallest" : size == sizes.Count - 1 ? "the biggest" : $"number {size + 1} by size", atSize, guessing);
        }
    }

    private double[] Spread(Func<DrawnQuestion, int?> placeOf)
    {
        int?[] places = IsPicked ? [.. Questions.Select(placeOf)] : [null];
        return places.Contains(null) ? [] :
        [
            .. from place in Enumerable.Range(0, Questions.Max(question => question.Choices.Count))
            select places.Count(each => each == place) / (double)Draws,
        ];
    }
}
