using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.ShapeMagician;

/// <summary>The sets with each shape in its place.</summary>
public sealed class SolvedSets : Behaviour
{
    public Label left, right;
    public SetDefinitions definitions;
    public Sprite[] shapes = [];

    /// <summary>Around a shape that the child had put elsewhere.</summary>
    public SceneObject[] rings = [];

    /// <summary>Places of each region, in the order of <see cref="Region"/>.</summary>
    public System.Numerics.Vector2[][] places = [];

    /// <param name="number">Tells the colour that a shape has on the stage.</param>
    public void Show(ShapeSets sets, Func<ShapeCard, int> number, Func<ShapeCard, bool> wasRight)
    {
        left.ShowTerm(sets.Left);
        right.ShowTerm(sets.Right);
        definitions.Show(sets);
        foreach (var region in sets.Shapes.Index().GroupBy(shape => shape.Item.Region))
            foreach (var (place, (i, (card, _))) in region.Index())
            {
                shapes[i].Picture = MagicArt.Shape(card, number(card));
                var (x, y) = (places[(int)region.Key][place].X, places[(int)region.Key][place].Y);
                shapes[i].Object.LocalPosition = new(x, y, 0);
                rings[i].Active = !wasRight(card);
            }
    }
}
