using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade1.RocketLaunch;

/// <summary>
/// Levels 1 to 3 add, and the ten is one, two, and three or four moves away. Levels 4 and 5 subtract across the ten, which is two
/// moves away at most, and then two at least. No question holds a ten to begin with.
/// </summary>
[QuestionsFor("200", LaunchGame.Title, "Make-a-10 strategy", Emblem = "fuel-pump")]
public sealed class LaunchQuestions : QuestionMaker<FuelSum>
{
    private static readonly FuelSum[][] Levels =
    [
        All(adds: true, fewestMoves: 1, mostMoves: 1), All(adds: true, 2, 2), All(adds: true, 3, 4),
        All(adds: false, 1, 2), All(adds: false, 2, 4),
    ];

    protected override FuelSum Make(int level, Random random) => Levels[level - 1][random.Next(Levels[level - 1].Length)];

    protected override IEnumerable<ResponseQuestion> Write(FuelSum question) => [question.Write()];

    private static FuelSum[] All(bool adds, int fewestMoves, int mostMoves) =>
    [
        .. from left in Enumerable.Range(1, FuelSum.Most - 1)
           from right in Enumerable.Range(1, FuelSum.Most - 1)
           let sum = new FuelSum(left, adds, right)
           where !sum.HasTen && (adds ? sum.Result is > FuelSum.Ten and <= FuelSum.Most : CrossesTen(sum))
           let moves = Math.Abs(sum.ShiftToTen!.Value)
           where moves >= fewestMoves && moves <= mostMoves
           select sum,
    ];

    private static bool CrossesTen(FuelSum difference) => difference is { Left: > FuelSum.Ten, Right: < FuelSum.Ten, Result: < FuelSum.Ten };
}
