using Tolvik.Game.Framework;

namespace Tolvik.Games.Tests;

/// <summary>What a maker makes at one level.</summary>
/// <param name="Different">Different questions found.</param>
/// <param name="FewestInASet">Different questions in the poorest set.</param>
/// <param name="Load">How much a question asks of a child, on average.</param>
public sealed record LevelSurvey(int Level, int Different, int FewestInASet, double Load, string Answers, string Example)
{
    public override string ToString() => $"level {Level}: {Different} different, load {Load:0.0}, answers {Answers}, such as {Example}";
}

public abstract class MakerCheck(string planetId)
{
    /// <summary>As many as an adaptive level gets.</summary>
    public const int SetSize = 12;

    public string PlanetId { get; } = planetId;

    public abstract LevelSurvey Survey(int level);
}

/// <param name="identity">The same text for questions that are the same to a child.</param>
/// <param name="answers">The numbers whose spread matters.</param>
/// <param name="load">How much the question asks of a child, in any unit that grows.</param>
public sealed class MakerCheck<TQuestion>(
    string planetId, QuestionMaker<TQuestion> maker, Func<TQuestion, string> identity, Func<TQuestion, IEnumerable<int>> answers, Func<TQuestion, int, double> load)
    : MakerCheck(planetId)
{
    public QuestionMaker<TQuestion> Maker => maker;

    public override LevelSurvey Survey(int level)
    {
        var questions = Enumerable.Range(0, 2000).Select(seed => maker.Make(level, seed)).ToArray();
        var sets = Enumerable.Range(0, 50).Select(seed => maker.MakeMany(level, seed, SetSize).Select(identity).Distinct().Count());
        var spread = questions.SelectMany(answers).CountBy(answer => answer).OrderBy(answer => answer.Key).ToArray();
        var all = spread.Sum(answer => answer.Value);
        return new(level, questions.Select(identity).Distinct().Count(), sets.Min(), questions.Average(question => load(question, level)),
            $"{spread[0].Key} to {spread[^1].Key} ({spread.Length} values, the most frequent {100.0 * spread.Max(answer => answer.Value) / all:0} %)", identity(questions[0]));
    }
}
