using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.ShapeMechanic;

[Planet("322", GameBuild.Adaptive, typeof(P59_GameManager_322), "P59_ShapeMechanic_322")]
[Planet("283", GameBuild.Plain, typeof(P59_GameManager_283))]
sealed partial class MechanicScene : GameScene<MechanicGame>
{
    private const int DockX = 125, DockY = 195, HeroX = -388, HeroFeet = -245, TrayY = -475, ButtonY = -800;
    private const int GridWidth = 690, DockDepth = 30;

    protected override string GoCaption => "BUILD";

    protected override void Build(MechanicGame game)
    {
        var adaptive = game as P59_GameManager_322;
        game.backgroundMusicClip = Resources.Sound("music/playful");
        game.totalGameTime = 480;
        // The tutorial's first card ends with a tap anywhere.
        Touchable(Backdrop(adaptive is null ? Backdrops.Hangar(seed: 3) : Backdrops.Yard(seed: 5)));
        game.questionLabelObject = Task("", height: 156);
        Sprite("sky", ShipArt.Sky, DockX, DockY);
        game.initialPositionObjectArray = adaptive is null ? Tray(columns: 3, rows: 2) : Tray(columns: 4, rows: 1);
        using (Inside(game.work = Part<Widget>("work").Object))
            Work(game, cells: adaptive is null ? 6 : 8);
        if (game is P59_GameManager_283 plain)
            Outcome(plain);
        var shutter = Sprite("shutter", ShipArt.Shutter, DockX, DockY + ShipArt.Opening / 2);
        (shutter.Pivot, game.blackCoverSpriteObject) = (new(0.5f, 1), shutter.Object);
        Sprite("dock", ShipArt.Dock(adaptive is null ? Tint.Teal.Lower : Tint.Yellow.Lower), DockX, DockY);
        game.mechanic = Hero(adaptive is null ? ShipArt.Fox : ShipArt.Elephant, HeroX, HeroFeet, 380);
        game.wish = Wish();
        using (Inside(Panel("flight", DockDepth, DockX, DockY)))
            Flight(game);
        var go = Go(game.TrySubmit, () => game.HasAnswer, y: ButtonY);
        game.submitButtonObject = go.Object;
        game.resetButtonObject = ResetButton(game.OnClickResetButton, -400, ButtonY).Object;
        Coaching(game, go);
    }

    private SceneObject[] Tray(int columns, int rows)
    {
        const int size = P59_ShapeOption_283.TraySize, gap = 20;
        var (apart, down) = (960 / columns, size + 8);
        var top = rows * down + (rows == 1 ? 60 : 24);
        Sprite("bench", ShipArt.Bench(top), 0, TrayY - ShipArt.BenchLegs / 2);
        return
        [
            .. from cell in new Cell(0, 0).Block(columns, rows)
            let x = (cell.Column - (columns - 1) / 2f) * apart
            let y = TrayY - (cell.Row - (rows - 1) / 2f) * down
            select Sprite("pad", ShipArt.Pad(apart - gap, size - 6), x, y).Object,
        ];
    }

    private void Work(MechanicGame game, int cells)
    {
        game.grid = CellGrid("grid", DockX, DockY, new(cells, cells, GridWidth / cells) { RowsRunDown = true });
        if (game is P59_GameManager_322 adaptive)
            adaptive.currentQuestionOutline = Sprite("outline", null, DockX, DockY);
        game.optionObjectArray = [.. game.initialPositionObjectArray.Select(_ => Option(game))];
        OnlyWhileOpen(game, game.optionObjectArray);
    }

    private P59_ShapeOption_283 Option(MechanicGame game)
    {
        using var _ = Inside(Part<Widget>("piece").Hidden());
        Here.Add<BoxCollider>().Size = new(P59_ShapeOption_283.TraySize);
        var option = Here.Add(new P59_ShapeOption_283 { game = game, liftSound = Resources.Sound("pick-up") });
        option.glowingSpriteObject = Sprite("glow", Look.Glow(380)).Tinted(0xFFE066).Hidden().Object;
        using var __ = Inside(option.optionSpriteObject = Sprite("figure", null));
        option.warningSpriteObject = Sprite("warning", null).Hidden();
        option.warningSpriteObject.Animated().State("Blink", clip => clip.Alpha((0, 1), (0.45f, 0.5f), (0.9f, 1))).Loop();
        option.rotateIconSpriteObject = Sprite("turn", PieceArt.TurnSign).Hidden().Object;
        return option;
    }

    private Wish Wish()
    {
        var wish = PopsIn(Part<Wish>("wish", HeroX, 330)).Hidden();
        using var _ = Inside(wish);
        Sprite("thought", Look.Circle(26), -6, -196);
        Sprite("thought", Look.Circle(42), -26, -164);
        Card("bubble", 0, 0, 226, 280);
        wish.shape = Sprite("shape", null, 0, 38, ShapeMechanic.Wish.ShapeSize, ShapeMechanic.Wish.ShapeSize);
        using (Inside(Group("parts", 0, -80)))
            wish.parts = [.. Enumerable.Range(0, 4).Select(_ => Sprite("part", Look.Tile(Tint.Indigo).Up(42, 46)).Object)];
        return wish;
    }

    private void Outcome(P59_GameManager_283 game)
    {
        const int markX = 280, markY = -280;
        using (Inside(game.built = Part<Patchwork>("built", DockX, DockY).Hidden()))
        {
            (game.built.pitch, game.built.pieces) = (GridWidth / 6, Pieces(game.optionObjectArray.Length));
            Sprite("cross", Look.Wrong(110), markX, markY);
        }
        using (Inside(game.solved = Solved(DockX, DockY, pitch: 120).Hidden()))
            Tick(markX, markY).Deep(0);
    }

    private SolvedShape Solved(float x, float y, float pitch)
    {
        var solved = Part<SolvedShape>("solved", x, y);
        using var _ = Inside(solved);
        (solved.pitch, solved.pieces) = (pitch, Pieces(4));
        return solved;
    }

    private Sprite[] Pieces(int count) => [.. Enumerable.Range(0, count).Select(_ => Sprite("piece", null))];
}
