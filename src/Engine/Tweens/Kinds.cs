using System.Numerics;

namespace Tolvik.Engine;

public sealed class PositionTween : VectorTween
{
    /// <summary>Moves in world units instead of the parent's.</summary>
    public bool InWorld { get; set; }

    public override Vector3 Value
    {
        get => InWorld ? Object.Position : Object.LocalPosition;
        set
        {
            if (InWorld)
                Object.Position = value;
            else
                Object.LocalPosition = value;
        }
    }
}

public sealed class ScaleTween : VectorTween
{
    public override Vector3 Value
    {
        get => Object.LocalScale;
        set => Object.LocalScale = value;
    }
}

/// <summary>Turns by the angles as they are given, so 0 to 359 is nearly a whole turn.</summary>
public sealed class RotationTween : VectorTween
{
    public override Vector3 Value
    {
        get => Object.LocalAngles;
        set => Object.LocalAngles = value;
    }
}

/// <summary>Fades the object's panel, or its widget where it carries no panel.</summary>
public sealed class AlphaTween : NumberTween
{
    public override float Value
    {
        get => Object.Alpha;
        set => Object.Alpha = value;
    }
}

public sealed class ColorTween : Tween<Color>
{
    public override Color Value
    {
        get => Object.Widget?.Color ?? Color.White;
        set
        {
            if (Object.Widget is { } widget)
                widget.Color = value;
        }
    }

    protected override Color Between(Color from, Color to, float amount) => Color.Lerp(from, to, amount);
}

public sealed class WidthTween : SizeTween
{
    public override int Value
    {
        get => Object.Widget?.Width ?? 0;
        set
        {
            if (Object.Widget is { } widget)
                widget.Width = value;
        }
    }
}

public sealed class HeightTween : SizeTween
{
    public override int Value
    {
        get => Object.Widget?.Height ?? 0;
        set
        {
            if (Object.Widget is { } widget)
                widget.Height = value;
        }
    }
}

/// <summary>How much of a filled sprite is shown.</summary>
public sealed class FillTween : NumberTween
{
    public override float Value
    {
        get => (Object.Widget as Sprite)?.FillAmount ?? 0;
        set
        {
            if (Object.Widget is Sprite sprite)
                sprite.FillAmount = value;
        }
    }
}

/// <summary>Hands each value to a call: for what no other tween moves, such as a number that counts up or a path.</summary>
public sealed class ValueTween : NumberTween
{
    private float value;

    public Action<float> Changed { get; set; } = static _ => { };

    public override float Value
    {
        get => value;
        set
        {
            this.value = value;
            Changed(value);
        }
    }
}

/// <summary>Places, sizes and angles: each part runs for itself.</summary>
public abstract class VectorTween : Tween<Vector3>
{
    protected sealed override Vector3 Between(Vector3 from, Vector3 to, float amount) => from + (to - from) * amount;
}

public abstract class NumberTween : Tween<float>
{
    protected sealed override float Between(float from, float to, float amount) => from + (to - from) * amount;
}

/// <summary>Widths and heights of widgets are whole numbers.</summary>
public abstract class SizeTween : Tween<int>
{
    protected sealed override int Between(int from, int to, float amount) => (int)MathF.Round(from + (to - from) * amount);
}
