using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade5.UnitConverter;

/// <summary>
/// Whole feet as inches, then inches as feet and inches. Whole metres as centimetres, then also centimetres as metres with a
/// decimal point: who always copies the digits, or always adds two noughts, is wrong every second time. Level 5 mixes all four, with
/// large numbers.
/// </summary>
[QuestionsFor(ConverterScene.Planet, ConverterScene.Title, "Converting lengths", Emblem = "ruler")]
public sealed class ConverterQuestions : QuestionMaker<Conversion>
{
    protected override Conversion Make(int level, Random random) => level switch
    {
        1 => Conversion.Of(random.Between(1, 20), "ft"),
        2 => Conversion.Of(random.Between(12, 239), "in"),
        3 => Conversion.Of(random.Between(1, 20), "m"),
        4 => random.Next(2) == 0 ? Conversion.Of(random.Between(2, 40), "m") : Conversion.Of(random.Between(1, 1000), "cm"),
        _ => random.Next(4) switch
        {
            0 => Conversion.Of(random.Between(11, 20), "ft"),
            1 => Conversion.Of(random.Between(100, 239), "in"),
            2 => Conversion.Of(random.Between(11, 20), "m"),
            _ => Conversion.Of(random.Between(101, 999), "cm"),
        },
    };

    protected override string Answer(Conversion question) => question.Write(question.Answer);
}
