using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Ungraded.DiningCar;

/// <summary>
/// Up to level 3 the whole food holds ever more shares. From level 4 on the share is worked out without help: first it is in lowest terms
/// by itself, then mostly not.
/// </summary>
[QuestionsFor(FoodScene.Planet, "The Dining Car", "Fraction divided by a whole number", Emblem = "baguette")]
public sealed class FoodQuestions : QuestionMaker<FoodShare>
{
    /// <summary>No piece is too narrow for a finger, or later for the eye.</summary>
    private static readonly Fraction SmallestToTouch = new(1, 18), SmallestToSee = new(1, 32);

    private static readonly FoodShare[] All =
    [
        .. from parts in Enumerable.Range(2, FoodShare.MostParts - 1)
           from taken in Enumerable.Range(1, parts - 1)
           where Fraction.Gcd(taken, parts) == 1
           from guests in Enumerable.Range(2, FoodShare.MostGuests - 1)
           select new FoodShare(new(taken, parts), guests),
    ];

    private static readonly FoodShare[][] Levels =
    [
        [.. All.Where(share => Parts(share) <= 16 && share.Guests <= 4 && share.Share >= SmallestToTouch)],
        [.. All.Where(share => Parts(share) is > 12 and <= 30 && share.Guests <= 6 && share.Share >= SmallestToTouch)],
        [.. All.Where(share => Parts(share) > 30 && share.Share >= SmallestToTouch)],
        [.. All.Where(share => !IsReducible(share) && Parts(share) is >= 10 and <= 40 && share.Share >= SmallestToSee)],
        [.. All.Where(share => Parts(share) >= 20 && share.Share >= SmallestToSee)],
    ];

    protected override FoodShare Make(int level, Random random)
    {
        const int reducibleOfFour = 3;
        var shares = Levels[level - 1];
        if (level == Levels.Length)
        {
            var mustReduce = random.Next(4) < reducibleOfFour;
            shares = [.. shares.Where(share => IsReducible(share) == mustReduce)];
        }
        // Each share comes as often as any other.
        return random.Pick([.. random.Pick([.. shares.GroupBy(share => share.Share)])]);
    }

    /// <summary>How many equal parts the whole food has if each of its parts is cut for all guests.</summary>
    private static int Parts(FoodShare share) => share.Portion.Denominator * share.Guests;

    private static bool IsReducible(FoodShare share) => Fraction.Gcd(share.Portion.Numerator, share.Guests) > 1;
}
