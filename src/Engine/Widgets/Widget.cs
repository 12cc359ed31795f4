using System.Numerics;

namespace Tolvik.Engine;

/// <summary>
/// Something flat and visible with a size in whole interface units. Its alpha, and its panel's, also fade everything
/// below it.
/// </summary>
public class Widget : Component
{
    private int width = 100;
    private int height = 100;
    private int depth;
    private Color color = Color.White;

    /// <summary>Sets the object's box collider to the widget's size whenever that changes.</summary>
    public bool ResizesCollider { get; set; }

    public virtual int Width
    {
        get => width;
        set => Resize(Math.Max(0, value), height);
    }

    public virtual int Height
    {
        get => height;
        set => Resize(width, Math.Max(0, value));
    }

    /// <summary>Order inside the panel: higher ones lie in front. Equal ones follow scene order.</summary>
    public int Depth
    {
        get => depth;
        set
        {
            if (depth == value)
                return;
            depth = value;
            if (HasObject)
                Object.Game.Tree.OrderChanged();
        }
    }

    /// <summary>Tint; its opacity is <see cref="Alpha"/>.</summary>
    public Color Color
    {
        get => color;
        set
        {
            if (color == value)
                return;
            color = value;
            LooksChanged();
        }
    }

    public float Alpha
    {
        get => color.A;
        set => Color = color with { A = Math.Clamp(value, 0, 1) };
    }

    /// <summary>The point of the widget that stands on the object's position: (0, 0) bottom left, (1, 1) top right.</summary>
    public Vector2 Pivot { get; set; } = new(0.5f, 0.5f);

    /// <summary>Pictures that will show up soon. They are painted beside the game while the widget is shown.</summary>
    public Picture[]? Ahead { get; set; }

    internal DrawPlace Place;
    internal DrawOrder Order;

    /// <summary>The widget's rectangle in its object's units.</summary>
    public Area LocalArea => new(-Width * Pivot.X, -Height * Pivot.Y, Width * (1 - Pivot.X), Height * (1 - Pivot.Y));

    /// <summary>Active, enabled, neither faded out nor shrunk to nothing, and at least partly on the stage.</summary>
    public bool CanBeSeen
    {
        get
        {
            if (!ActiveAndEnabled || Alpha * (Object.Parent?.ShownAlpha ?? 1) * (Object.Panel?.Alpha ?? 1) < 0.001f || Object.WorldScale is { X: 0 } or { Y: 0 })
                return false;
            var half = Object.Game.StageSize / 2;
            var middle = Object.MiddleOnStage;
            return MathF.Abs(middle.X) - Width / 2f < half.X && MathF.Abs(middle.Y) - Height / 2f < half.Y;
        }
    }

    internal override bool ListedWhenDisabled => true;

    protected void Resize(int newWidth, int newHeight)
    {
        if (width == newWidth && height == newHeight)
            return;
        (width, height) = (newWidth, newHeight);
        LooksChanged();
        if (ResizesCollider && Object.Find<BoxCollider>() is { } box)
            box.Fit(this);
    }

    protected virtual void LooksChanged() { }

    /// <summary>Adds the widget's triangles. The pen knows where it stands, how faded it is and what cuts it.</summary>
    protected internal virtual void Draw(in Pen pen) { }
}
