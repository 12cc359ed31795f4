using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade3.FriendlyMuncher;

/// <summary>
/// One food that multiplies 2, 3 or 5 (10 would show it in the friend's number); then one of the small tables, and one of the
/// big tables. From level 4 two foods are needed: small ones, whose way stays within 100, and at last big ones for a 1, a 2 or a
/// 10, so that the two must be found by their own product. They may be alike, or two fruits that are alike would be known as wrong.
/// </summary>
[QuestionsFor(MuncherScene.Planet, "Friendly Muncher", "Multiplication", Emblem = "watermelon")]
public sealed class MuncherQuestions : QuestionMaker<Meal>
{
    private const int MostAtLevelFour = 100;

    protected override Meal Make(int level, Random random)
    {
        var (lowest, highest) = Meal.RangeOf(level);
        var first = random.Between(lowest, highest);
        if (level <= 3)
            return new(level == 1 ? random.Pick([2, 3, 5]) : random.Between(3, 9), first);
        var second = random.Between(lowest, highest);
        var start = level == 4 ? random.Between(2, Math.Min(9, MostAtLevelFour / (first * second))) : random.Pick([1, 2, 10]);
        return new(start, Math.Min(first, second), Math.Max(first, second));
    }

    /// <summary>What the foods must multiply by together.</summary>
    protected override string Answer(Meal question) => $"{question.Target / question.Start}";

    /// <summary>One food, or any two of them.</summary>
    protected override IReadOnlyList<string> Choices(Meal question, int level, Random random)
    {
        var foods = question.Serve(level, random);
        return question.TakesTwo
            ? [.. foods.SelectMany((food, i) => foods.Skip(i + 1).Select(other => $"{food * other}"))]
            : [.. foods.Select(food => $"{food}")];
    }
}
