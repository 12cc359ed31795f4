using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Ungraded.HarborGate;

[Planet(Planet, GameBuild.Adaptive, typeof(GameManager_ZoravuvIvoduzedud))]
sealed class HarbourScene : PolygonScene<GameManager_ZoravuvIvoduzedud>
{
    public const string Planet = "344";

    protected override GateSite Site => new(
        Backdrops.Shore(seed: 4), HarbourArt.Captain, HarbourArt.Frame, HarbourArt.Sea,
        DoorColor: 0xB9794A, DeskColor: 0x8A5138, HarbourArt.Buoy, "firework");

    protected override Ride Behind()
    {
        var boat = Part<Ride>("boat", 60, 20);
        (boat.goal, boat.sizeAtGoal) = (new(-90, -40), 0.3f);
        using var _ = Inside(boat);
        boat.rider = Sprite("rider", HarbourArt.Captain.HeadAlone(height: 240), -70, -60).Hidden();
        Image("hull", "sailing-boat", 0, 0, 340);
        return boat;
    }

    protected override void Build(GameManager_ZoravuvIvoduzedud game)
    {
        base.Build(game);
        // A chart of the sea.
        game.board.grid.paper.card.Tinted(0xD3EFFF);
        // Each tells less than the one before.
        foreach (var level in new[] { 1, 2, 3 })
            Instruction("Drag the points to the corners, then tap GO!", () => Laying(level), level);
        using (AnswerPictures())
        {
            game.solvedName = Text("name", "", 0, 330, Letters.Heading with { Size = 76 }, 700, 90);
            game.solved = ToldPolygon("card", 0, 10, shapeHeight: 240);
        }
    }

    /// <summary>A hand carries the last point of a right triangle to its corner, (2, −2).</summary>
    private Gesture Laying(int level)
    {
        const int pitch = 46, size = 46;
        using (Inside(Group("told", 0, 212)))
        {
            Here.LocalScale = new(0.6f);
            ToldPolygon("card", 0, 0).SetUp(CoordinatePolygon.Make(PolygonKind.RightAngle, 5, 3).Moved(-3, -2), level);
        }
        var grid = CoordinateGrid("plane", 0, -52, new(7, 5, pitch) { First = new(-3, -2) }, Choosing.None);
        using var _ = Inside(grid);
        Point("laid 1", new(-3, 1));
        Point("laid 2", new(-3, -2));
        var point = Point("point", new(2, 1));
        var corner = grid.Layout.PlaceOf(new Cell(2, -2));
        return ThenGo(Gesture.Drag(point, Group("corner", corner.X, corner.Y)), 0, -218);

        SceneObject Point(string name, Cell cell)
        {
            var place = grid.Layout.PlaceOf(cell);
            return Sprite(name, Site.Point, place.X, place.Y, size, size).Object;
        }
    }
}
