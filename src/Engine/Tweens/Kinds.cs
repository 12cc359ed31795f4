using System.Numerics;

namespace Tolvik.Engine;

public sealed class PositionTween : Tween<Vector3>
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

    protected override Vector3 Between(Vector3 from, Vector3 to, float amount) => from + (to - from) * amount;
}

public sealed class ScaleTween : Tween<Vector3>
{
    public override Vector3 Value
    {
        get => Object.LocalScale;
        set => Object.LocalScale = value;
    }

    protected override Vector3 Between(Vector3 from, Vector3 to, float amount) => from + (to - from) * amount;
}

/// <summary>Turns by the angles as they are given, so 0 to 359 is nearly a whole turn.</summary>
public sealed class RotationTween : Tween<Vector3>
{
    public override Vector3 Value
    {
        get => Object.LocalAngles;
        set => Object.LocalAngles = value;
    }

    protected override Vector3 Between(Vector3 from, Vector3 to, float amount) => from + (to - from) * amount;
}

/// <summary>Fades the object's panel, or its widget where it carries no panel.</summary>
public sealed class AlphaTween : Tween<float>
{
    public override float Value
    {
        get => Object.Alpha;
        set => Object.Alpha = value;
    }

    protected override float Between(float from, float to, float amount) => from + (to - from) * amount;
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

public sealed class WidthTween : Tween<int>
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

    protected override int Between(int from, int to, float amount) => (int)MathF.Round(from + (to - from) * amount);
}

public sealed class HeightTween : Tween<int>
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

    protected override int Between(int from, int to, float amount) => (int)MathF.Round(from + (to - from) * amount);
}

/// <summary>How much of a filled sprite is shown.</summary>
public sealed class FillTween : Tween<float>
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

    protected override float Between(float from, float to, float amount) => from + (to - from) * amount;
}

/// <summary>Hands each value to a call: for what no other tween moves, such as a number that counts up or a path.</summary>
public sealed class ValueTween : Tween<float>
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

    protected override float Between(float from, float to, float amount) => from + (to - from) * amount;
}
