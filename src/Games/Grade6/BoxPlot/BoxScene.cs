using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.BoxPlot;

[Planet(Planet, GameBuild.Adaptive, typeof(GameManager_P335_AL))]
sealed class BoxScene : GameScene<GameManager_P335_AL>
{
    public const string Planet = "335";

    private const float NumbersY = 500, ShelfY = 14, LineY = -505, ButtonY = -790;
    private const int LineLength = P335_BoxPlotController.Spacing * FiveNumbers.LastCell;

    /// <summary>Height of the box above the number line.</summary>
    private const float BoxY = 180;

    private const int HandleWidth = 128, HandleHeight = 100;

    protected override void Build(GameManager_P335_AL game)
    {
        game.totalGameTime = 300;
        Backdrop(Backdrops.Shop(seed: 4));
        var ui = Part<P335_Ui>("ui");
        (ui.game, game.gameUI) = (game, ui);
        ui.questionLabel = Task("", height: 150);
        Cat(ui);
        using (Inside(Sprite("board", Look.Board(1020, 170), 0, NumbersY)))
            ui.setLabels = Cards(y: 4);
        Plot(game, ui);
        ui.present = Sprite("present", Resources.Picture(P335_Ui.Presents[0]), 0, 0, 170, 170).Deep(30).Hidden();
        ui.stars = Part<ParticleSystem>("stars").StarBurst().Hidden();
        ResetButton(ui.OnClickReset, -410, ButtonY);
        Button("sort", 408, ButtonY, Look.Blue, "SORT", 230, 140).Calls(ui.OnClickShuffle);
        ui.submitButton = Go(ui.OnClickSubmit, () => ui.boxPlotController.IsAnswered);
        game.idleHint = IdleHint(() =>
        {
            var plot = ui.boxPlotController;
            var handles = plot.pips.Where(pip => pip.IsAsked).OrderBy(plot.Awaits).Select(pip => pip.onPip.Object).ToArray();
            return Gesture.Choose(handles).Then(Gesture.Sway(handles[^1], 2 * P335_BoxPlotController.Spacing, 0)).Or(ui.submitButton);
        });
        const string howToPlay = "Sort the numbers. Then drag each colored marker to its value.";
        const string quartile = "A quartile is the middle of one half.";
        Instruction(howToPlay, () => Dragging([2, 3, 5, 8, 9], (Pip.Min, 4), (Pip.Max, 6)));
        // Not 5: that is also the middle of the line.
        Instruction(howToPlay, () => Dragging([2, 3, 4, 8, 9], (Pip.Median, 8)), (int)Asking.MEDIAN);
        Instruction(quartile, () => Dragging([1, 3, 4, 6, 8, 9], (Pip.FirstQuartile, 8)), (int)Asking.FIRSTQUARTILE);
        Instruction(quartile,
            () => Dragging([1, 3, 4, 6, 8, 9], (Pip.FirstQuartile, 1), (Pip.ThirdQuartile, 6)), (int)Asking.BOTHQUARTILE);
        // Only here the median lies between two numbers.
        Instruction(quartile, () => Dragging([1, 3, 4, 6, 8, 9],
            (Pip.Median, 3), (Pip.FirstQuartile, 1), (Pip.ThirdQuartile, 10)), (int)Asking.ALL);
        Answer(game);
    }

    private void Cat(P335_Ui ui)
    {
        const float catX = -300, bubbleX = 150, bubbleY = 226;
        Sprite("shelf", BoxArt.Shelf, 0, ShelfY);
        ui.cat = Hero(Animals.Cat, catX, ShelfY + 18, 385);
        using (Inside(ui.thought = Sprite("thought", Look.Bubble(330, 250, 0.1f), bubbleX, bubbleY).Object))
            ui.wish = Sprite("present", Resources.Picture(P335_Ui.Presents[0]), 0, 16, 160, 160);
    }

    private NumberCard[] Cards(float y) => [.. Enumerable.Range(1, FiveNumbers.MostNumbers).Select(number =>
    {
        var card = Part<NumberCard>($"number {number}", 0, y).Hidden();
        using var _ = Inside(card);
        card.face = Sprite("card", Look.Card(NumberCard.Width, NumberCard.Height, Tint.Cream));
        card.label = Text("number", "", 0, 6, NumberCard.Letter(null), NumberCard.Width - 10, 100);
        return card;
    })];

    private void Plot(GameManager_P335_AL game, P335_Ui ui)
    {
        var line = NumberLine("line", 0, LineY, LineLength, rim: 90);
        line.Show(new(0, FiveNumbers.LastCell), numberEvery: 2);
        var plot = ui.boxPlotController = Part<P335_BoxPlotController>("plot", 0, LineY).Hidden();
        using var _ = Inside(plot);
        plot.drawing = Drawing(HeightOf);
        plot.pips = [.. Enum.GetValues<Pip>().Select(type => Marker(plot, type))];
        OnlyWhileOpen(game, plot.pips);
    }

    /// <summary>Of a handle above the number line. So pips in one cell don't cover each other.</summary>
    private static float HeightOf(Pip type) => type switch
    {
        Pip.Median => BoxY + 250,
        Pip.FirstQuartile or Pip.ThirdQuartile => BoxY + 138,
        _ => BoxY,
    };

    /// <param name="height">Of the line that leads from the number line up to a pip.</param>
    private BoxWithWhiskers Drawing(Func<Pip, float> height)
    {
        var drawing = Part<BoxWithWhiskers>("drawing");
        using var _ = Inside(drawing);
        (drawing.leftWhisker, drawing.rightWhisker) = (Whisker("left whisker"), Whisker("right whisker"));
        drawing.box = Sprite("box", BoxArt.Box, 0, BoxY);
        drawing.stems = [.. Enum.GetValues<Pip>().Select(pip => Sprite("stem", Look.Rectangle(10, 100),
            0, (int)height(pip) / 2, 10, (int)height(pip)).Tinted(BoxArt.TintOf(pip).Lower).Object)];
        return drawing;

        Sprite Whisker(string name) => Sprite(name, Look.Rectangle(100, 18), 0, BoxY).Tinted(Tint.Navy.Lip);
    }

    private P335_BoxPlotPip Marker(P335_BoxPlotController plot, Pip type)
    {
        var (y, tint) = (HeightOf(type), BoxArt.TintOf(type));
        var pip = Part<P335_BoxPlotPip>(BoxArt.SignOf(type));
        (pip.controller, pip.type, pip.liftSound, pip.snapSound) = (plot, type, Resources.Sound("pick-up"), Resources.Sound("tick"));
        using var _ = Inside(pip);
        var handle = Group("handle", 0, y);
        pip.grip = pip.Object.Add(new BoxCollider { Size = new(HandleWidth, HandleHeight), Center = new(0, y) });
        pip.handle = handle.Animated().State(P335_BoxPlotPip.Still)
            .State(P335_BoxPlotPip.Wrong, clip => clip.ShakeNo(0, 0.8f)).Then(P335_BoxPlotPip.Still);
        using (Inside(handle))
        {
            (pip.onPip, pip.sign) = Handle("on", type, tint);
            pip.offPip = Handle("off", type, Tint.Grey).Face;
            pip.cross = PopsIn(Sprite("cross", Look.Wrong(76), 0, HandleHeight / 2 + 22)).Hidden().Object;
            using (Inside(pip.bubble = Sprite("bubble", Look.Bubble(140, 130, 0.5f), 0, 118).Deep(5).Object))
                pip.label = Text("value", "", 0, 12, Letters.Heading with { Size = 72 }, 120, 90).Deep(5);
            pip.bubble.LocalScale = new(0);
        }
        return pip;
    }

    private void Answer(GameManager_P335_AL game)
    {
        using var _ = AnswerPictures();
        game.solved = Part<SolvedPlot>("solved");
        using var __ = Inside(game.solved);
        const int numbersY = 166, above = 78, below = -74, lineY = -166;
        const float plotScale = 0.84f;
        game.solved.cards = Cards(numbersY);
        foreach (var card in game.solved.cards)
            card.Object.LocalScale = new(SolvedPlot.CardScale);
        // The quartiles stand above the numbers, so that no two names meet.
        game.solved.names = [.. Enum.GetValues<Pip>().Select(pip => Text(BoxArt.SignOf(pip), "",
            0, numbersY + (pip is Pip.FirstQuartile or Pip.ThirdQuartile ? above : below),
            Letters.Heading with { Size = 50, Color = BoxArt.TintOf(pip).Ink }, 190, 60))];
        using (Inside(Part<Widget>("plot", 0, lineY).Scaled(plotScale)))
        {
            NumberLine("line", 0, 0, LineLength, rim: 80).Show(new(0, FiveNumbers.LastCell), numberEvery: 2);
            game.solved.drawing = Drawing(_ => BoxY + BoxArt.BoxHeight / 2);
        }
        Tick(384, 316);
    }

    /// <summary>The example of instruction and hint: each marker is dragged to its value. What makes it has the same colour.</summary>
    private Gesture Dragging(int[] sorted, params (Pip Type, int From)[] markers)
    {
        const int numbersY = 225, lineY = 0, apart = 68, middle = 5;
        var five = FiveNumbers.Of(sorted, Asking.ALL);
        using (Inside(Group("numbers", 0, numbersY)))
            foreach (var (i, number) in sorted.Index())
            {
                // The halves of an even set stand apart.
                var gap = sorted.Length % 2 == 0 ? Math.Sign(2 * i + 1 - sorted.Length) * 20 : 0;
                var pip = markers.Select(marker => (Pip?)marker.Type).FirstOrDefault(type => five.PlacesOf(type!.Value).Contains(i));
                using (Inside(Sprite("card", Look.Card(100, 110, pip is { } marked ? BoxArt.TintOf(marked) : Tint.Cream),
                    (i - (sorted.Length - 1) / 2f) * 112 + gap, 0)))
                    Text("number", "", 0, 6, NumberCard.Letter(pip), 90, 90).Text = $"{number}";
            }
        NumberLine("line", 0, lineY, apart * 10, rim: 50);
        return ThenGo(markers.Select(marker => Gesture.Slide(
            Handle("marker", marker.Type, BoxArt.TintOf(marker.Type), (marker.From - middle) * apart, lineY + 100).Face.Object,
            (five.Cells[(int)marker.Type] - marker.From) * apart, 0)).InOrder(), 0, -240);
    }

    private (Sprite Face, Label Sign) Handle(string name, Pip type, Tint tint, float x = 0, float y = 0)
    {
        const int width = HandleWidth, height = HandleHeight;
        var look = Look.Tile(tint);
        var face = Sprite(name, look.Up(width, height), x, y);
        using var _ = Inside(face);
        return (face, Text("sign", BoxArt.SignOf(type), 0, look.Lift(width, height), look.Letters(48), width - 16, height - 30));
    }
}
