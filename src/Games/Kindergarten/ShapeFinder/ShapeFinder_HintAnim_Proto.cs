using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.ShapeFinder;

/// <summary>Sets the example's words and its sign side by side, when it is first shown.</summary>
public sealed class ShapeFinder_HintAnim_Proto : Behaviour
{
    /// <summary>In English and in Chinese alike.</summary>
    public const int TextWidth = 300;

    public Label label;
    public Sprite shape;

    protected override void OnCreated()
    {
        shape.At(label.Width / 2, -30);
        label.At(-shape.Width / 2, -38);
    }
}
