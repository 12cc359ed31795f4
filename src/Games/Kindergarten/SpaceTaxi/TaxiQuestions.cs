using Tolvik.Game.Framework;

namespace Tolvik.Games.Kindergarten.SpaceTaxi;

/// <summary>The cards are shuffled on the stage, so their order makes no other question.</summary>
public abstract class RideQuestions<TRide> : QuestionMaker<TRide> where TRide : Ride
{
    protected override string Identity(TRide question) => $"{question.Wanted}: {string.Join(' ', question.Cards.Order())}";

    protected override IReadOnlyList<string> Choices(TRide question, int level, Random random) =>
        random.Shuffled(question.Cards.Select(card => $"{card}"));
}

/// <summary>
/// Two of three cards make a number up to 8, then two of four up to 10 and up to 15, two of five up to 20, and at last three of
/// six. Fewer cards never do.
/// </summary>
[QuestionsFor("157", "Razed Evoz", "Making numbers up to 20 by adding", Emblem = "taxi")]
[QuestionsFor("103", "Vurur Erav", "Making numbers up to 20, against the clock", Emblem = "stopwatch")]
public sealed class AddingRideQuestions : RideQuestions<AddingRide>
{
    protected override AddingRide Make(int level, Random random)
    {
        var (dealt, needed, biggestCard, fewest, most) = level switch
        {
            1 => (3, 2, 7, 4, 8),
            2 => (4, 2, 9, 7, 10),
            3 => (4, 2, 12, 11, 15),
            4 => (5, 2, 14, 13, 20),
            _ => (6, 3, 11, 14, 20),
        };
        // Which cards are right is drawn before their values, or the small ones would be right more often than the big ones.
        return random.Until(_ => WithRightCardsAt(random.Shuffled(Enumerable.Range(0, dealt))[..needed]), Fits);

        bool Fits(AddingRide ride) => ride.Wanted >= fewest && ride.Wanted <= most && ride.Solutions().All(cards => cards.Length >= needed);

        AddingRide WithRightCardsAt(int[] placesBySize) => random.Until(_ => Draw(placesBySize), Fits);

        AddingRide Draw(int[] placesBySize)
        {
            var cards = random.Shuffled(Enumerable.Range(1, biggestCard))[..dealt];
            return new(placesBySize.Sum(cards.Order().ElementAt), cards);
        }
    }
}

/// <summary>
/// Two cards up to 5, three up to 10, four up to 15, five up to 20, at last six of the teens. From level 3 on the cards are near
/// neighbours. Each is as likely to be asked for, and none is a sum of others: that load would look right and be wrong.
/// </summary>
[QuestionsFor("504", "Razed Evoz: K", "Recognising numbers to 20", Emblem = "taxi")]
[QuestionsFor("505", "Vurur Erav: K", "Recognising numbers to 20", Emblem = "alarm-clock")]
public sealed class FindingRideQuestions : RideQuestions<FindingRide>
{
    protected override FindingRide Make(int level, Random random)
    {
        var (lowest, highest) = level switch { 1 => (1, 5), 2 => (1, 10), 3 => (5, 15), 4 => (6, 20), _ => (11, 20) };
        var (dealt, neighbours) = (level + 1, level == 2 ? 10 : level + 4);
        var cards = random.Until(_ => Draw(), drawn => drawn.All(card => new AddingRide(card, drawn).Solutions().Count() == 1));
        return new(random.Pick(cards), cards);

        int[] Draw() => [.. random.Shuffled(Enumerable.Range(random.Between(lowest, highest - neighbours + 1), neighbours))[..dealt]];
    }
}
