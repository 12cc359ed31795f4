using Tolvik.Engine;
using Tolvik.Games.Shared.Gallery;

namespace Tolvik.Games.Shared;

[Scene("Gallery.TreasureChest")]
sealed class TreasureChestPage : PiecePage
{
    protected override void Place()
    {
        Backdrop(Backdrops.Shore());
        Task("A chest that opens and closes", 150);
        var chest = TreasureChest(0, 100, 2);
        Button("open", -230, -500, Look.Blue, "OPEN", 400, 170).Calls(() =>
        {
            chest.Open();
            chest.Pour();
        });
        Button("close", 230, -500, Look.Orange, "CLOSE", 400, 170).Calls(chest.Close);
    }
}
