using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.BurgerRatios;

/// <summary>Counts an ingredient, and points at its topmost piece.</summary>
public sealed class BurgerBuilderIndicator : Behaviour
{
    public Sprite arrow, food;
    public Label ratiolabel;
    public bool pointsLeft;

    /// <summary>After a mistake: here is one too many or too few.</summary>
    public SceneObject cross;

    public void Dress(Ingredient ingredient)
    {
        const int size = 60;
        arrow.Picture = BurgerArt.Pointer(ingredient.Tint, pointsLeft);
        food.Picture = ingredient.Slab;
        ratiolabel.Style = Look.Tile(ingredient.Tint).Letters(size);
    }

    public void PointAt(float height, int count)
    {
        const float moving = 0.2f;
        var x = Object.X;
        Object.MoveTo(x, height, Object.Active ? moving : 0, Ease.Out);
        Object.Show();
        if (ratiolabel.Text == $"{count}")
            return;
        ratiolabel.Text = $"{count}";
        arrow.Object.Pop();
    }

    public void ClearList()
    {
        Object.Hide();
        cross.Hide();
        ratiolabel.Text = "";
    }
}
