/*
 * Deals a start number and an obstacle count by level, then writes both as text into the record
 * that the game plays from. CountingOn links the two ends: it parses the start back and supplies
 * the answer.
 */
using Tolvik.Engine;
using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Kindergarten.CountingSnake;

public sealed record SnakeQuestion(int Start, int Obstacles);

/// <summary>Counting ends at 10 at most, then at 14, 16, 18 and 20. Each level drops the easiest starts and has more obstacles.</summary>
[QuestionsFor("300", "Counting Snake", "Counting on to 20", Emblem = "snake")]
[Meant("different questions", "a question is one start number below 17; where its four numbers lie is dealt anew each time")]
public sealed class SnakeQuestions : QuestionMaker<SnakeQuestion>
{
    /// <summary>
    /// The upper bounds leave room for four more numbers: 16 on the last level leads to 20. Levels
    /// above 4 share the last case.
    /// </summary>
    protected override SnakeQuestion Make(int level, Random random) => level switch
    {
        1 => new(random.Between(0, 6), 1),
        2 => new(random.Between(1, 10), 1),
        3 => new(random.Between(3, 12), 2),
        4 => new(random.Between(5, 14), 2),
        _ => new(random.Between(7, 16), 3),
    };

    protected override IEnumerable<ResponseQuestion> Write(SnakeQuestion question) =>
        [new ResponseQuestion_P300 { question = $"{question.Start}", question_modifier = $"{question.Obstacles}" }];

    /// <summary>
    /// The start is part of the sequence: 6 gives "6, 7, 8, 9, 10".
    /// </summary>
    protected override string Answer(SnakeQuestion question) => string.Join(", ", new CountingOn(question.Start).Sequence);
}
