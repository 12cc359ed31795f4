using Tolvik.Engine;
using Tolvik.Game.Framework;
using static Tolvik.Games.Grade2.JunkYard.JunkUnit;

namespace Tolvik.Games.Grade2.JunkYard;

/// <summary>
/// Phones of two transistors, then frames of three sodas. Then rulers: inches beside centimetres, at level 4 also a foot
/// beside inches. Level 5 has all of them, and more of each. No ruler question is longer than 20 cm or 1 ft: beyond that the marks
/// lie too close to be counted.
/// </summary>
[QuestionsFor(YardSite.Difference, YardSite.DifferenceTitle, "Length in different units", Emblem = "mobile-phone")]
[Meant("level 1: 5 different questions", "an item is one to five phones long, and the yard draws which it is and how it lies")]
[Meant("level 2: 5 different questions", "an item is one to five frames long, and the yard draws which it is and how it lies")]
[Meant("level 3: 11 different questions", "few lengths are whole in one unit and nearly whole in the other")]
[Meant("level 4: 8 different questions", "few lengths are whole in one unit and nearly whole in the other")]
[Meant("level 5: 11 different questions", "few lengths are whole in one unit and nearly whole in the other")]
public sealed class DifferenceQuestions : QuestionMaker<JunkLengths>
{
    protected override JunkLengths Make(int level, Random random) => level switch
    {
        1 => JunkLengths.Of(random.Between(1, 5), Phone, Transistor),
        2 => JunkLengths.Of(random.Between(1, 5), Frame, Soda),
        3 => TwoRulers(random, 2, 7),
        4 => random.Next(5) == 0 ? FootAndInches(random) : TwoRulers(random, 5, 8),
        _ => random.Next(5) switch
        {
            0 => JunkLengths.Of(random.Between(7, 9), Phone, Transistor),
            1 => JunkLengths.Of(random.Between(5, 7), Frame, Soda),
            2 => FootAndInches(random),
            _ => TwoRulers(random, 7, 8),
        },
    };

    protected override string Answer(JunkLengths question) => question.Answer(question.First, question.Second);

    private static JunkLengths FootAndInches(Random random) =>
        random.Next(2) == 0 ? JunkLengths.Of(1, Foot, Inch) : JunkLengths.Of(12, Inch, Foot);

    /// <summary>So many inches with their centimetres, or centimetres with their inches.</summary>
    private static JunkLengths TwoRulers(Random random, int least, int most) => random.Until(
        dice => dice.Next(2) == 0
            ? JunkLengths.Of(dice.Between(least, most), Inch, Centimeter)
            : JunkLengths.Of(dice.Between(Centimeters(least), Centimeters(most)), Centimeter, Inch),
        lengths => lengths.IsPlain);

    private static int Centimeters(int inches) => JunkLengths.Of(inches, Inch, Centimeter).Second;
}
