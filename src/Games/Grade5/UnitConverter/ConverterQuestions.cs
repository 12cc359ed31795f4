using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade5.UnitConverter;

/// <summary>
/// Whole feet as inches, then inches as feet and inches. Whole metres as centimetres, then centimetres as metres with a decimal
/// point. Level 5 mixes all four.
/// </summary>
[QuestionsFor(ConverterScene.Planet, ConverterScene.Title, "Converting lengths", Emblem = "ruler")]
public sealed class ConverterQuestions : QuestionMaker<Conversion>
{
    protected override Conversion Make(int level, Random random) => level switch
    {
        1 => Conversion.Of(random.Between(1, 20), "ft"),
        2 => Conversion.Of(random.Between(12, 239), "in"),
        3 => Conversion.Of(random.Between(1, 20), "m"),
        4 => Conversion.Of(random.Between(1, 1000), "cm"),
        _ => Make(random.Between(1, 4), random),
    };

    protected override string Answer(Conversion question) => question.Write(question.Answer);
}
