using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.NightHarvest;

/// <summary>A shape under the finger or on the field. Its colour tells whether it would fit where it is held.</summary>
public class P12_OptionShapeScript : Behaviour
{
    private const float GrowTime = 0.1f;

    public Sprite optionShapeSpriteClass;

    /// <summary>In the middle of what it covers, once its crop is harvested.</summary>
    public Label area;
    public Color unplaceableColor, placeableColor, collectedColor;

    [NotCopied] public FarmShape Shape { get; private set; }

    [NotCopied] public Cell Corner { get; private set; }

    /// <summary>The shape lies on the field.</summary>
    [NotCopied] public Color PlacedColor { get; private set; }

    public void SetUpOptionShape(FarmShape shape, float gridSize, Color placedColor)
    {
        (Shape, PlacedColor) = (shape, placedColor);
        optionShapeSpriteClass.Become(FarmArt.Shape(shape, gridSize, takesBox: true));
        area.Object.LocalPosition = new(
            (shape.Planted.Average(cell => cell.Column + 0.5f) - shape.Width / 2f) * gridSize,
            (shape.Height / 2f - shape.Planted.Average(cell => cell.Row + 0.5f)) * gridSize, 0);
        Object.LocalScale = default;
        Object.ScaleTo(1, GrowTime);
        Object.Show();
    }

    /// <summary>Colours a held shape: it fits here, or it doesn't.</summary>
    public void ShowPlaceable(bool isPlaceable) =>
        optionShapeSpriteClass.Color = isPlaceable ? placeableColor : unplaceableColor;

    public virtual void Place(Cell corner)
    {
        Corner = corner;
        optionShapeSpriteClass.Color = PlacedColor;
        optionShapeSpriteClass.Depth = 1;
    }

    /// <summary>Shines once more in its own colour, which then fades, and says how many squares it has.</summary>
    public void Recall()
    {
        area.Text = $"{Shape.Area}";
        optionShapeSpriteClass.Object.ColorTo(PlacedColor, 0);
        Object.Pop(Feel.SlightlySwollen);
        ChangeToCollectedColor(1);
    }

    /// <summary>Fades to the colour of earth without a crop.</summary>
    public void ChangeToCollectedColor(float seconds) => optionShapeSpriteClass.Object.ColorTo(collectedColor, seconds);
}
