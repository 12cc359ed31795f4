using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared.Gallery;

namespace Tolvik.Games.Shared;

[Scene("Gallery.CubePile")]
sealed class CubePilePage : PiecePage
{
    protected override void Place()
    {
        Backdrop(Backdrops.Laboratory(3));
        Task("Turn the cubes and count", 150);
        CubePile("tower", 0, 200, 760).Show(
            [.. Shared.CubePile.Box(4, 1, 3), .. Shared.CubePile.Box(2, 3, 2), new Vector3(3, 1, 2)], Tint.Blue);
        CubePile("box", 0, -540, 600).Show(Shared.CubePile.Box(6, 6, 6), Tint.Pink);
    }
}
