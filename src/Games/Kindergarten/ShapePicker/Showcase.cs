using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Kindergarten.ShapePicker;

/// <summary>The row of three plates behind the counter's glass. The one under the lit arch is the child's choice.</summary>
public sealed class Showcase : Behaviour
{
    public const int Left = 0, Middle = 1, Right = 2, Slots = 3;

    /// <summary>In the row's own units: from one plate to the next, and to where the row is out of sight.</summary>
    public const float Pitch = 600, Away = 3000;

    /// <summary>Treats stand there, whatever their size. Only cakes that turn float above it, to have room.</summary>
    public const float PlateTop = -300;

    public const float SlideTime = 0.3f;

    public SceneObject optionParent, shutter, giftObject, giftParticle, correctIconSprite, wrongIconSprite;

    /// <summary>The arch. It comes up once the child has chosen, and goes with the row.</summary>
    public SceneObject light;

    /// <summary>One for each <see cref="ShapeType"/>, in its order.</summary>
    public P44_OptionScript_289[] treats;

    /// <summary>The treats of this question. The first is the wanted one.</summary>
    [NotCopied] public P44_OptionScript_289[] optionObjectArray = [];

    private ShapeOrder order;

    /// <summary>The slot in the middle. It changes as a slide begins.</summary>
    [NotCopied] public int Position { get; private set; } = Middle;

    /// <summary>The child has tapped a treat or slid the row. Until then all three look alike.</summary>
    [NotCopied] public bool HasChosen { get; set; }

    public P44_OptionScript_289 Wanted => optionObjectArray[0];

    /// <summary>Null over an empty plate, which a question leaves that names a shape twice.</summary>
    public P44_OptionScript_289? Chosen => optionObjectArray.LastOrDefault(option => option.optionPositionID == Position);

    public static float XOf(int slot) => (slot - Middle) * Pitch;

    /// <summary>Places and icings are drawn anew, so that neither tells the shape.</summary>
    public void SetUpOptions(ShapeOrder order, float rowX)
    {
        OffAllShapeObjects();
        var slots = GameRandom.Dice.Shuffled(Enumerable.Range(0, Slots));
        var flavours = GameRandom.Dice.Shuffled(Enumerable.Range(0, TreatArt.Icings.Count));
        optionObjectArray = Array.ConvertAll(order.Options, shape => treats[(int)shape]);
        foreach (var (i, option) in optionObjectArray.Index())
        {
            option.optionPositionID = slots[i];
            option.Serve(flavours[i], order.ScaleOf(i), order.CountsCorners);
        }
        (this.order, Position, HasChosen) = (order, Middle, false);
        PlaceOptions(0);
        optionParent.MoveTo(rowX, 0, 0);
        light.Show();
    }

    public void OffAllShapeObjects()
    {
        foreach (var treat in treats)
            treat.Object.Hide();
        giftObject.Active = giftParticle.Active = correctIconSprite.Active = wrongIconSprite.Active = false;
    }

    public void SlideTo(int slot, float seconds = SlideTime)
    {
        Position = slot;
        PlaceOptions(seconds);
        optionParent.MoveTo(-XOf(slot), 0, seconds, Ease.InOut);
    }

    public void SlideAway(float seconds)
    {
        light.Hide();
        optionParent.MoveTo(Away, 0, seconds, Ease.InOut);
    }

    public void RollUp(float seconds) => shutter.ScaleTo(new Vector3(1, 0, 1), seconds);

    public void RollDown(float seconds) => shutter.ScaleTo(1, seconds);

    /// <summary>The wanted treat vanishes into a gift that grows in a second.</summary>
    public void Wrap(float vanishTime)
    {
        giftObject.LocalPosition = giftParticle.LocalPosition = new(XOf(Wanted.optionPositionID), -70, 0);
        giftObject.LocalScale = default;
        giftObject.Active = giftParticle.Active = true;
        giftObject.ScaleTo(1, 1, Ease.BounceIn);
        Wanted.Object.ScaleTo(0, vanishTime);
    }

    public void MarkMistake()
    {
        wrongIconSprite.LocalPosition = new(XOf(Position), 0, 0);
        correctIconSprite.LocalPosition = new(XOf(Wanted.optionPositionID), 0, 0);
        wrongIconSprite.Active = correctIconSprite.Active = true;
    }

    /// <summary>
    /// A chosen cake that stands still is larger, for its corners to be counted. Biscuits fill the arch as they are, and where
    /// sizes are compared nothing may grow.
    /// </summary>
    private void PlaceOptions(float seconds)
    {
        const float closeUp = 1.2f;
        foreach (var (i, option) in optionObjectArray.Index())
        {
            var isStillCake = option.optionShapeType.IsSolid() && !option.isOnRotatingMode;
            var grows = HasChosen && isStillCake && option.optionPositionID == Position && !order.ComparesSizes;
            var scale = order.ScaleOf(i) * (grows ? closeUp : 1);
            option.Object.ScaleTo(scale, seconds);
            option.Object.MoveTo(XOf(option.optionPositionID), PlateTop * (1 - scale), seconds);
        }
    }
}
