using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.BurgerRatios;

/// <summary>Counts an ingredient, and points at its topmost piece.</summary>
public sealed class BurgerBuilderIndicator : Behaviour
{
    public Sprite arrow;
    public Label ratiolabel;
    public bool pointsLeft;

    public void Dress(Ingredient food)
    {
        const int size = 68;
        arrow.Picture = BurgerArt.Pointer(food.Tint, pointsLeft);
        ratiolabel.Style = Look.Tile(food.Tint).Letters(size);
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
        ratiolabel.Text = "";
    }
}
