using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.DevTools.Gallery;

/// <summary>The places where games happen. Another seed gives another corner of the same land.</summary>
[Template("Gallery/Backdrops")]
sealed class BackdropsPage : GalleryPage
{
    private static readonly Func<int, Picture>[] Places =
    [
        seed => Backdrops.Space(seed), seed => Backdrops.Evening(seed), seed => Backdrops.Sunset(seed), seed => Backdrops.Meadow(seed).In(Daylight.Noon),
        seed => Backdrops.Underwater(seed).In(Daylight.Noon), seed => Backdrops.City(seed), seed => Backdrops.Factory(seed).In(Daylight.Noon), seed => Backdrops.Vault(seed),
        seed => Backdrops.Laboratory(seed).In(Daylight.Noon), seed => Backdrops.Cave(seed), seed => Backdrops.Snow(seed).In(Daylight.Noon), seed => Backdrops.Desert(seed).In(Daylight.Noon),
        seed => Backdrops.Classroom(seed).In(Daylight.Noon), seed => Backdrops.Kitchen(seed).In(Daylight.Noon), seed => Backdrops.Candy(seed).In(Daylight.Noon),
    ];

    protected override void Build()
    {
        Page(Backdrops.Sunset(), "Backdrops", "Where shall we go?");
        var travel = Part<Travel>("travel");
        travel.place = Sprite("place", null, 0, 0, 1080, 1920).Deep(-500).Faded(0);
        for (var i = 0; i < Places.Length; i++)
        {
            var (x, y, place) = ((i % 5 - 2) * 200, 510 - i / 5 * 365, Places[i]);
            Sprite("frame", Look.Rounded(182, 322, 24), x, y);
            Button($"place {i}", x, y, place(1), 170, 310).Calls(() => travel.To(place));
        }
        Image("traveller", "rocket", 0, -560, 230).Animated().State("Hover", clip => clip.Hover()).Loop();
    }
}

sealed class Travel : Behaviour
{
    public Sprite place;

    private int seed = 1;

    public void To(Func<int, Picture> there)
    {
        place.Picture = there(++seed);
        place.Alpha = 0;
        place.Object.FadeTo(1, 0.5f);
    }
}
