using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade1.RocketLaunch;

/// <summary>
/// Levels 1 to 3 add two numbers of 7 to 11, and the ten is at most one, two and three moves away. Levels 4 and 5 subtract across
/// the ten, which is two moves away at most, and then two at least. No question holds a ten to begin with.
/// </summary>
[QuestionsFor("200", LaunchGame.Title, "Make-a-10 strategy", Emblem = "fuel-pump")]
[Meant("different questions", "7, 8, 9 and 11 make only fifteen sums within 20")]
public sealed class LaunchQuestions : QuestionMaker<FuelSum>
{
    private static readonly int[] Addends = [7, 8, 9, 11];

    private static readonly FuelSum[] Additions =
    [
        .. from left in Addends from right in Addends where left + right <= FuelSum.Most select new FuelSum(left, Adds: true, right),
    ];

    private static readonly FuelSum[] Subtractions =
    [
        .. from left in Enumerable.Range(FuelSum.Ten + 1, 9)
           from right in Enumerable.Range(1, 9)
           where left - right < FuelSum.Ten
           select new FuelSum(left, Adds: false, right),
    ];

    private static readonly FuelSum[][][] Levels =
    [
        ByResult(Additions, fewestMoves: 1, mostMoves: 1), ByResult(Additions, 1, 2), ByResult(Additions, 1, 3),
        ByResult(Subtractions, 1, 2), ByResult(Subtractions, 2, 4),
    ];

    /// <summary>The result is drawn first, so that none is a good guess.</summary>
    protected override FuelSum Make(int level, Random random)
    {
        var results = Levels[level - 1];
        var sums = results[random.Next(results.Length)];
        return sums[random.Next(sums.Length)];
    }

    private static FuelSum[][] ByResult(FuelSum[] sums, int fewestMoves, int mostMoves) =>
    [
        .. from sum in sums
           let moves = Math.Abs(sum.ShiftToTen!.Value)
           where moves >= fewestMoves && moves <= mostMoves
           group sum by sum.Result into alike
           select alike.ToArray(),
    ];
}
