using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade4.RefuelTheRobot;

/// <summary>The rectangle with its four products, on the panel with the right answer.</summary>
public sealed class SolvedArea : Behaviour
{
    public AreaBoard area;
    public Label[] products = [];

    public void Show(AreaGrid grid)
    {
        area.Show(grid);
        foreach (var (cell, label) in products.Index())
            label.ShowNumber(grid.Product(cell));
    }
}
