using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.BrokenBridge;

[Planet("249", GameBuild.Adaptive, typeof(P09_GameManager_249_AL))]
[Planet("249", GameBuild.Plain, typeof(P09_GamaManager_249))]
sealed partial class BridgeScene : GameScene<BridgeGame>
{
    private const int SlotY = -410, TrayY = -710, PieceWidth = 220, PieceHeight = 190, PiecePitch = 246;

    private static readonly TextStyle Numerals = Letters.Heading with { Size = 104 };

    protected override void Build(BridgeGame game)
    {
        game.totalGameTime = 270;
        Backdrop(BridgeArt.Gorge);
        Task("Find the pattern", height: 140);
        game.bridge = Bridge(0, BridgeArt.Deck - BridgeArt.PlankHeight / 2);
        game.fixingParticle1 = Sparks();
        game.fixingParticle2 = Sparks();
        if (game is P09_GameManager_249_AL)
            game.traveller = Hero(BridgeArt.Fox, BridgeArt.FarEnd, BridgeArt.Deck, 360).Object;
        // The second worker stands behind the first.
        game.worker2 = Worker(game, BridgeArt.Pig, -436, 330);
        game.worker1 = Worker(game, BridgeArt.Bear, -296, 462);
        Sprite("river", BridgeArt.River, 0, BridgeArt.Water - 500);
        // It hides behind the raft until that has left.
        Image("duck", "duck", 0, TrayY - 40, 170).Animated().State("Swim", clip => clip.Hover()).Loop();
        Splashes(game);
        game.cover = Cover();
        Answers(game);
        Teach(game);
    }

    private Bridge Bridge(float x, float y)
    {
        var bridge = Part<Bridge>("bridge", x, y);
        using var _ = Inside(bridge);
        for (var i = 0; i < Pattern.Length - 1; i++)
        {
            var between = (i - (Pattern.Length - 2) / 2f) * BridgeArt.Pitch;
            Sprite("hop", BridgeArt.Hop, between, -BridgeArt.PlankHeight / 2f - 29);
            using (Inside(Sprite("step", Look.Pill(136, 92), between, -BridgeArt.PlankHeight / 2f - 78)))
            {
                bridge.steps.Add(Sum("step", "", 0, 2, Letters.Golden with { Size = 66 }, 122, 82));
                bridge.crosses.Add(PopsIn(Sprite("cross", Look.Wrong(68), 0, 62).Object).Hidden());
            }
        }
        for (var i = 0; i < Pattern.Length; i++)
            bridge.planks.Add(Plank((i - (Pattern.Length - 1) / 2f) * BridgeArt.Pitch));
        return bridge;
    }

    private Plank Plank(float x)
    {
        var plank = Part<Plank>("plank", x);
        using var _ = Inside(plank);
        plank.stumps = Sprite("stumps", BridgeArt.Stumps).Hidden().Object;
        plank.wood = Sprite("wood", BridgeArt.Plank(isNew: false));
        using (Inside(plank.wood))
            plank.number = Text("number", "", 0, 0, Numerals, BridgeArt.PlankWidth - 28, 120);
        return plank;
    }

    private ParticleSystem Sparks()
    {
        var sparks = Part<ParticleSystem>("sparks").Sparkle(BridgeArt.PlankWidth, 40).Deep(2).Hidden();
        sparks.Rate = 16;
        return sparks;
    }

    private P09_WorkerScript Worker(BridgeGame game, Cast.Creature who, float leftEnd, float rightEnd)
    {
        const float height = BridgeArt.WorkerHeight, unit = height / 400;
        var worker = Part<P09_WorkerScript>(who.Name, leftEnd, BridgeArt.Deck);
        (worker.manager, worker.leftEnd, worker.rightEnd) = (game, leftEnd, rightEnd);
        if (game is P09_GameManager_249_AL)
            (worker.offStage, worker.cheer, worker.fright, worker.fall) = (1500, 0, 0.1f, 2);
        using var _ = Inside(worker);
        var body = Sprite("body", who.Feeling(Mood.Happy, height));
        body.Pivot = new(0.5f, Cast.Soles);
        SceneObject arm;
        using (Inside(body))
        {
            // At the shoulder, on the field that a creature is painted on.
            var picture = Sprite("arm", BridgeArt.Arm(who), (212 - 150) * unit, (400 * (1 - Cast.Soles) - 258) * unit).Scaled(unit);
            picture.Pivot = BridgeArt.ArmPivot;
            arm = picture.Object;
        }
        worker.figure = body.Animated()
            .State(P09_WorkerScript.Waits, clip => clip.Breathe()).Loop()
            .State(P09_WorkerScript.Walks, clip => clip.Jump(16, 0, 0.25f).Turn((0, -4), (0.125f, 4), (0.25f, -4))).Loop()
            .State(P09_WorkerScript.Fixes, clip => clip.On(arm).Turn((0, 30), (0.3f, 40), (0.42f, -50), (0.6f, 30))
                .At(0.42f, () => game.PlaySound("hammer"))).Loop()
            .State(P09_WorkerScript.Falls, clip => clip.Pictures(1, who.Feeling(Mood.Surprised, height)).Wobble(0, 0.8f, 8)).Loop()
            .State(P09_WorkerScript.Cheers, clip => clip.Pictures(1, who.Feeling(Mood.Cheering, height)).Joy(0, 0.9f, 60)).Loop();
        return worker;
    }

    private void Splashes(BridgeGame game)
    {
        foreach (var worker in new[] { game.worker1, game.worker2 })
            worker.splash = Part<ParticleSystem>("splash", 0, BridgeArt.Water).Splash().Deep(3).Hidden();
    }

    private SceneObject Cover()
    {
        using (Inside(Sprite("cover", BridgeArt.Hoarding, 0, 196).Deep(5)))
        {
            Image("sign", "hammer-and-wrench", 0, 20, 340).Deep(6);
            return Here;
        }
    }

    private void Answers(BridgeGame game)
    {
        Sprite("barge", BridgeArt.Barge, 0, SlotY - 60);
        var board = SnapBoard();
        game.raft = Sprite("raft", Look.Card(1044, 250, Tint.Cream), 0, TrayY - 4).Hidden().Object;
        game.answerSlot = SnapSlot(board, "answer slot", 0, SlotY, PieceWidth + 30, PieceHeight + 20);
        // The "?" between two planks asks for the same step.
        game.answerSlot.twins = game.bridge.steps;
        Tint[] tints = [Tint.Blue, Tint.Pink, Tint.Purple, Tint.Orange];
        game.options = [.. tints.Select((tint, i) => SnapTile(
            board, $"option {i + 1}", "", (i - (tints.Length - 1) / 2f) * PiecePitch, TrayY, tint, PieceWidth, PieceHeight).Hidden())];
        OnlyWhileOpen(game, board);
        // Many a child lays a step onto the bridge. She sees at once where it goes.
        board.Dropped.Add(piece =>
        {
            if (piece.Slot is null)
                RandomTScaleScript.ShowHandNow();
        });
    }
}
