using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Adaptive;

// A present drops in. Out of it comes a piece of a puzzle, shows itself, and flies to its place.
sealed partial class KindergartenResultTemplate
{
    private const float Opened = 0.4f, Starts = 3.4f, Lands = 4.4f, Shown = 1.3f;

    private static readonly Tint[] Frames = [Tint.Blue, Tint.Teal, Tint.Purple, Tint.Indigo, Tint.Pink];

    private void Treasure()
    {
        using (Inside(page.panelTreasure = Group("treasure").Hidden()))
        {
            var puzzle = Puzzle();
            var (box, lid, call) = Box();
            var piece = ComingPiece();
            var friend = Sprite("friend", Cast.Alien(Mood.Cheering, 640), 0, -480).Deep(30).Hidden();
            var trigger = Here.Add<AnimationTriggerPoint>();
            var confetti = Part<ParticleSystem>("confetti", 0, 260).Confetti().Deep(50).Hidden();

            var animator = Here.Animated();
            animator.State("Null")
                .State("TreasureGiftDelivery", clip => clip
                    .On(box).Offset((0, 0, 1700), (0.5f, 0, 0)).Eased(Ease.In).Squash((0.5f, 1, 1), (0.6f, 1.2f, 0.75f), (0.75f, 0.94f, 1.08f), (0.9f, 1, 1))
                    .On(call).Shown((0, false), (1, true)).PopIn(1)).Then("Waiting")
                .State("Waiting", clip => clip.On(box).Wobble(0.2f).On(call).Shown((0, true)).Pulse(0, 1.4f)).Loop()
                .State("BoxOpenUp LootBoxOpenUp", 10, clip => clip
                    .On(call).Shown((0, false))
                    .On(lid).Offset((0, 0, 0), (Opened, 90, 900)).Turn((0, 0), (Opened, -200)).Shown((0, true), (Opened, false))
                    .On(puzzle).Shown((0, true)).PopIn()
                    .On(piece).Shown((0, false), (0.2f, true), (Starts, false)).Offset((0.2f, 0, -300), (1, 0, 0)).Scale((0.2f, 0), (1, 1)).Eased(Ease.BackOut)
                    .On(page.overlayLocked).Alpha((1.4f, 1), (2.2f, 0))
                    .Value(t => Fly(animator, piece, t), (Starts, 0), (Lands, 1))
                    .On(confetti).Shown((0, false), (Lands, true))
                    .On(box).Offset((Lands, 0, 0), (Lands + 0.5f, 0, -900)).Eased(Ease.In)
                    .On(friend).Shown((0, false), (Lands + 0.5f, true)).PopIn(Lands + 0.5f).Joy(Lands + 1).Joy(Lands + 3)
                    .At(Lands, trigger.ReachTriggerPoint));
        }
    }

    private (SceneObject Box, SceneObject Lid, SceneObject Call) Box()
    {
        using (Inside(Group("box", 0, -520)))
        {
            var box = Here;
            page.btnOpenBox = box;
            Here.Add<BoxCollider>().Size = new(560, 520);
            AddButton(Here).Calls(page.openTreasure).Object.Add<ChosenByDrag>();
            Sprite("chest", Look.Tile(Tint.Pink).Up(480, 330), 0, -60).Deep(31);
            Sprite("band", Look.Button(Tint.Yellow).Up(90, 330), 0, -60).Deep(32);
            SceneObject lid;
            using (Inside(Sprite("lid", Look.Tile(Tint.Pink).Up(550, 130), 0, 120).Deep(33)))
            {
                lid = Here;
                Image("bow", "ribbon", 0, 110, 250).Deep(34);
            }
            var call = Sprite("hand", Look.Hand(190), 130, -180).Deep(60).Hidden().Object;
            return (box, lid, call);
        }
    }

    /// <summary>Shows itself before it flies: first as a shape, then in its colours.</summary>
    private SceneObject ComingPiece()
    {
        using (Inside(Group("coming piece", 0, -330).Hidden()))
        {
            Sprite("glow", Look.Glow(700)).Tinted(0xFFF3B0).Deep(35);
            page.shadow = Sprite("shadow", Spaceships.Piece(0, 0), 10, -16).Scaled(Shown).Tinted(Color.Black).Faded(0.35f).Deep(36);
            page.rocketPart2DSprite = Sprite("piece", Spaceships.Piece(0, 0)).Scaled(Shown).Deep(37);
            page.overlayLocked = Sprite("still dark", Spaceships.Piece(0, 0)).Scaled(Shown).Tinted(0x3A2F70).Deep(38);
            return Here;
        }
    }

    private void Fly(Animator animator, SceneObject from, float way)
    {
        var index = (int)animator.Number("UnlockPuzzlePiece");
        var (piece, place) = (page.jigsawPuzzleGroup[index], page.jigsawSolidColorPuzzlePieces[index].Object);
        piece.Enabled = way is > 0 and < 1;
        piece.Object.Position = Vector3.Lerp(from.Position, place.Position, way);
        piece.Object.LocalScale = new(Shown + (1 - Shown) * way);
    }

    private SceneObject Puzzle()
    {
        var pieces = Enumerable.Range(0, Spaceships.Pieces).ToArray();
        var ships = Enumerable.Range(0, Spaceships.Count).ToArray();
        page.spaceShips_Sprite = [.. ships.Select(ship => Spaceships.Ship(ship, 820))];
        page.puzzlePieces_Sprite = [.. ships.SelectMany(ship => pieces.Select(piece => Spaceships.Piece(ship, piece)))];
        page.jigsawPuzzleColor = [.. ships.Select(ship => Spaceships.SkyOf(ship).Shade(-0.25f))];
        page.jigsawPuzzleOutlineColor = [.. ships.Select(_ => Color.White)];
        page.jigsawPuzzleLabelColor = [.. ships.Select(ship => Spaceships.SkyOf(ship).Shade(0.6f))];

        using (Inside(Group("puzzle", 0, 330).Hidden()))
        {
            const int wide = Spaceships.Side * 3, high = Spaceships.Side * 2;
            page.puzzleFrameRoot = Group("frame");
            page.puzzleFrameObjects = [.. Frames.Select(tint =>
            {
                using (Inside(Group("frame " + tint.Name).Hidden()))
                {
                    Sprite("board", Look.Tile(tint).Up(wide + 90, high + 100), 0, -6).Deep(0);
                    return Here;
                }
            })];
            page.jigsawPuzzleLines =
            [
                Lines("upper and lower edge", (0, high / 2f, wide, 8), (0, high / -2f, wide, 8)), Lines("sides", (wide / -2f, 0, 8, high), (wide / 2f, 0, 8, high)),
                Lines("row", (0, 0, wide, 4)), Lines("columns", (-Spaceships.Side / 2f, 0, 4, high), (Spaceships.Side / 2f, 0, 4, high)),
            ];
            page.jigsawSolidColorPuzzlePieces = [.. pieces.Select(i =>
            {
                var place = Place("place", i, 22);
                using (Inside(place))
                    Text("number", $"{i + 1}", 0, 0, Letters.Heading with { Size = 110 }, 160).Deep(23);
                return place;
            })];
            page.jigsawPuzzleReplica = [.. pieces.Select(i => Place("piece", i, 24))];
            page.jigsawPuzzleGroup = [.. pieces.Select(i => Place("flying piece", i, 40))];
            foreach (var piece in page.jigsawPuzzleGroup)
                piece.Enabled = false;
            return Here;
        }
    }

    private Sprite Place(string name, int piece, int depth) =>
        Sprite($"{name} {piece + 1}", Spaceships.Piece(0, piece), (piece % 3 - 1) * Spaceships.Side, (0.5f - piece / 3) * Spaceships.Side).Deep(depth);

    private SceneObject Lines(string name, params ReadOnlySpan<(float X, float Y, int Width, int Height)> lines)
    {
        using (Inside(Group(name)))
        {
            foreach (var (x, y, width, height) in lines)
                Sprite("line", Look.Rectangle(8, 8), x, y, width, height).Deep(21);
            return Here;
        }
    }
}
