using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade1.BuildWithBlocks;

[Planet("315", GameBuild.Plain, typeof(P22_GameManager_315))]
[Planet("315", GameBuild.Adaptive, typeof(P22_GameManager_315_AL))]
sealed partial class BuildWithBlocksScene : MiniGameScene<BuildWithBlocksGame>
{
    /// <summary>The projector stands a little to the right, to leave the builder his room.</summary>
    private const float SiteX = 70, CompositeY = 190, LensY = -272;
    private const float TrayY = -552, ButtonGap = 250, ResetX = -390, ResetY = -790;
    private const int TaskHeight = 150, ButtonWidth = 226, ButtonHeight = 236, InHandDepth = 20;

    /// <summary>What the buttons show.</summary>
    private readonly List<SceneObject> samples = [];

    protected override void Build(BuildWithBlocksGame game)
    {
        game.gameTitle = "Combine Solids";
        Sounds(game);
        Backdrop(BuildWithBlocksArt.Yard);
        using (Inside(Group("site", SiteX, 0)))
        {
            Projector(game);
            using (Inside(Group("layouts", 0, CompositeY)))
                game.questionLayouts = [.. SolidLayout.All.Select(layout => Layout(layout.Name, layout))];
            foreach (var slot in game.questionLayouts.SelectMany(layout => layout.colliderScriptList))
                slot.Object.Add<EventTrigger>().Released.Add(game.OnTouchInVain);
            Outcomes(game);
            Tents(game);
        }
        Builders(game);
        Controls(game);
        using (Inside(Panel("in hand", InHandDepth)))
            game.draggedShapeScript = DraggedShape();
        game.idleHint = IdleHint(game.NextGesture, swelling: samples);
        if (game is P22_GameManager_315_AL adaptive)
            BuildAdaptive(adaptive);
        else
            BuildPlain((P22_GameManager_315)game);
    }

    private static void Sounds(BuildWithBlocksGame game)
    {
        (game.hologramAudio, game.shapeOnScreenAudio) = (Resources.Sound("power-up"), Resources.Sound("scan"));
        (game.draggingShapeAudio, game.putShapeAudio) = (Resources.Sound("pick-up"), Resources.Sound("snap"));
        (game.missedAudio, game.resetAudio) = (Resources.Sound("bubble"), Resources.Sound("sweep"));
        (game.correctShapeAudio, game.wrongShapeAudio) = (Resources.Sound("magic"), Resources.Sound("power-down"));
        (game.happyAudio, game.booAudio) = (Resources.Sound("cheer"), Resources.Sound("lose"));
    }

    private void Controls(BuildWithBlocksGame game)
    {
        Sprite("tray", Look.Tray(width: 1020, height: 276), 0, TrayY);
        game.coneButtonObject = ShapeButton(game, ShapeType.CONE, -1.5f * ButtonGap);
        game.cubeButtonObject = ShapeButton(game, ShapeType.CUBE, -0.5f * ButtonGap);
        game.cuboidButtonObject = ShapeButton(game, ShapeType.CUBOID, 0.5f * ButtonGap);
        game.cylinderButtonObject = ShapeButton(game, ShapeType.CYLINDER, 1.5f * ButtonGap);
        using (Inside(game.resetButtonObject = Group("reset place", ResetX, ResetY)))
            ResetButton(game.OnClickResetButton, 0, 0, size: 150);
        // The game scales this group, and leaves GO its own pulse.
        using (Inside(game.submitButtonObject = Group("submit place", 0, GreyGo().Object.Y)))
            Go(game.OnClickSubmitButton, () => game.IsBuilt, y: 0);
    }

    private SceneObject ShapeButton(BuildWithBlocksGame game, ShapeType solid, float x)
    {
        const float sampleSize = 112, sampleY = 36, nameY = -68;
        var (look, name) = (Look.Tile(Tint.White), BuildWithBlocksRules.Name(solid));
        using (Inside(Group("imprint", x, TrayY)))
            Sample(solid, sampleSize).Color = BuildWithBlocksArt.Imprint;
        var tile = Sprite(name, look.Up(ButtonWidth, ButtonHeight), x, TrayY);
        Touchable(tile);
        var button = tile.Object;
        button.Add<P22_SlotColliderScript_315>().answerShapeType = solid;
        var finger = button.Add<EventTrigger>();
        finger.Pressed.Add(() => game.OnPressShapeButton(button));
        finger.Dragged.Add(_ => game.OnDragShapeButton(button));
        finger.Released.Add(() => game.OnReleaseOption(button));
        using (Inside(button))
        {
            Text("name", name, 0, nameY, Letters.Heading with { Size = 50 }, ButtonWidth - 16, height: 64);
            using (Inside(Group("sample", 0, sampleY)))
            {
                Sample(solid, sampleSize);
                samples.Add(Here);
            }
        }
        return button;
    }
}
