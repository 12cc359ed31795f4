using Tolvik.Engine;
using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;
using static Tolvik.Games.Grade2.JunkYard.JunkUnit;

namespace Tolvik.Games.Grade2.JunkYard;

/// <summary>
/// Phones of two transistors, then frames of three sodas. Then rulers: inches beside centimetres, at level 4 also feet
/// beside inches. Level 5 has all of them, and more of each.
/// </summary>
[QuestionsFor(YardSite.Difference, YardSite.DifferenceTitle, "Length in different units", Emblem = "mobile-phone")]
[Meant("level 1: 5 different questions", "an item is one to five phones long, and the yard draws which it is and how it lies")]
[Meant("level 2: 5 different questions", "an item is one to five frames long, and the yard draws which it is and how it lies")]
[Meant("level 3: 8 different questions", "few lengths are whole in inches and nearly whole in centimetres")]
[Meant("level 4: 10 different questions", "few lengths are whole in inches and nearly whole in centimetres")]
public sealed class DifferenceQuestions : QuestionMaker<JunkLengths>
{
    /// <summary>Inches whose centimetres end within a quarter of a mark, so that nobody has to guess.</summary>
    private static readonly int[] Short = [2, 4, 6, 7], Longer = [7, 9, 11], Longest = [9, 11, 13, 15];

    protected override JunkLengths Make(int level, Random random) => level switch
    {
        1 => JunkLengths.Of(random.Between(1, 5), Phone, Transistor),
        2 => JunkLengths.Of(random.Between(1, 5), Frame, Soda),
        3 => Either(random, JunkLengths.Of(random.Pick(Short), Inch, Centimeter)),
        4 => Either(random, random.Next(2) == 0
            ? JunkLengths.Of(random.Between(1, 2), Foot, Inch)
            : JunkLengths.Of(random.Pick(Longer), Inch, Centimeter)),
        _ => random.Next(4) switch
        {
            0 => JunkLengths.Of(random.Between(6, 10), Phone, Transistor),
            1 => JunkLengths.Of(random.Between(5, 9), Frame, Soda),
            2 => Either(random, JunkLengths.Of(random.Between(2, 4), Foot, Inch)),
            _ => Either(random, JunkLengths.Of(random.Pick(Longest), Inch, Centimeter)),
        },
    };

    protected override IEnumerable<ResponseQuestion> Write(JunkLengths question) => [question.ToRecord()];

    protected override string Answer(JunkLengths question) => question.Answer(question.First, question.Second);

    /// <summary>Either unit may come first.</summary>
    private static JunkLengths Either(Random random, JunkLengths question) =>
        random.Next(2) == 0 ? question : new(question.Second, question.SecondUnit, question.First, question.FirstUnit);
}
