using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.ToyFactory;

/// <summary>A gear or a nut that bears a number; on a nut there may be a unit with it.</summary>
public sealed class PartFace : Behaviour
{
    public Sprite sprite;
    public Label label;

    /// <summary>The pictures of the two.</summary>
    public Picture gear, nut;

    [NotCopied] public ToyPart Part { get; private set; }

    public void Show(ToyPart part)
    {
        Part = part;
        sprite.Picture = part.Kind == ToyPart.Gear ? gear : nut;
        label.ShowSum(part.Shown);
    }
}
