using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Screens.Lessons;

/// <param name="Grade">"K" or "1" to "6".</param>
/// <param name="Name">That of its film and of its script.</param>
/// <param name="Title">In English.</param>
public sealed record Lesson(string Grade, string Name, string Title)
{
    public string SceneName => LessonAttribute.Prefix + Name;

    /// <summary>Places its film, at the first frame, in a scene that has a player of its own.</summary>
    public Reel PlaceIn(SceneObject parent) =>
        ((Film)Activator.CreateInstance(Catalog.Scenes[SceneName].Type, nonPublic: true)!).PlaceIn(parent, this);
}

public static class LessonList
{
    /// <summary>In the order of the cinema.</summary>
    public static IReadOnlyList<Lesson> All { get; } =
    [
        new("K", "AddAndSubtract", "Add And Subtract"),
        new("K", "CountingToTen", "Counting To Ten"),
        new("1", "MeaningOfTheEqualSign", "Meaning Of The Equal Sign"),
        new("1", "TensAndOnes", "Tens And Ones"),
        new("2", "AddingTwoDigitNumbers", "Adding Two Digit Numbers"),
        new("2", "MeasuringLength", "Measuring Length"),
        new("3", "Division", "Division"),
        new("3", "WhatIsAFraction", "What Is A Fraction"),
        new("4", "MultiplicationOfTwoTwoDigitNumbers", "Multiplication of Two Two Digit Numbers"),
        new("4", "EquivalentFractions", "Equivalent Fractions"),
        new("5", "MultiplyingDecimalsByDecimals", "Multiplying Decimals By Decimals"),
        new("5", "Volume", "Volume"),
        new("6", "GreatestCommonFactor", "Greatest Common Factor"),
        new("6", "Ratios", "Ratios"),
    ];

    /// <summary>The first lesson of each grade, kindergarten's before the others.</summary>
    public static IReadOnlyList<Lesson> FirstOfEachGrade { get; } = [.. All.DistinctBy(lesson => lesson.Grade)];

    /// <summary>0 for "K"; null for what is no grade.</summary>
    public static int? YearOf(string grade) => grade switch { "K" => 0, [>= '1' and <= '6' and var digit] => digit - '0', _ => null };

    /// <summary>Those whose film is in the program.</summary>
    public static IEnumerable<Lesson> Filmed => All.Where(lesson => Catalog.Scenes.ContainsKey(lesson.SceneName));
}
