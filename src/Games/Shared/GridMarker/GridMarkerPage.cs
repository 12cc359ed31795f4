using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared.Gallery;

namespace Tolvik.Games.Shared;

[Scene("Gallery.GridMarker")]
sealed class GridMarkerPage : PiecePage
{
    protected override void Place()
    {
        Backdrop(Backdrops.Snow(2));
        Task("Drag the corners, swipe the fish", 150);
        var plane = CoordinateGrid("plane", 0, 90, new(9, 9, 100) { First = new(-4, -4) }, Choosing.None);
        var outline = GridPath(plane, "outline", Tint.Blue);
        GridMarker[] corners = [.. new Cell[] { new(-3, -2), new(-1, 2), new(2, 1) }.Select((cell, i) => GridMarker(plane, $"corner {i}", cell))];
        foreach (var corner in corners)
            corner.Calls(Outline);
        Outline();

        var fish = GridMarker(plane, Image("fish", "fish", 0, 0, 110).Deep(2).Object, new(3, -3));
        var sea = SwipeArea("sea", 0, -660, 960, 380);
        using (Inside(sea))
            Sprite("water", Look.Tray(960, 380));
        var place = Sum("place", $"{fish.Cell}", 0, -650, Letters.Heading with { Size = 120 }, 700, 200);
        sea.swiped = way => fish.Step((int)way.X, (int)way.Y);
        fish.Calls(() => place.ShowSum($"{fish.Cell}"));

        void Outline() => outline.Show([.. corners.Select(corner => corner.Cell), corners[0].Cell]);
    }
}
