using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade2.SandBuilder;

// The crane, its driver, the buckets and the building.
sealed partial class SandScene
{
    private const int SiteX = 356, HillTop = 26, CabX = -362, CabY = 318;

    private BuildingSite Building()
    {
        Hill(SiteX, HillTop);
        var site = Part<BuildingSite>("building site", SiteX, HillTop + BuildingArt.Height / 2 - 10);
        using var _ = Inside(site);
        site.picture = Site.Building;
        site.building = Sprite("building", Site.Building(0));
        const float hop = BuildingSite.Hop, admired = 1.9f, beach = -70, large = 1.4f;
        site.building.Animated().State("Stand").State("Grow", clip => clip
            .Offset((0, 0, 0), (hop, -SiteX, beach), (admired, -SiteX, beach), (admired + hop, 0, 0))
            .Scale((0, 1), (hop, large), (hop + 0.15f, large * 1.12f), (hop + 0.4f, large), (admired, large), (admired + hop, 1))).Then("Stand");
        site.stars = Part<ParticleSystem>("stars", -SiteX, beach).StarBurst().Deep(4).Hidden();
        return site;
    }

    private Hero Cab()
    {
        const int jibY = 560, mastX = CabX;
        Sprite("mast", SandArt.Girder(300), mastX, 60).Turned(90);
        Hill(mastX, HillTop - 70);
        Sprite("jib", SandArt.Girder(1160), 40, jibY);
        Sprite("cab", SandArt.CabBack, CabX, CabY);
        var driver = Hero(Site.Driver, CabX, CabY - 200, height: 390);
        Sprite("front", SandArt.CabFront, CabX, CabY - 158);
        Sprite("roof", SandArt.CabRoof, CabX, CabY + 200);
        return driver;
    }

    private void Hill(float x, float top) => Sprite("hill", BuildingArt.Hill(Site.Hill), x, top).Pivot = new(0.5f, 1);

    private Crane HangingPlate(SandGame game)
    {
        const int scaleY = 300, hookY = 196;
        var crane = Part<Crane>("crane", 0, Crane.HighUp);
        crane.hookInAudio = Resources.Sound("crane-move");
        crane.plateFallDownAudio = Resources.Sound("crack");
        if (game is P02_GameManager_107 or P02_GameManager_107_AL)
            crane.putOptionAudio = Resources.Sound("sand-load");
        using var _ = Inside(crane);
        Sprite("chain", SandArt.Chain, 0, scaleY + 220);
        using (Inside(crane.plateObject = Group("hanging")))
        {
            var slope = new Vector2(Crane.RopeX, hookY - Crane.PlateY);
            crane.leftRope = Rope(-1);
            crane.rightRope = Rope(1);
            Sprite("plate", SandArt.Plate, 0, Crane.PlateY - 34);
            crane.loadedOptions = [.. Enumerable.Range(0, SandOrder.MostCards).Select(i => Option($"load {i}").Hidden())];

            SceneObject Rope(int side)
            {
                using var _ = Inside(Group("rope", side * slope.X, Crane.PlateY));
                var angle = float.RadiansToDegrees(MathF.Atan2(slope.Y, slope.X));
                Sprite("line", Look.Line(slope.Length(), 14), -side * slope.X / 2, slope.Y / 2).Turned(-side * angle).Tinted(0x5B4A8A);
                return Here;
            }
        }
        using (Inside(Sprite("scale", SandArt.Scale, 0, scaleY)))
            crane.reading = Text("reading", "?", 0, 14, Letters.Golden with { Size = 100 }, 240, 110);
        return crane;
    }

    private P02_OptionScript_107 Option(string name, float x = 0, float y = 0)
    {
        var option = Part<Widget>(name, x, y).Object.Add<P02_OptionScript_107>();
        using var _ = Inside(option);
        using var __ = Inside(option.bucket = Sprite("bucket", SandArt.Bucket(0)));
        option.optionValueLabel = Text("value", "", 0, -44, Look.Tile(Tint.Blue).Letters(92), width: 156, height: 104);
        return option;
    }

    private SceneObject Plus(P02_OptionScript_107 option, float x)
    {
        using var _ = Inside(option);
        return Sprite("plus", Look.Sign(Icon.Plus, 70), x, -20).Tinted(Letters.Heading.Color).Object;
    }
}
