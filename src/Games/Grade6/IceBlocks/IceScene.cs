using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.IceBlocks;

[Planet(Planet, GameBuild.Adaptive, typeof(GameManager_P337_AL))]
sealed class IceScene : GameScene<GameManager_P337_AL>
{
    public const string Planet = "337";

    private const int Rows = 5, HeroX = -385, HeroHeight = 385, DroneX = 250, DroneY = 430;

    private const int WorkingX = -220;

    private static readonly TextStyle Working = Letters.Heading with { Size = 98, Color = Color.White, Align = TextAlign.Left };
    private static readonly TextStyle Symbol = Letters.Heading with { Size = 96, Color = IceArt.Ink };

    protected override void Build(GameManager_P337_AL game)
    {
        game.totalGameTime = 480;
        Backdrop(Backdrops.Snow(seed: 11));
        var surface = P337_StageAnimator.TopOf(0);
        var floor = P337_StageAnimator.TopOf(Rows);
        Sprite("shaft", IceArt.Shaft, 0, surface - IceArt.ShaftHeight / 2f);
        Sprite("pit", Look.Rectangle(500, IceArt.FloorHeight), 0, floor - IceArt.FloorHeight / 2f).Tinted(0x102A66);
        Task("Which operation comes next?", height: 150);
        var ui = game.gameUI = Part<P337_Ui>("ui");
        ui.treasureBlock = Treasure();
        Sprite("floor", IceArt.Floor, 0, floor - IceArt.FloorHeight / 2f);
        ui.iceRows = Ice(ui);
        ui.stage = Stage(ui.treasureBlock, surface);
        ui.solutionChoice = Choice(ui);
        OnlyWhileOpen(game, ui.iceRows);
        game.idleHint = IdleHint(ui.NextGesture);
        const string howToPlay = "Draw over the operation that comes next.";
        (string Row, string Next)[] bothSteps = [("5 + 2 ( 3 + 4 )", "3 + 4"), ("5 + 2 ( 7 )", "2 ( 7 )")];
        Instruction(howToPlay, () => Drawing("2 + 3 * 4", "3 * 4"));
        Instruction(howToPlay, () => InTurn(bothSteps, step => Drawing(step.Row, step.Next)), fromLevel: 2);
        Instruction(howToPlay, () => Drawing("( 9 - 2 * 3 ) + 4", "2 * 3"), fromLevel: 4);
        Answer(game);
    }

    private P337_TreasureBlock Treasure()
    {
        var block = Part<P337_TreasureBlock>("treasure", 0, IceArt.TreasureY);
        using var _ = Inside(block);
        string[] treasures = ["gem", "crown", "trophy", "ring", "mammoth", "sauropod", "compass", "crystal-ball"];
        block.treasureSprites = [.. treasures.Select(name => Resources.Picture(name)!)];
        block.stars = Part<ParticleSystem>("stars", 0, 200).StarBurst().Hidden().Object;
        block.spriteUI = Image("thing", treasures[0], 0, 0, 210);
        block.ice = Sprite("ice", IceArt.TreasureIce);
        return block;
    }

    private P337_IceBlockRow[] Ice(P337_Ui ui)
    {
        var explosions = Part<IceSplinters>("explosions");
        P337_IceBlockRow[] rows = [.. Enumerable.Range(0, Rows).Select(number =>
        {
            const int width = IceMoves.MostSymbols * P337_IceBlockRow.Cell;
            var row = Control<P337_IceBlockRow>($"row {number + 1}", 0, P337_StageAnimator.TopOf(number) - P337_StageAnimator.RowHeight / 2,
                width, IceArt.BlockHeight);
            row.isFirst = number == 0;
            row.touchArea = row.Object.Get<BoxCollider>();
            row.Selected.Add(ui.OnSelected);
            using (Inside(row))
            {
                row.working = Sum("working", "", WorkingX, 0, Working, 720, 110);
                row.working.Pivot = new(0, 0.5f);
                row.iceBlockList = [.. Enumerable.Range(0, IceMoves.MostSymbols).Select(i => Block($"ice {row.Object.Name} {i + 1}",
                    (i - (IceMoves.MostSymbols - 1) / 2f) * P337_IceBlockRow.Cell, explosions))];
            }
            return row;
        })];
        ui.highlighter = Highlighter();
        foreach (var row in rows)
            row.highlighter = ui.highlighter;
        explosions.shards = Part<ParticleSystem>("shards");
        var shards = explosions.shards;
        (shards.Pictures, shards.Speed, shards.Size, shards.Lifetime) = ([IceArt.Shard], (200, 520), (18, 46), (0.5f, 0.9f));
        (shards.Gravity, shards.Spin, shards.StaysInWorld, shards.PlaysOnEnabled) = (new(0, -1400), (-300, 300), true, false);
        return rows;
    }

    private P337_IceBlock Block(string name, float x, IceSplinters explosions)
    {
        var ice = Sprite(name, IceArt.Block(), x);
        using var _ = Inside(ice);
        var label = Text("symbol", "", 0, 2, Symbol, IceArt.BlockWidth - 6, IceArt.BlockHeight - 10);
        return ice.Object.Add(new P337_IceBlock { ice = ice, normalLabel = label, explosions = explosions });
    }

    private P337_Highlighter Highlighter()
    {
        var frame = Sprite("highlighter", Look.Frame(300, IceArt.BlockHeight + 16, Tint.Orange)).Hidden();
        return frame.Object.Add(new P337_Highlighter { widget = frame });
    }

    private P337_StageAnimator Stage(P337_TreasureBlock treasure, float surface)
    {
        var stage = Part<P337_StageAnimator>("stage");
        stage.treasure = treasure;
        stage.hero = Hero(Cast.Robot, HeroX, surface, HeroHeight);
        using (Inside(stage.drone = Group("drone", DroneX, DroneY)))
            Sprite("figure", IceArt.Drone).Animated().State("Idle", clip => clip.Hover()).Loop();
        stage.spark = Sprite("spark", Look.Glow(240)).Tinted(0xFFFFB030).Hidden().Object;
        return stage;
    }

    private SolutionChoice Choice(P337_Ui ui)
    {
        const int width = 210, apart = 236;
        var choice = Part<SolutionChoice>("choice").Hidden();
        using var _ = Inside(choice);
        Card("card", 0, 0, 1000, 330);
        choice.sum = Sum("sum", "", 0, 88, Letters.Heading with { Size = 96 }, 860, 120);
        choice.solutionButtons = [.. Enumerable.Range(0, 4).Select(i =>
        {
            var button = Button($"value {i + 1}", (i - 1.5f) * apart, -62, Look.Blue, "0", width, 150);
            var solution = button.Object.Add(new P337_SolutionButton { label = button.Caption!.Get<Label>() });
            button.Calls(() => ui.OnPressSolutionAnswer(solution));
            return solution;
        })];
        return choice;
    }

    private void Answer(GameManager_P337_AL game)
    {
        using var _ = AnswerPictures();
        game.answerEquationLabel = Sum("equation", "", 0, -120, Letters.Heading with { Size = 130 }, 820, 170);
        Sprite("water", Look.Rounded(900, 190, 40)).At(0, 110).Tinted(IceArt.Water);
        using var __ = Inside(game.answerRow = Group("row", 0, 110));
        game.iceBlockLabels = [.. Enumerable.Range(0, IceMoves.MostSymbols).Select(i => Still($"ice {i + 1}", 0, 0))];
        game.highlighter = Sprite("highlighter", Look.Frame(300, 128, Tint.Orange));
    }

    /// <summary>A block that can't be touched, for the panel and the example.</summary>
    private Label Still(string name, float x, float y)
    {
        const int width = GameManager_P337_AL.PanelCell - 4, height = 108;
        using (Inside(Sprite(name, IceArt.Block(isClear: true), x, y, width, height)))
            return Text("symbol", "", 0, 2, Symbol with { Size = 68 }, width - 4, height - 8);
    }

    /// <summary>The instruction's example: which operation of this row comes first.</summary>
    private Gesture Drawing(string expression, string next)
    {
        const int y = 60, widest = 140, room = 770;
        var (row, count) = (expression.Split(' '), next.Split(' ').Length);
        var first = expression[..expression.IndexOf(next, StringComparison.Ordinal)].Count(sign => sign == ' ');
        var apart = Math.Min(widest, room / row.Length);
        var blocks = row.Select((symbol, i) =>
        {
            var label = Still(symbol, PlaceOf(i), y);
            label.ShowSum(symbol);
            label.Object.Parent!.LocalScale = new(1.8f * apart / widest);
            return label.Object.Parent!;
        }).ToArray();
        var frame = Sprite("highlighter", Look.Frame(count * apart + 16, apart * 8 / 5, Tint.Orange), PlaceOf(first + (count - 1) / 2f), y);
        return Gesture.Trace(blocks[first..(first + count)]).Shows(frame.Hidden().Object);

        float PlaceOf(float symbol) => (symbol - (row.Length - 1) / 2f) * apart;
    }
}
