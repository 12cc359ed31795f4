/*
 * Builds the stage for a subtraction shown with two tubes of cells: the equation, the tubes with
 * their keys, the answer's panel and the tutorial. BuildShow calls a method for each part, and
 * these hand their objects to fields of the BreakingTensManager, which moves and shows them in
 * play. Inside sets the parent of what is made until its using ends, so places count from that
 * parent. The tubes' and the answer's panels are built away from their resting places, and the
 * dish, segments and sparks are hidden. The cells come from TubeCells and AnswerCells.
 */
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using static Tolvik.Games.Grade1.BreakingTens.TubesPlaces;

namespace Tolvik.Games.Grade1.BreakingTens;

[Planet("218", GameBuild.First, typeof(BreakingTensManager))]
sealed partial class TubesScene : BreakingTensScene<BreakingTensManager>
{
    /// <summary>On the panels: the middle between the tubes, and what brings it onto the stage's middle.</summary>
    private const int Between = (LeftX + RightX) / 2, Shift = -Between - PanelX;
    private const int LidY = 606, KeysY = -76, KeyPitch = 142, TickY = -256, DishY = -220;
    private const int EquationY = 690, CardsY = -842;

    private static readonly Tint Kept = Tint.Blue, Taken = Tint.Pink;
    private static readonly Color Phosphor = new(0.09f, 0.91f, 0.09f, 1);

    protected override void BuildShow(BreakingTensManager game)
    {
        Backdrop(Backdrops.Laboratory());
        // Shift is 57 - 43 = 14. With the panel at 43 and the middle between the tubes at -57,
        // that middle lands on 0.
        using (Inside(Group("tubes", Shift)))
        {
            FirstTube(game);
            SecondTube(game);
        }
        using (Inside(Group("answer", 0, 240)))
            Answer(game);
        using (Inside(Panel("question", depth: 10)))
        {
            var display = Sprite("display", Look.Display(width: 700, height: 160), 0, EquationY);
            using (Inside(display))
                game.Questionlabel = Text("equation", "", 0, 4, Letters.Number with { Color = Phosphor }, width: 650, height: 140);
            ShownWithText(display, game.Questionlabel);
            game.scientist = Hero(Cast.Scientist, OnFloor.X, OnFloor.Y, height: 420);
            var sparks = Part<ParticleSystem>("sparks").StarBurst().Hidden();
            (sparks.Size, sparks.Speed, sparks.Lifetime) = ((26, 48), (300, 600), (0.25f, 0.4f));
            game.sparks = sparks.Object;
        }
        Tutorial(game);
    }

    private void FirstTube(BreakingTensManager game)
    {
        // Parent of all that follows, since this using lasts to the end of the method. The panel
        // starts faded, at the height to which the tubes leave.
        using var _ = Inside(game.PanelBall1 = Panel("PanelBall1", depth: 1, PanelX, ExitY).Faded(0).Object);
        game.dish = Sprite("dish", TubesArt.Dish, Between, DishY).Hidden().Object;
        game.dish.Animated().State("Come", clip => clip.PopIn());
        // Measured on this panel, as the cells of tube 1 are, so that they can swim to the dish
        // once the manager sets these rows as poured.
        game.dishRows = DishRows;
        (game.tubenumber1, game.bar1, game.finalbar1) = Tube(LeftX, Kept);
        (game.Ball1, game.Ball1Ones) = TubeCells(game, LeftX, Kept, Collide.One, LeftInlet);
        game.Ball1MinusTen = TubeKey("tube 1 minus ten", -10, LeftX - KeyPitch).Calls(game.DecreaseBall1);
        game.Ball1AddOne = TubeKey("tube 1 one", +1, LeftX).Calls(game.IncreaseBall1Ones);
        game.Ball1AddTen = TubeKey("tube 1 ten", +10, LeftX + KeyPitch).Calls(game.IncreaseBall1);
        // The tick of tube 1 calls SubmitTube2, and that of tube 2 calls SubmitTube1. Go by the
        // wiring, not by the numbers.
        game.Submit1 = TubeTick("Submit1", LeftX).Calls(game.SubmitTube2);
    }

    private void SecondTube(BreakingTensManager game)
    {
        // Has the same place as the first panel, because a cell of tube 2 takes the local position
        // of its prey in tube 1 as its own goal.
        using var _ = Inside(game.PanelBall2 = Panel("PanelBall2", depth: 2, PanelX, ExitY).Faded(0).Object);
        (game.tubenumber2, game.bar2, game.finalbar2) = Tube(RightX, Taken);
        Sign("minus", "−", Between, LidY, size: 116);
        (game.Ball2, game.Ball2Ones) = TubeCells(game, RightX, Taken, Collide.Two, RightInlet);
        game.Ball2MinusTen = TubeKey("tube 2 minus ten", -10, RightX - KeyPitch).Calls(game.DecreaseBall2);
        game.Ball2AddOnes = TubeKey("tube 2 one", +1, RightX).Calls(game.IncreaseBall2Ones);
        game.Ball2AddTen = TubeKey("tube 2 ten", +10, RightX + KeyPitch).Calls(game.IncreaseBall2);
        game.Submit2 = TubeTick("Submit2", RightX).Calls(game.SubmitTube1);
    }

    private Button TubeKey(string name, int change, int x) => TensButton(name, change, x, KeysY, width: KeyPitch - 4, height: 150);

    private Button TubeTick(string name, int x) => IconButton(name, x, TickY, Icon.Check, 180, Tint.Green);

    private (Label Number, SceneObject Floor, List<SceneObject> Segments) Tube(int x, Tint tint)
    {
        const int lowestSegment = 88, segmentPitch = 48;
        // The middle is 34 - 4 + 260 = 290, so the glass runs from 30 to 550 and overlaps both the
        // floor and the lid.
        Sprite("tube", TubesArt.Tube, x, FloorY - 4 + TubesArt.TubeHeight / 2);
        var bubbles = Part<ParticleSystem>("bubbles", x, lowestSegment).Bubbles(360);
        (bubbles.Rate, bubbles.Size) = (2, (14, 30));
        (bubbles.Speed, bubbles.Lifetime) = ((60, 110), (1.6f, 2.2f));
        // ToList makes the sprites now, under this panel, and just once. Left lazy, they would be
        // made whenever the sequence was read. The first is the lowest, so showing the first few
        // fills the tube from below.
        var segments = Enumerable.Range(0, BreakingTensRules.Pieces).Select(Segment).ToList();
        var floor = Sprite("floor", TubesArt.Floor, x, FloorY).Object;
        Sprite("lid", Look.Tile(tint).Up(width: 280, height: 150), x, LidY);
        using (Inside(Sprite("display", Look.Display(width: 224, height: 112), x, LidY + 5)))
            return (Text("number", "", 0, 2, Letters.Number with { Size = 92 }, width: 200, height: 110), floor, segments);

        SceneObject Segment(int index) => Sprite("segment", Look.Rounded(330, 38, 19), x, lowestSegment + index * segmentPitch)
            .Tinted(tint.Upper.WithAlpha(0.45f)).Hidden().Object;
    }

    private void Answer(BreakingTensManager game)
    {
        // Middle undoes the panel's own x of -303, so it is the middle of the stage, and the other
        // columns are counted from it.
        const int middle = -AnswerX, rowY = 326, keysY = 72, keyPitch = 166;
        const int equalsX = middle - 476, plateX = middle - 342, waterX = middle + 136, firstKeyX = middle - 418, goX = middle + 342;
        using var _ = Inside(game.panelsubmit = Panel("panelsubmit", depth: 3, AnswerX, AnswerAwayY).Object);
        Card("sheet", middle, rowY - 10, width: 1060, height: 310);
        Sprite("water", Look.Display(width: 740, height: 256), waterX, rowY - 4);
        Text("equals", "=", equalsX, rowY + 10, Letters.Heading with { Size = 90 }, width: 70, height: 110);
        using (Inside(Sprite("plate", Look.Tile(Tint.Teal).Up(width: 190, height: 150), plateX, rowY)))
            game.FinalLabel = Text("number", "", 0, 8, Look.Tile(Tint.Teal).Letters(108), width: 170, height: 130);
        (game.answerball, game.answerballOnes) = AnswerCells(game);
        game.FinalTensMinus = Key("answer minus ten", -10, column: 0).Calls(game.FinalAnswerMinus10);
        game.FinalOnesMinus = Key("answer minus one", -1, column: 1).Calls(game.FinalAnswerMinus1);
        game.FinalOnesAdd = Key("answer one", +1, column: 2).Calls(game.FinalAnswerPlus1);
        game.FinalTensAdd = Key("answer ten", +10, column: 3).Calls(game.FinalAnswerPlus10);
        // The condition looks at the ten-cells as they are when it is called. It needs at least
        // one, and ones alone don't meet it.
        game.finalsubmit = Go(game.submitconfirm, () => game.answerball.Count > 0, goX, keysY, width: 310).Object.Get<Button>();

        Button Key(string name, int change, int column) =>
            TensButton(name, change, firstKeyX + column * keyPitch, keysY, width: keyPitch - 10, height: 150);
    }

    private void Tutorial(BreakingTensManager game)
    {
        game.fillingSteps = TutorialSteps(
            Explain(game, "Tap the +1 button to add a cell with a value of 1", 0),
            Explain(game, "Tap the +10 button to add a cell with a value of 10", KeyPitch),
            TutorialStep("Fill each tube with its number. Then tap the check mark.", CardsY));
        game.emptyingSteps = TutorialSteps(TutorialStep("Tap the cell to remove it", CardsY));
        TutorialEndings(CardsY, game.fillingSteps);
        TutorialEndings(CardsY, game.emptyingSteps);
    }

    /// <summary>A card with hands at a button of each tube. A tap anywhere leads on, and does nothing else.</summary>
    private SceneObject Explain(BreakingTensManager game, string text, int button)
    {
        const int fingerX = 38, fingerY = -109;
        // Reads fillingSteps when tapped. While the cards are being made the field isn't set yet,
        // as TutorialSteps has still to return.
        void Next() => game.fillingSteps.GoToNextTutorialStep();
        using (Inside(TutorialStep(text, CardsY, Next)))
        {
            AddButton(Blocker("blocker").Object).Calls(Next);
            // On the stage the hand's height is -85 - 76 - 109 = -270. It is a child of the card
            // at -842, so that is taken off, which gives 572.
            foreach (var tube in (int[])[LeftX, RightX])
                Sprite("pointer", Look.Hand(150), Shift + PanelX + tube + button + fingerX, PanelY + KeysY + fingerY - CardsY).Animated()
                    .State("Point", clip => clip.Hover(seconds: 0.8f, height: 24)).Loop();
            // Evaluated before the using ends, so Here is still the card.
            return Here;
        }
    }
}
