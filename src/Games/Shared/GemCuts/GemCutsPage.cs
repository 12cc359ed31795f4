using Tolvik.Engine;
using Tolvik.Games.Shared.Gallery;

namespace Tolvik.Games.Shared;

[Scene("Gallery.GemCuts")]
sealed class GemCutsPage : PiecePage
{
    protected override void Place()
    {
        const int inRow = 5;
        Backdrop(Backdrops.Vault());
        Task("Cut the gem", 150);
        var board = GemBoard("board", 0, 180, mostCuts: 4).Scaled(0.9f);
        board.Show(new(GemShape.Sun), Tint.Yellow);
        board.Draw("BF");
        foreach (var (i, shape) in Enum.GetValues<GemShape>().Index())
        {
            var tint = CutGemArt.Tints[i % CutGemArt.Tints.Length];
            Sprite($"{shape}", new CutGem(shape).Picture(80, tint), (i % inRow - 2) * 190, -360 - i / inRow * 175);
        }
    }
}
