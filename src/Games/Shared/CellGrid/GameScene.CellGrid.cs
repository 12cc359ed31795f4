using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Shared;

public abstract partial class GameScene<T>
{
    /// <summary>Squares on a white card. Where a finger chooses them they are 96 units or more, 140 in kindergarten.</summary>
    protected CellGrid CellGrid(string name, float x, float y, CellLayout layout, Choosing choosing = Choosing.None) =>
        RuledGrid(name, x, y, layout, choosing, hasAxes: false);

    /// <summary>A plane with numbered axes. Its cells are the points where the lines cross.</summary>
    protected CellGrid CoordinateGrid(string name, float x, float y, CellLayout layout, Choosing choosing = Choosing.One) =>
        RuledGrid(name, x, y, layout, choosing, hasAxes: true);

    private CellGrid RuledGrid(string name, float x, float y, CellLayout layout, Choosing choosing, bool hasAxes)
    {
        var grid = Control<CellGrid>(name, x, y, layout.Size.X, layout.Size.Y);
        var paper = grid.paper = grid.Object.Add<GridPaper>();
        using (Inside(grid))
        {
            paper.card = Sprite("card", null, 0, -7);
            paper.lines = Sprite("lines", null);
            (paper.numbers, paper.marks) = (Group("numbers"), Group("marks"));
            paper.mark = Sprite("mark", Look.Dot(96)).Hidden();
            paper.mark.Animated().State("Pop", clip => clip.Scale((0, 0.6f), (0.18f, 1)).Eased(Ease.BackOut));
            if (hasAxes)
                paper.number = Label("number", "", 0, 0, Letters.Heading with { Size = 42, Outline = 6, OutlineColor = Color.White }).Hidden();
        }
        (grid.Layout, grid.choosing) = (layout, choosing);
        // On a grid that only holds pieces a touch is in vain.
        grid.Object.Get<BoxCollider>().Enabled = choosing != Choosing.None;
        return grid;
    }
}
