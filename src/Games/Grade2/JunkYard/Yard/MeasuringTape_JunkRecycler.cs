using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.JunkYard;

/// <summary>
/// The end of a tape, pulled out unit by unit. It shows a length and no number: the child counts its marks, of which each tenth
/// is red.
/// </summary>
public sealed class MeasuringTape_JunkRecycler : HandControl
{
    public int quantityMinimum = 1, quantityMaximum = 8;

    /// <summary>The marked strip. As much of it is shown as was pulled out.</summary>
    public Sprite strip;

    public SceneObject objectPullIndicator;

    private float grabbedAt;

    /// <summary>One unit of the junk's scale.</summary>
    [NotCopied] public float spritePerUnitGapDistance { get; private set; } = 50;

    /// <summary>Units pulled out.</summary>
    [NotCopied] public int spritePerUnitQuantity { get; private set; }

    /// <summary>Rolls the tape up and sets its scale.</summary>
    public void Initialize(float gap, int longest)
    {
        (spritePerUnitGapDistance, quantityMaximum) = (gap, longest);
        strip.Become(TapeArt.Strip(gap, longest));
        Pull(quantityMinimum);
    }

    protected override void OnGrab(Vector2 at) => grabbedAt = at.X;

    /// <summary>No more than one unit in a frame.</summary>
    protected override void Advance(float seconds)
    {
        if (!IsHeld)
            return;
        var way = Pointer.In(Object).X - grabbedAt;
        if (MathF.Abs(way) <= spritePerUnitGapDistance / 2)
            return;
        var before = spritePerUnitQuantity;
        Pull(spritePerUnitQuantity + Math.Sign(way));
        if (spritePerUnitQuantity != before)
            Play("tick");
    }

    private void Pull(int units)
    {
        spritePerUnitQuantity = Math.Clamp(units, quantityMinimum, quantityMaximum);
        strip.FillAmount = spritePerUnitQuantity / (float)quantityMaximum;
        Object.LocalPosition = strip.Object.LocalPosition + new Vector3(spritePerUnitQuantity * spritePerUnitGapDistance, 0, 0);
        objectPullIndicator.Active = spritePerUnitQuantity < 2;
    }
}
