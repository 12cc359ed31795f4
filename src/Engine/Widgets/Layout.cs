namespace Tolvik.Engine;

/// <summary>Places or sizes things after everything of a frame has moved, such as anchors and grids.</summary>
public abstract class Layout : Component
{
    protected internal abstract void Apply();
}
