using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.VolumeCube;

[Planet(Planet, GameBuild.Adaptive, typeof(GameManager_VolumeCube))]
sealed class VolumeScene : GameScene<GameManager_VolumeCube>
{
    public const string Planet = "276", Asked = "How many cubes?";

    private const int PileX = 40, PileY = 205, PileRoom = 720, MeasuredRoom = 600, Ground = -185;
    private const int HeroX = -370, HeroFeet = -590, HeroHeight = 400, AnswerX = 160, AnswerY = -480;

    protected override void Build(GameManager_VolumeCube game)
    {
        game.totalGameTime = 360;
        Backdrop(Backdrops.Snow(seed: 5));
        var aurora = Part<Aurora>("aurora", 0, 300);
        using (Inside(aurora))
            aurora.light = Sprite("light", Look.Glow(1500)).Faded(0);
        game.task = Task(Asked, height: 150);
        game.igloo = PopsIn(Sprite("igloo", VolumeArt.Igloo, PileX, Ground + 240)).Hidden().Object;
        game.stage = Group("stage");
        using (Inside(game.stage))
            Solid(game);
        Shatter(game);
        Hero(VolumeArt.Builder, HeroX, HeroFeet, HeroHeight);
        game.answer = Stepper("answer", AnswerX, AnswerY, 0, CubeSolid.LargestAnswer);
        game.answer.lessSound = game.answer.moreSound;
        var go = Go(game.TapButtonSubmit, () => game.HasAnswer);
        OnlyWhileOpen(game, game.pile, game.answer);
        game.idleHint = IdleHint(() =>
            Gesture.Sway(game.pile.Object, 160, 0).Then(Gesture.Choose(game.answer.less.Object, game.answer.more.Object)).Or(go));
        const string howToPlay = "Turn the ice and count all its cubes!";
        Instruction(howToPlay, () => Counting("", [.. Shared.CubePile.Box(2, 1, 1), new(0, 1, 0), new(0, 0, 1)]));
        // From here on the edges are multiplied.
        Instruction(howToPlay, () => Counting("3x2x2", [.. Shared.CubePile.Box(3, 2, 2)]), fromLevel: 4);
        using (AnswerPictures())
            game.solved = Solved();
    }

    private void Solid(GameManager_VolumeCube game)
    {
        (game.room, game.measuredRoom, game.aside) = (PileRoom, MeasuredRoom, 1200);
        Sprite("shadow", Look.SoftShadow(460, 70), PileX, Ground);
        game.pile = CubePile("solid", PileX, PileY, PileRoom);
        var edges = game.edges = Part<EdgeNumbers>("edges", PileX, PileY).Hidden();
        (edges.pile, edges.plateSize) = (game.pile, new(100, 96));
        using var _ = Inside(edges);
        var plates = new[] { "width", "height", "length" }.Select(edge => Sprite(edge, Look.Card((int)edges.plateSize.X, (int)edges.plateSize.Y))).ToArray();
        edges.plates = [.. plates.Select(plate => plate.Object)];
        edges.numbers = Array.ConvertAll(plates, plate =>
        {
            using var _ = Inside(plate);
            return Text("number", "", 0, 2, Letters.Heading with { Size = 76 }, 80, 84);
        });
    }

    private void Shatter(GameManager_VolumeCube game)
    {
        game.shatter = Part<CubeShatter>("shatter", PileX, PileY);
        using (Inside(game.shatter))
        using (Inside(Part<SolidGroup>("pieces")))
            game.shatter.template = Part<SolidView>("piece").Hidden();
        game.shatter.screenFlash = Sprite("flash", Look.Rectangle(1080, 1920)).Faded(0);
    }

    /// <summary>The hand turns the cubes, and takes the last step to their number.</summary>
    private Gesture Counting(string edges, Vector3[] cubes)
    {
        const int pileX = -190, numberX = 240, y = 60;
        var pile = CubePile("ice", pileX, y, 380);
        pile.Show(cubes, GameManager_VolumeCube.Ice);
        Sum("edges", edges, pileX, -215, Letters.Heading with { Size = 90 }, 380, 110);
        Sprite("field", Look.Field(210, 170), numberX, y + 90);
        var (before, after) = (Number(cubes.Length - 1), Number(cubes.Length).Hidden());
        var more = Sprite("more", Look.Round(Icon.Plus, Tint.Orange).Up(150, 150), numberX, y - 100);
        var step = Gesture.Tap(more.Object).Hides(before.Object).Shows(after.Object);
        return ThenGo(Gesture.Sway(GripOn(pile.Object), 120, 0).Then(step), numberX, -220);

        Label Number(int number) => Text("number", $"{number}", numberX, y + 92, Letters.Heading with { Size = 120 }, 170, 150);
    }

    private SolvedSolid Solved()
    {
        const int pileSize = 640, pileHeight = 490, sumY = -240;
        var solved = Part<SolvedSolid>("solved");
        using var _ = Inside(solved);
        solved.pile = CubePile("layers", 0, 75, pileSize);
        solved.height = pileHeight;
        (solved.pile.turnsByItself, solved.pile.IsLocked) = (false, true);
        solved.working = Sum("working", "", -40, sumY, Letters.Heading with { Size = 92 }, 680, 120);
        Tick(370, sumY, 84);
        return solved;
    }
}
