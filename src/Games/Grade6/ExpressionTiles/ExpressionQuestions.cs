using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade6.ExpressionTiles;

/// <summary>
/// 1: a letter and a number, added or subtracted. 2: a product comes before that. 3: the same with two letters. 4: brackets
/// around a letter and a number. 5: two letters, one of them in brackets.
/// <para>Subtracting is asked most, since only there the order matters.</para>
/// </summary>
[QuestionsFor(ExpressionScene.Planet, "Star Gate", "Writing expressions", Emblem = "key")]
public sealed class ExpressionQuestions : QuestionMaker<Phrase>
{
    /// <summary>Letters for the unknown numbers, without those that look like a word, a digit or a sign.</summary>
    private const string Letters = "bcdhknprtwy";

    private static readonly string[] Simple = ["SUBTRACT", "SUBTRACT", "SUBTRACT", "ADD", "SUM"],
        Products = ["MULTI_SUBTRACT", "MULTI_SUBTRACT", "MULTI_ADD", "MULTI_SUM"],
        Brackets = ["SUBTRACT_MULTI", "SUBTRACT_MULTI", "ADD_MULTI", "SUM_MULTI"];

    protected override Phrase Make(int level, Random random)
    {
        var letters = random.Shuffled(Letters).Take(2).Select(letter => $"{letter}").ToArray();
        var digits = random.Shuffled(Enumerable.Range(2, 8)).Take(2).Select(digit => $"{digit}").ToArray();
        return level switch
        {
            1 => Phrase.Of(random.Pick(Simple), random.Shuffled([letters[0], $"{random.Between(2, 9)}"]).ToArray()),
            2 => Phrase.Of(random.Pick(Products), [.. random.Shuffled([letters[0], digits[0]]), digits[1]]),
            3 => Phrase.Of(random.Pick(Products), [.. random.Shuffled([letters[0], $"{random.Between(2, 9)}"]), letters[1]]),
            4 => Phrase.Of(random.Pick(Brackets), [.. random.Shuffled([letters[0], digits[0]]), digits[1]]),
            _ => Phrase.Of(random.Pick(Brackets), [.. random.Shuffled([letters[0], digits[0]]), letters[1]]),
        };
    }
}
