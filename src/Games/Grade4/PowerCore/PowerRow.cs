using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.PowerCore;

/// <summary>The taken pieces, end to end on a scale of wholes: five times 1/4 reaches a quarter past 1.</summary>
public sealed class PowerRow : Behaviour
{
    /// <summary>From a mark's number to its line.</summary>
    public const int ToLine = 30;

    public int length;

    /// <summary>For each kind of piece all that were taken of it.</summary>
    public Sprite[] blocks = [];
    public Tint[] tints = [];

    /// <summary>What the child takes from. There are none on the panel with the right answer.</summary>
    public PowerPiece[] pieces = [];

    /// <summary>The marks of the scale.</summary>
    public Label[] wholes = [];

    /// <summary>As far as the pieces should reach. It is seen once they are judged.</summary>
    public SceneObject goal;

    /// <summary>How long a whole is.</summary>
    private float unit;

    /// <summary>Draws the scale for this much power. It has room for more, so that too much can be seen.</summary>
    public void Measure(Fraction power)
    {
        var cells = power.Whole + 2;
        unit = (float)length / cells;
        goal.LocalPosition = new((float)power * unit, 0, 0);
        goal.Hide();
        foreach (var (i, whole) in wholes.Index())
            whole.At((i + 1) * unit - ToLine, 0).Object.Active = i + 1 < cells;
    }

    public void Lay() => Lay(pieces.Select(static piece => (piece.Size, piece.Count)));

    /// <param name="taken">For each kind of piece its size, and how many there are.</param>
    public void Lay(IEnumerable<(Fraction Size, int Count)> taken)
    {
        var end = 0f;
        foreach (var (block, tint, (size, count)) in blocks.Zip(tints, taken))
        {
            var each = (float)size * unit;
            var width = Math.Min(count * each, length - end);
            block.Object.Active = width >= 1;
            if (!block.Object.Active)
                continue;
            block.Become(CoreArt.Taken(tint, each, size.Numerator, width));
            block.At(end, 0);
            end += width;
        }
    }
}
