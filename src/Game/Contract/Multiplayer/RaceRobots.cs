using System.Globalization;
using Tolvik.Game.Framework;

namespace Tolvik.Game.Contract;

/// <summary>Robots race where there are too few recordings, and always without the service. A child is told which racers they are.</summary>
public static class RaceRobots
{
    /// <summary>The <see cref="ResponseOpponentPMulti01.play_id"/> of every robot.</summary>
    public const string Id = "robot";

    /// <summary>An answer takes so many seconds.</summary>
    private const double Quickest = 5, Slowest = 9;

    private const double Right = 0.7;

    /// <summary>A whole race, answered as a child would answer these questions.</summary>
    public static ResponseOpponentPMulti01 Make(IReadOnlyList<ResponsePlayerPMulti01Question> questions, Random dice)
    {
        var (answers, tally) = (new List<ResponseOpponentPMulti01GhostData>(), new RaceTally());
        for (var time = Think(); time < RaceRules.Seconds; time += Think())
        {
            var question = questions[answers.Count % questions.Count];
            var isRight = dice.NextDouble() < Right;
            var option = dice.Pick([.. Enumerable.Range(0, 4).Where(i => (question.Options[i] == question.answer) == isRight)]);
            tally.Count(isRight, int.Parse(question.difficulty, CultureInfo.InvariantCulture));
            answers.Add(new()
            {
                answer = question.Options[option], answer_option = $"{option + 1}", correct = isRight ? "1" : "0",
                complete_time = time.ToString("0.000", CultureInfo.InvariantCulture), difficulty = question.difficulty,
            });
        }
        return new() { play_id = Id, score = $"{tally.playerTotalScore}", ghost_data = [.. answers] };

        double Think() => Quickest + (Slowest - Quickest) * dice.NextDouble();
    }
}
