using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared.Gallery;

namespace Tolvik.Games.Shared;

[Scene("Gallery.PlaneFigures")]
sealed class PlaneFiguresPage : PiecePage
{
    protected override void Place()
    {
        const int inRow = 4;
        Backdrop(Backdrops.Classroom(3));
        Task("What is each of them?", 150);
        Card("paper", 0, -150, 1040, 1500);
        foreach (var (i, (name, figure)) in PlaneFigures.All.Index())
        {
            var (x, y) = ((i % inRow - 1.5f) * 250, 480 - i / inRow * 245);
            Sprite(name, figure.Tile(name, 190, Tint.Tiles[i % Tint.Tiles.Count], hasMarks: true), x, y);
            Text($"{name} name", name, x, y - 118, Letters.Small with { Size = 40 }, 240, 50);
        }
    }
}
