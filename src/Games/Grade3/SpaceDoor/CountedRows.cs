using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.SpaceDoor;

/// <summary>Before the open door the chosen number lies in equal rows, which are counted: they come to the whole, which solves the question, or they don't.</summary>
public sealed class CountedRows : Behaviour
{
    public GateGame game;
    public Sprite rows;
    public Label total;

    public void Count(GateQuestion question, int chosen, float seconds)
    {
        if (question.EqualRows(chosen) is not (> 0 and <= SolvedFact.MostInLine, > 0 and <= SolvedFact.MostInLine) fact)
            return;
        var whole = question.EqualRows() is var (most, width) ? most * width : 0;
        var sum = fact.Rows * fact.Each;
        rows.Picture = GateArt.EqualRows(fact.Rows, fact.Each);
        Object.Show();
        this.OneByOne(Enumerable.Range(1, sum == whole ? fact.Rows : fact.Rows + 1), seconds, row =>
        {
            rows.FillAmount = 0.5f + (row - fact.Rows / 2f) * GateArt.RowPitch(fact.Rows, fact.Each) / GateArt.RowsHeight;
            if (row == fact.Rows && sum == whole)
                total.ShowSum(string.Join('\n', question.Sentences), $"{chosen}");
            else
                total.ShowSum(row <= fact.Rows ? $"{row}x{fact.Each}={row * fact.Each}" : $"{sum}!={whole}");
            total.Object.Pop();
            game.PlaySound("count");
        });
    }
}
