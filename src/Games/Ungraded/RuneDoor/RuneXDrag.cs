using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Ungraded.RuneDoor;

/// <summary>A rune with an expression. Laid on the slab, it is the answer.</summary>
public sealed class RuneXDrag : Behaviour
{
    public SnapPiece piece;
    public Label label;

    public void Show(string expression)
    {
        piece.Value = expression;
        label.Text = RuneQuestion.Write(expression);
        Object.Show();
        Object.Pop();
    }

    /// <summary>It slides off the stage, unless it lies on the slab.</summary>
    public void FallAway()
    {
        const float below = -2000, falling = 1;
        if (piece.Slot is null)
            Object.MoveTo(piece.Home.X, below, falling, Ease.In);
    }
}
