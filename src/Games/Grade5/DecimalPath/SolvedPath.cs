using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.DecimalPath;

/// <summary>One way that leads to the target, as a row of stones with the number that is reached on each.</summary>
public sealed class SolvedPath : Behaviour
{
    public const int Pitch = 172, NumberY = -96, Gap = 8;

    private const float StepTime = 0.35f;

    public Label start, finish;
    public SceneObject row;

    /// <summary>As many as the longest way has.</summary>
    public SolvedStone[] stones = [];

    /// <summary>Joins the stones.</summary>
    public Sprite line;
    public SceneObject tick;

    private int length;

    public void Show(PathQuestion question, PathBoard board)
    {
        var way = board.FindWay(question.Start, question.Target)!;
        length = way.Length;
        row.ScaleTo(length switch { 1 => 2, 3 => 1.5f, _ => 1 }, 0);
        start.ShowSum(Operation.Write(question.Start));
        finish.ShowSum(Operation.Write(question.Target));
        line.Width = Pitch * (length - 1);
        line.Object.Active = length > 1;
        line.Object.ScaleTo(0, 0);
        tick.Hide();
        foreach (var stone in stones)
            stone.Object.Hide();
        foreach (var (stone, i, value) in way.Zip(Enumerable.Range(0, length), board.Walk(question.Start, way)))
        {
            stones[i].Object.Show();
            stones[i].Object.MoveTo((i - (length - 1) / 2f) * Pitch, 0, 0);
            stones[i].operation.ShowSum($"{board[stone]}");
            stones[i].reached.ShowSum(Operation.Write(value));
            // Numbers below five stones are long: every second one stands a line lower.
            stones[i].reached.Width = (length > 3 ? 2 * Pitch : Pitch) - Gap;
            stones[i].reached.Object.Y = length > 3 && i % 2 == 1 ? NumberY - 66 : NumberY;
            stones[i].reached.Object.Hide();
        }
    }

    public IEnumerator<Wait> Walk()
    {
        if (length > 1)
            yield return line.Object.ScaleTo(1, StepTime, Ease.Out);
        foreach (var stone in stones[..length])
        {
            stone.reached.Object.Show();
            stone.reached.Object.Pop();
            Feel.Hear("tick");
            yield return StepTime;
        }
        tick.Show();
    }
}

public sealed class SolvedStone : Behaviour
{
    public Label operation, reached;
}
