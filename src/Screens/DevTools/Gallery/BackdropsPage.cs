/*
 * Builds a page of small framed place buttons above a tray of daylight buttons, and shows the
 * chosen place full size behind them. Build turns both tables of places into functions of one
 * shape, seed and light to picture, and hands them to Travel through the buttons. Travel remembers
 * the place, the light and the seed, so either kind of button changes its own part and keeps the
 * rest.
 */
using Tolvik.Engine;

namespace Tolvik.Screens.DevTools.Gallery;

/// <summary>The places where games happen, at the hour of each grade. Another seed gives another corner of the same land.</summary>
[Template("Gallery/Backdrops")]
sealed class BackdropsPage : GalleryPage
{
    private const int Columns = 7, SmallWidth = 126, SmallHeight = 224;

    private static readonly Func<int, Place>[] Bright =
    [
        Backdrops.Meadow, Backdrops.Farm, Backdrops.Zoo, Backdrops.Fair, Backdrops.Railway, Backdrops.Street, Backdrops.Yard,
        Backdrops.Shore, Backdrops.Underwater, Backdrops.Snow, Backdrops.Desert, Backdrops.Dig, Backdrops.Temple, Backdrops.Candy,
        Backdrops.Classroom, Backdrops.Kitchen, Backdrops.Diner, Backdrops.Shop, Backdrops.Laboratory, Backdrops.Factory, Backdrops.Hangar,
    ];

    private static readonly Func<int, float, float, Picture>[] Dark =
        [Backdrops.Space, Backdrops.Evening, Backdrops.Sunset, Backdrops.City, Backdrops.Vault, Backdrops.Cave];

    protected override void Build()
    {
        Page(Backdrops.Meadow(), "Backdrops", "Where shall we go, and when?");
        var travel = Part<Travel>("travel");
        travel.place = Sprite("place", null, 0, 0, 1080, 1920).Deep(-500).Faded(0);
        // The last six places take no light, so their wrappers drop it: a daylight button repaints
        // the same picture and only the fade is seen.
        Func<int, Daylight, Picture>[] places =
        [
            .. Bright.Select(place => (Func<int, Daylight, Picture>)((seed, light) => place(seed).In(light))),
            .. Dark.Select(place => (Func<int, Daylight, Picture>)((seed, _) => place(seed, 1080, 1920))),
        ];
        foreach (var (i, place) in places.Index())
        {
            // Place 23 is column 2 of row 3, so x = (2 - 3) * 146 = -146 and y = 560 - 3 * 254 =
            // -202.
            var (x, y) = (ColumnX(i), 560 - i / Columns * 254);
            Sprite("frame", Look.Rounded(SmallWidth + 10, SmallHeight + 10, 8), x, y);
            Button($"place {i}", x, y, Small(place(1, Daylight)), SmallWidth, SmallHeight).Calls(() => travel.To(place));
        }
        Sprite("tray", Look.Tray(1060, 190), 0, -520);
        foreach (var (grade, light) in Daylight.All.Index())
            Button(light.Name, ColumnX(grade), -516, Look.Tile(Tint.Of(light.Name, light.Sky)), grade == 0 ? "K" : $"{grade}", 126, 136)
                .Calls(() => travel.At(light));
    }

    private static float ColumnX(int i) => (i % Columns - Columns / 2) * 146;

    /// <summary>A picture of its own, for a backdrop's texture takes 8 MB however small it is shown.</summary>
    private static Picture Small(Picture place) => Look.Paint($"small {place.Name}", SmallWidth, SmallHeight, canvas =>
    {
        // Only the width sets the scale: a place of 1080 by 1920 shrinks by 126 / 1080, which
        // brings its height to 224, the value of SmallHeight.
        canvas.Scale(SmallWidth / place.Width);
        place.Paint(canvas);
    });
}

sealed class Travel : Behaviour
{
    public Sprite place;

    /// <summary>
    /// Set from the start, so that a daylight button works before any place was chosen.
    /// </summary>
    private Func<int, Daylight, Picture> here = (seed, light) => Backdrops.Meadow(seed).In(light);
    private Daylight now = Daylight.Noon;
    private int seed = 1;

    /// <summary>
    /// The seed grows with each choice, so choosing the same place twice shows two corners, while
    /// At keeps the seed and relights the same corner.
    /// </summary>
    public void To(Func<int, Daylight, Picture> there)
    {
        (here, seed) = (there, seed + 1);
        At(now);
    }

    public void At(Daylight light)
    {
        now = light;
        place.Picture = here(seed, now);
        place.Alpha = 0;
        place.Object.FadeTo(1, 0.5f);
    }
}
