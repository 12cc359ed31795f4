using Tolvik.Engine;
using Tolvik.Games.Shared.Gallery;

namespace Tolvik.Games.Shared;

[Scene("Gallery.SideRail")]
sealed class SideRailPage : PiecePage
{
    protected override void Place()
    {
        Backdrop(Backdrops.Laboratory(4));
        Task("Drag the handle to the nearer number");
        var ruler = RoundingRuler("ruler", 0, 240);
        var rail = SideRail("rail", 0, -400);
        Ask(3469, 3470);
        rail.handle.Calls(() => Ask(GameRandom.Pick([3463, 3464]), 3460));

        void Ask(int number, int answer)
        {
            var asked = Rounding.Read($"{number}", $"{answer}", 10);
            ruler.Show(asked);
            rail.Show(asked, isHeard: true);
        }
    }
}
