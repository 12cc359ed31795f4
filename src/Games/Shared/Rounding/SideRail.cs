using Tolvik.Engine;

namespace Tolvik.Games.Shared;

/// <summary>The two neighbours of a number, and the handle that is drawn to one of them.</summary>
public sealed class SideRail : Behaviour
{
    public Label lower, upper;
    public SideHandle handle;

    /// <summary>Where the number lies on the way from one neighbour to the other, and its short way.</summary>
    public SceneObject pin;
    public Sprite way;

    /// <summary>From the middle to each neighbour.</summary>
    public float side;

    /// <param name="isHeard">The handle comes back with a sound.</param>
    public void Show(Rounding asked, bool isHeard)
    {
        lower.ShowSum(asked.Lower.ToDecimal());
        upper.ShowSum(asked.Upper.ToDecimal());
        handle.ComeBack(isHeard);
        pin.Hide();
        way.Object.Hide();
    }

    /// <summary>Shows which neighbour is nearer, whichever was chosen.</summary>
    public void Prove(Rounding asked)
    {
        var (from, to) = ((2 * (float)((asked.Number - asked.Lower) / asked.Place) - 1) * side, asked.IsUp ? side : -side);
        pin.X = from;
        way.At((from + to) / 2, way.Object.Y).Width = (int)Math.Abs(to - from);
        way.Object.Show();
        pin.Show();
        pin.Pop();
    }
}
