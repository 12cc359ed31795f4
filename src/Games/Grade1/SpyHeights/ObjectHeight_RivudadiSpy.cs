using Tolvik.Engine;

namespace Tolvik.Games.Grade1.SpyHeights;

/// <summary>One of the three things in the row. Its object stands at its foot.</summary>
public sealed class ObjectHeight_RivudadiSpy : Behaviour
{
    /// <summary>0 for the shortest, 2 for the tallest.</summary>
    public int objectHeight;

    public Sprite spriteRenderer, spriteSymbol;

    /// <summary>Who pushes it about; those in a picture have none.</summary>
    public Sprite? spriteGuard;

    /// <summary>It was chosen for a swap.</summary>
    public SceneObject ring;

    /// <summary>It is one that was asked for.</summary>
    public SceneObject tick;

    [NotCopied] public int Shape { get; private set; }

    /// <param name="symbolAt">As a share of its height.</param>
    public void Show(int shape, string symbol, float symbolAt)
    {
        Shape = shape;
        spriteRenderer.Picture = SpyHeightsArt.Thing(shape, objectHeight);
        spriteSymbol.Picture = Resources.Picture(symbol);
        spriteSymbol.At(0, spriteRenderer.Height * symbolAt);
        ring.Hide();
        tick.Hide();
    }

    public void Wobble() => spriteRenderer.Object.Get<Animator>().Play("Wobble", 0);
}
