using Tolvik.Engine;

namespace Tolvik.Games.Shared;

public abstract partial class GameScene<T>
{
    /// <summary>
    /// A sum or a fraction, written by <see cref="Sums"/>, that shrinks into its room. A stacked fraction keeps its size in a
    /// room twice as high as the letters. In play, <c>label.ShowSum(…)</c> shows another.
    /// </summary>
    protected Label Sum(string name, string sum, float x, float y, TextStyle style, int width, int height)
    {
        var label = Text(name, "", x, y, style, width, height);
        label.ShowSum(sum);
        return label;
    }
}
