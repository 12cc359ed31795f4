using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

/// <summary>Also changes which edges of the button's picture keep their size.</summary>
public class ButtonBehaviourForSpriteAsset : ButtonBehaviour
{
    /// <summary>Takes the picture's own edges for all states.</summary>
    public bool useDefaultBorder = true;

    public SlicedImageBorder? defaultImageBorder, hoveredImageBorder, pressedImageBorder, disabledImageBorder;
    public Sprite? thisUi2dSprite;

    public void SetDefaultImageBorder(SlicedImageBorder border) => defaultImageBorder = border;

    public void SetHoveredImageBorder(SlicedImageBorder border) => hoveredImageBorder = border;

    public void SetPressedImageBorder(SlicedImageBorder border) => pressedImageBorder = border;

    public void SetDisabledImageBorder(SlicedImageBorder border) => disabledImageBorder = border;

    public void SetToDefaultBorder() => Apply(defaultImageBorder);

    public void SetToPressedBorder() => Apply(pressedImageBorder);

    protected override void OnAwake()
    {
        thisUi2dSprite ??= Object.Find<Sprite>();
        if (useDefaultBorder && thisUi2dSprite is { Border: var edges })
        {
            defaultImageBorder = new(edges.Left, edges.Right, edges.Bottom, edges.Top);
            hoveredImageBorder = defaultImageBorder.Clone();
            pressedImageBorder = defaultImageBorder.Clone();
            disabledImageBorder = defaultImageBorder.Clone();
        }
        SetToDefaultBorder();
    }

    protected override void PressThis()
    {
        base.PressThis();
        SetToPressedBorder();
    }

    protected override void ReleaseThis()
    {
        base.ReleaseThis();
        SetToDefaultBorder();
    }

    private void Apply(SlicedImageBorder? border)
    {
        if (thisUi2dSprite is { } sprite && border is not null)
            sprite.Border = new(border.left, border.bottom, border.right, border.top);
    }
}

public sealed class ButtonBehaviourForSpriteAsset2D : ButtonBehaviourForSpriteAsset;

/// <summary>Widths of the edges that aren't stretched.</summary>
[CopiedWithOwner]
public sealed class SlicedImageBorder(float left, float right, float bottom, float top)
{
    public float left = left, right = right, bottom = bottom, top = top;

    public SlicedImageBorder Clone() => new(left, right, bottom, top);

    public float GetLeft() => left;

    public float GetRight() => right;

    public float GetBottom() => bottom;

    public float GetTop() => top;
}
