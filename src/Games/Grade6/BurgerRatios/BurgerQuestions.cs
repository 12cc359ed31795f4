using Tolvik.Game.Framework;
using Tolvik.Games.Shared;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade6.BurgerRatios;

/// <summary>A ratio, and how much of its first two ingredients lies on the burger.</summary>
public sealed record BurgerTask(int[] Terms, int Begun, int BegunSecond);

/// <summary>
/// More lies on the burger than the ratio names, so a child has to find which multiple of it comes next.
/// <list type="number">
/// <item>One term is 1, and the first ingredient is all there.</item>
/// <item>No term is 1, and one of the ingredients is all there.</item>
/// <item>The other one was begun too.</item>
/// <item>Neither is all there, so the multiple has to be found from an amount between two of them.</item>
/// <item>Besides, the ratio isn't in lowest terms, and the next burger is no multiple of it as it stands.</item>
/// </list>
/// </summary>
/// <param name="thirdFrom">The first level with a third ingredient.</param>
public abstract class BurgerQuestions(int thirdFrom) : QuestionMaker<BurgerTask>
{
    /// <summary>Pieces on the smallest right burger: of the first two ingredients together, and of the third.</summary>
    private const int MostOfPair = 36, MostOfThird = 6;

    /// <summary>Pieces of the first two ingredients that a child has to add.</summary>
    private const int MostToAdd = 14;

    protected override BurgerTask Make(int level, Random random)
    {
        // Every multiple from the next one on is right. Drawn first, the next is often too high for who always takes the same.
        var (factor, lots) = level < 5 ? (1, random.Between(2, 6)) : (2, random.Pick([3, 5, 7]));
        var task = random.Until(_ => DrawPair(level, factor, lots, random), drawn => drawn is not null)!;
        if (level < thirdFrom)
            return task;
        var third = random.Between(1, Math.Max(1, MostOfThird / lots));
        return task with { Terms = [.. task.Terms, third * factor] };
    }

    protected override IEnumerable<ResponseQuestion> Write(BurgerTask task) =>
        [Record(task, greens: task.Terms[0], patty: task.Terms[1], presetGreens: task.Begun, presetPatty: task.BegunSecond)];

    /// <summary>Its builds read the first two terms the other way round.</summary>
    protected override ResponseQuestion WriteAdaptive(BurgerTask task) =>
        Record(task, greens: task.Terms[1], patty: task.Terms[0], presetGreens: task.BegunSecond, presetPatty: task.Begun);

    /// <summary>
    /// The same burger begun in another way is no new question. One build leaves the third ingredient out, so it doesn't count either.
    /// </summary>
    protected override string Identity(BurgerTask task)
    {
        var order = OrderOf(task, hasThree: false);
        return $"{order.Write(order.Terms)} as {order.Write(order.Smallest)}";
    }

    protected override string Answer(BurgerTask task)
    {
        var order = OrderOf(task, hasThree: task.Terms.Length == BurgerOrder.Buttons);
        return order.Write(order.Smallest);
    }

    private BurgerOrder OrderOf(BurgerTask task, bool hasThree) =>
        BurgerOrder.ReadEarly((ResponseQuestion_Burger)Write(task).Single(), hasThree);

    private static ResponseQuestion_Burger Record(BurgerTask task, int greens, int patty, int presetGreens, int presetPatty) => new()
    {
        greens = $"{greens}", patty = $"{patty}", cheese = $"{task.Terms.ElementAtOrDefault(2)}",
        preset_greens = $"{presetGreens}", preset_patty = $"{presetPatty}", preset_cheese = "0",
    };

    /// <summary>Null when the drawn terms or amounts don't fit.</summary>
    private static BurgerTask? DrawPair(int level, int factor, int lots, Random random)
    {
        int[] terms = [random.Between(1, 7), random.Between(1, 7)];
        if (terms[0] == terms[1] || Fraction.Gcd(terms[0], terms[1]) > 1 || lots * terms.Sum() > MostOfPair
            || level < 5 && terms.Contains(1) != (level == 1))
            return null;
        var (more, less) = level > 1 && random.Next(2) == 1 ? (1, 0) : (0, 1);
        int[] begun = [0, 0], whole = [lots * terms[0], lots * terms[1]];
        begun[more] = level < 4 || terms[more] == 1 ? whole[more] : random.Between(whole[more] - terms[more] + 1, whole[more] - 1);
        if (level > 2)
            begun[less] = random.Between(1, whole[less] - 1);
        return whole.Sum() - begun.Sum() <= MostToAdd ? new([.. terms.Select(term => term * factor)], begun[0], begun[1]) : null;
    }
}

[QuestionsFor("153", "Burger Basic", "Ratios", Emblem = "burger")]
[QuestionsFor("183", "Burger Tower", "Ratios", Emblem = "sandwich")]
public sealed class GrowingBurgers() : BurgerQuestions(thirdFrom: 3);

[QuestionsFor("173", "Busy Burger Basic", "Ratios", Emblem = "bacon")]
[QuestionsFor("174", "Busy Varavi Vodazud", "Ratios", Emblem = "tomato")]
public sealed class SmallBurgers() : BurgerQuestions(thirdFrom: 6);

[QuestionsFor("154", "Varavi Vodazud", "Ratios of three terms", Emblem = "leafy-green")]
[QuestionsFor("175", "Busy Varavi Vodazud", "Ratios of three terms", Emblem = "onion")]
[QuestionsFor("176", "Burger Tower", "Ratios of three terms", Emblem = "hot-dog")]
public sealed class TripleBurgers() : BurgerQuestions(thirdFrom: 1);
