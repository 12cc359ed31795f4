using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.FenceBuilder;

[Planet("296", GameBuild.Adaptive, typeof(GameManager_P296_AL))]
[Planet("296", GameBuild.Plain, typeof(GameManager_P296))]
sealed partial class FenceScene : GameScene<FenceGame>
{
    private const int Pitch = 140, LandY = -116, Ground = 258, FarmerX = -385, SignX = 140, CountY = 318, ButtonY = -790;
    private const int FenceDepth = 2, GuestDepth = 3;

    /// <summary>A finger may also begin on the land's edge.</summary>
    private const int Rim = 40;

    private GoButton go;
    private Button beginAnew;

    protected override void Build(FenceGame game)
    {
        game.totalGameTime = 420;
        game.backgroundMusicClip = Resources.Sound("music/playful");
        Backdrop(FarmPlace.Farm);
        Farmer(game);
        Flock(game);
        game.land = Land("land", 0, LandY, Pitch);
        Question(game);
        var reach = game.land.layout.Size + new Vector2(Rim);
        game.selector = Control<FenceBuilder_Selector>("selector", 0, LandY, reach.X, reach.Y);
        game.selector.land = game.land;
        beginAnew = ResetButton(game.Grid_Reset, 400, ButtonY);
        go = Go(game.Button_Submit, () => game.Field.Area > 0);
        OnlyWhileOpen(game, game.selector);
        Teach(game);
    }

    /// <summary>What the farmer asks for, and below it what the child has dug.</summary>
    private void Question(FenceGame game)
    {
        const int width = 740, height = 344, signY = 556, apart = 10, areaWidth = 306;
        Sprite("posts", FarmArt.Posts(width, signY - Ground), SignX, (signY + Ground) / 2);
        game.land.area_Label = Counter("area", "", SignX - (width - areaWidth) / 2, CountY, areaWidth, FarmArt.AreaSign);
        game.land.peri_Label = Counter(
            "perimeter", "", SignX + (areaWidth + apart) / 2, CountY, width - areaWidth - apart, FarmArt.PerimeterSign);
        using (Inside(PopsIn(Sprite("tally", FarmArt.Sign(width, height), SignX, signY)).Hidden()))
        {
            game.tally = Here;
            game.tallyLabel = Text("counted", "", 0, 4, Letters.Heading with { Size = 90 }, width - 100, height - 80);
        }
        using (Inside(PopsIn(Sprite("question box", FarmArt.Sign(width, height), SignX, signY)).Hidden()))
        {
            game.questionBox = Here;
            game.q_Label = Text("question", "", 0, 4, Letters.Heading with { Size = 100 }, width - 60, height - 80);
        }
    }

    private void Flock(FenceGame game)
    {
        const int size = 180;
        using var _ = Inside(Part<Widget>("flock"));
        game.flock = Here;
        foreach (var (i, x) in new[] { -400, -190, 60, 270 }.Index())
            Sprite($"sheep {i}", FarmArt.Sheep, x, i % 2 * 20 - 612, size, size).Animated()
                .State("Waits", clip => clip.Breathe(2.4f + i * 0.3f)).Loop();
    }

    /// <summary>He fetches each wish from beside the stage.</summary>
    private void Farmer(FenceGame game)
    {
        const float away = -420, walk = 1.8f;
        const int hops = 12, hopsOut = 4;
        using (Inside(Group("farmer")))
        {
            game.farmer = Hero(FarmArt.Farmer, FarmerX, Ground, 440);
            var way = Enumerable.Range(0, hops + 1).Select(hop => (
                walk * hop / hops,
                away * (hop < hopsOut ? (float)hop / hopsOut : (float)(hops - hop) / (hops - hopsOut)),
                hop % 2 * 24f)).ToArray();
            game.farmerAnimator = Here.Animated().State("Farmer_Idle").State("Farmer_WalkIn", clip => clip.Offset(way)).Then("Farmer_Idle");
        }
    }

    private Farmland Land(string name, float x, float y, int pitch)
    {
        var layout = Field.Land(pitch);
        Sprite("bed", FarmArt.Bed(layout.Size.X, layout.Size.Y), x, y - 4);
        var land = Part<Farmland>(name, x, y);
        land.layout = layout;
        using (Inside(land))
            land.points = [.. layout.Cells.Select(plot => Point(layout.PlaceOf(plot).X, layout.PlaceOf(plot).Y, pitch))];
        return land;
    }

    private FenceBuilder_Point Point(float x, float y, int pitch)
    {
        var point = Part<FenceBuilder_Point>("plot", x, y);
        using var _ = Inside(point);
        point.grass = Sprite("grass", FarmArt.Grass(0, pitch));
        point.ground = Sprite("ground", FarmArt.Soil(pitch)).Hidden();
        var (half, fence, sideFence) = (pitch / 2f, FarmArt.Fence(pitch), FarmArt.SideFence(pitch));
        point.container_Lines =
        [
            Line("L", sideFence, -half, 0), Line("R", sideFence, half, 0), Line("U", fence, 0, half), Line("D", fence, 0, -half),
        ];
        point.guest = Sprite("guest", FarmArt.Sheep, 0, 0, pitch * 9 / 10, pitch * 9 / 10).Deep(GuestDepth).Hidden();
        return point;

        SceneObject Line(string name, Picture pickets, float left, float up) =>
            Sprite(name, pickets, left, up).Deep(FenceDepth).Hidden().Object;
    }
}
