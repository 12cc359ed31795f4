using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.SpaceDoor;

/// <summary>What follows a wrong answer: the fact as it was asked, then its number, and equal rows in which it can be counted.</summary>
public sealed class SolvedFact : Behaviour
{
    /// <summary>More than this can't be counted at a glance.</summary>
    public const int MostInLine = 12;

    /// <summary>One for each sentence.</summary>
    public Label[] lines = [];
    public Sprite rows;
    public Label correctAnsDisplay_AnsLabel;

    public void Ask(GateQuestion question)
    {
        foreach (var (line, sentence) in lines.Zip(question.Sentences))
            line.ShowSum(sentence);
        correctAnsDisplay_AnsLabel.Text = $"{question.Answer}";
        rows.Picture = question.EqualRows() is (> 0 and <= MostInLine, > 0 and <= MostInLine) fact
            ? GateArt.EqualRows(fact.Rows, fact.Each)
            : null;
    }

    public void Solve(GateQuestion question)
    {
        foreach (var (line, sentence) in lines.Zip(question.Sentences))
        {
            line.ShowSum(sentence, $"{question.Answer}");
            line.Object.Pop();
        }
    }
}
