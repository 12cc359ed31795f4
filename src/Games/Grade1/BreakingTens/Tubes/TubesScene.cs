/*
 * Builds the stage on which a subtraction is worked with two tubes of cells and a panel for the
 * answer. BuildShow calls FirstTube, SecondTube, Answer and Tutorial, which put their objects into
 * fields of the manager and tie the buttons to its methods. Tube makes the glass, floor and
 * segments, and Cells makes the hidden cells that a CellGroup later shows and moves. Objects
 * belong to the innermost open Inside, and their coordinates count from it. Some numbers return in
 * the manager's own moves, such as 43 and -303 for the panels, and must change together with
 * those.
 */
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade1.BreakingTens;

[Planet("218", GameBuild.First, typeof(BreakingTensManager))]
sealed class TubesScene : BreakingTensScene<BreakingTensManager>
{
    /// <summary>The middles of the tubes on their panels, and what brings those onto the stage's middle.</summary>
    private const int Left = -296, Right = 182, Shift = 14;
    private const int Ten = 110, One = 58, Pitch = 142, Cards = -842;

    private static readonly Tint Kept = Tint.Blue, Taken = Tint.Pink;

    protected override void BuildShow(BreakingTensManager game)
    {
        Backdrop(Backdrops.Laboratory());
        // The tubes stand at -296 and 182, so their middle is -57. The panel's x of 43 and this
        // shift of 14 bring it to 0.
        using (Inside(Group("tubes", Shift)))
        {
            FirstTube(game);
            SecondTube(game);
        }
        using (Inside(Group("answer", 0, 240)))
            Answer(game);
        using (Inside(Panel("question", 10)))
        {
            using (Inside(Sprite("display", Look.Display(740, 160), 0, 690)))
                game.Questionlabel = Text("equation", "", 0, 4, Letters.Number with { Color = new(0.09f, 0.91f, 0.09f, 1) }, 680, 140);
            Picture Face(Mood mood) => Cast.Scientist(mood, 270);
            // The manager plays these states by name: Watch on a reset, Cheer or Sigh at the
            // verdict. Sigh is the one that doesn't loop.
            game.scientist = Sprite("scientist", Face(Mood.Happy), 444, 664).Animated()
                .State("Watch", clip => clip.Breathe()).Loop()
                .State("Cheer", clip => clip.Pictures(1, Face(Mood.Cheering)).Joy(height: 20)).Loop()
                .State("Sigh", clip => clip.Pictures(1, Face(Mood.Sad)).Droop());
            var sparks = Part<ParticleSystem>("sparks").StarBurst().Hidden();
            (sparks.Size, sparks.Speed, sparks.Lifetime) = ((26, 48), (300, 600), (0.25f, 0.4f));
            game.sparks = sparks.Object;
        }
        Tutorial(game);
    }

    private void FirstTube(BreakingTensManager game)
    {
        using (Inside(game.PanelBall1 = Panel("PanelBall1", 1, 43, 1200).Faded(0).Object))
        {
            // The dish lies where the keys and ticks are, and stays hidden until RunBreaking shows
            // it. Its rows begin at -57 - 248 = -305, so that of five columns 124 apart the third
            // is at -57, the dish's middle.
            var dish = Sprite("dish", TubesArt.Dish, -57, -220).Hidden();
            dish.Animated().State("Come", clip => clip.PopIn());
            (game.dish, game.dishRows) = (dish.Object, new(new(-57 - 2 * 124, -288), new(124, 120), 5));
            (game.tubenumber1, game.bar1, game.finalbar1) = Tube(Left, Kept);
            (game.Ball1, game.Ball1Ones) = TubeCells(game, Left, Kept, Collide.One, -400, -220);
            game.Ball1MinusTen = Stepper("tube 1 minus ten", -10, Left - Pitch, -76, 138, 150).Calls(game.DecreaseBall1);
            game.Ball1AddOne = Stepper("tube 1 one", 1, Left, -76, 138, 150).Calls(game.IncreaseBall1Ones);
            game.Ball1AddTen = Stepper("tube 1 ten", 10, Left + Pitch, -76, 138, 150).Calls(game.IncreaseBall1);
            // Submit1 is tied to SubmitTube2, and Submit2 to SubmitTube1, so follow the calls and
            // not the numbers.
            game.Submit1 = IconButton("Submit1", Left, -256, Icon.Check, 180, Tint.Green).Calls(game.SubmitTube2);
        }
    }

    private void SecondTube(BreakingTensManager game)
    {
        // Must share the first panel's place: a cell of tube 2 that goes after tube 1 swims to its
        // prey's local position, read as if on its own panel.
        using (Inside(game.PanelBall2 = Panel("PanelBall2", 2, 43, 1200).Faded(0).Object))
        {
            (game.tubenumber2, game.bar2, game.finalbar2) = Tube(Right, Taken);
            using (Inside(Sprite("minus", Look.Round(Tint.White).Up(116, 116), -57, 604)))
                Text("sign", "−", 0, 7, Letters.Heading with { Size = 90 }, 100, 102);
            (game.Ball2, game.Ball2Ones) = TubeCells(game, Right, Taken, Collide.Two, 130, 310);
            game.Ball2MinusTen = Stepper("tube 2 minus ten", -10, Right - Pitch, -76, 138, 150).Calls(game.DecreaseBall2);
            game.Ball2AddOnes = Stepper("tube 2 one", 1, Right, -76, 138, 150).Calls(game.IncreaseBall2Ones);
            game.Ball2AddTen = Stepper("tube 2 ten", 10, Right + Pitch, -76, 138, 150).Calls(game.IncreaseBall2);
            game.Submit2 = IconButton("Submit2", Right, -256, Icon.Check, 180, Tint.Green).Calls(game.SubmitTube1);
        }
    }

    private (Label Number, SceneObject Floor, List<SceneObject> Segments) Tube(int x, Tint tint)
    {
        Sprite("tube", TubesArt.Tube, x, 30 + TubesArt.TubeHeight / 2);
        var bubbles = Part<ParticleSystem>("bubbles", x, 70).Bubbles(360);
        (bubbles.Rate, bubbles.Size, bubbles.Speed, bubbles.Lifetime) = (2, (14, 30), (60, 110), (1.6f, 2.2f));
        // Segments are 38 high and 48 apart, from 88 upwards. ShowFinalBars runs through the lists
        // of both tubes with one index, so they need the same length. ToList creates the sprites
        // here, while the panel is the parent.
        var segments = Enumerable.Range(0, BreakingTensRules.Pieces)
            .Select(i => Sprite("segment", Look.Rounded(330, 38, 19), x, 88 + i * 48).Tinted(tint.Upper.WithAlpha(0.45f)).Hidden().Object).ToList();
        var floor = Sprite("floor", TubesArt.Floor, x, 34).Object;
        Sprite("lid", Look.Tile(tint).Up(280, 150), x, 606);
        using (Inside(Sprite("display", Look.Display(224, 112), x, 611)))
            return (Text("number", "", 0, 2, Letters.Number with { Size = 92 }, 200, 110), floor, segments);
    }

    private (CellGroup Tens, CellGroup Ones) TubeCells(BreakingTensManager game, int x, Tint tint, string tag, int x1, int x2) => (
        Cells(game, 10, tint, new(new(x - 120, 116), new(120, 112), 3), x1, x2, 245, tag),
        Cells(game, 1, tint, new(new(x - 152, 432), new(76, 66), 5), x1, x2, 500));

    private void Answer(BreakingTensManager game)
    {
        using (Inside(game.panelsubmit = Panel("panelsubmit", 3, -303, -2015).Object))
        {
            // Cancels the panel's x of -303. In height, a part at 322 stands at 322 - 1175 + 240 =
            // -613 once the panel has come in.
            const int middle = 303, buttons = 72;
            Card("sheet", middle, 316, 1060, 310);
            Sprite("water", Look.Display(740, 256), middle + 136, 322);
            Text("equals", "=", middle - 476, 336, Letters.Heading with { Size = 90 }, 70, 110);
            using (Inside(Sprite("plate", Look.Tile(Tint.Teal).Up(190, 150), middle - 342, 330)))
                game.FinalLabel = Text("number", "", 0, 8, Look.Tile(Tint.Teal).Letters(108), 170, 130);
            // The negative step fills the rows downwards: tens at 378 and then 266, ones at 392,
            // 322 and 252. No tag is passed, so Cells leaves the tags of these cells as they are.
            game.answerball = Cells(game, 10, Kept, new(new(middle - 166, 378), new(110, -112), 5), 65, 540, 319);
            game.answerballOnes = Cells(game, 1, Kept, new(new(middle + 362, 392), new(54, -70), 3), 600, 700, 319);
            game.FinalTensMinus = Stepper("answer minus ten", -10, middle - 418, buttons, 156, 150).Calls(game.FinalAnswerMinus10);
            game.FinalOnesMinus = Stepper("answer minus one", -1, middle - 252, buttons, 156, 150).Calls(game.FinalAnswerMinus1);
            game.FinalOnesAdd = Stepper("answer one", 1, middle - 86, buttons, 156, 150).Calls(game.FinalAnswerPlus1);
            game.FinalTensAdd = Stepper("answer ten", 10, middle + 80, buttons, 156, 150).Calls(game.FinalAnswerPlus10);
            game.finalsubmit = Button("finalsubmit", middle + 342, buttons, Look.Go, "GO!", 310, 150).Calls(game.submitconfirm);
        }
    }

    private CellGroup Cells(BreakingTensManager game, int worth, Tint tint, CellRows rows, int x1, int x2, int y, string? tag = null)
    {
        var group = Part<CellGroup>(worth == 1 ? "ones" : "tens");
        var size = worth == 1 ? One : Ten;
        group.rows = rows;
        for (var i = 0; i < BreakingTensRules.Pieces; i++)
            using (Inside(group))
            using (Inside(Group($"cell {i}").Hidden()))
            {
                // The tag decides whether a contact breaks the cell. TubeCells passes one for the
                // ten-cells, and the others keep what they have.
                Here.Tag = tag ?? Here.Tag;
                // A one-cell would get 29, so 48 applies and reaches past its picture. A ten-cell
                // gets 55.
                Here.Add(new CircleCollider { Radius = Math.Max(48, size / 2) });
                group.cells.Add(Here.Add(new Collide { manager = game, group = group, x1 = x1, x2 = x2, y = y }));
                // The body is a child of the cell, so its animations and SwimTo, which moves the
                // cell, don't overwrite each other. CellGroup.Play looks for the animator among
                // the children.
                using (Inside(Sprite("body", TubesArt.Cell(tint, size, isSpiky: tint == Taken)).Deep(1)))
                {
                    Text("number", $"{worth}", 0, size * -0.13f, Look.Tile(tint).Letters(MathF.Round(size * 0.46f)), size - 10, size * 2 / 3).Deep(2);
                    var pace = 2 + i * 0.13f;
                    Here.Animated().State("Appear", clip => clip.PopIn(0, 0.3f)).Then("Float")
                        .State("Float", clip => clip.Breathe(pace, 0.06f)).Loop()
                        .State("Joy", clip => clip.Joy(height: 30)).Loop()
                        .State("Sad", clip => clip.ShakeNo(width: 12).Droop(0.4f));
                }
            }
        return group;
    }

    private void Tutorial(BreakingTensManager game)
    {
        game.fillingSteps = TutorialSteps(
            Explain(game, "Tap the +1 button to add a cell with a value of 1", 0),
            Explain(game, "Tap the +10 button to add a cell with a value of 10", Pitch),
            TutorialStep("Fill each tube with its number. Then tap the tick.", Cards));
        game.emptyingSteps = TutorialSteps(TutorialStep("Tap the cell to remove it", Cards));
        TutorialEndings(game, Cards, game.fillingSteps, game.emptyingSteps);
    }

    /// <summary>A card with hands at a button of each tube. A tap anywhere leads on, and does nothing else.</summary>
    private SceneObject Explain(BreakingTensManager game, string text, int button)
    {
        // Looks up fillingSteps at the tap, not at the build: the cards are arguments of
        // TutorialSteps, whose result fills that field afterwards.
        void Next() => game.fillingSteps.GoToNextTutorialStep();
        using (Inside(TutorialStep(text, Cards, Next)))
        {
            AddButton(Blocker("blocker").Object).Calls(Next);
            // One hand for each tube. For the left tube and the +1 button its x is 14 + 43 - 296 +
            // 0 + 38 = -201. Its height of -270 on the stage becomes 572 on the card, which stands
            // at -842.
            foreach (var tube in (int[])[Left, Right])
                Sprite("pointer", Look.Hand(150), Shift + 43 + tube + button + 38, -270 - Cards).Animated().State("Point", clip => clip.Hover(0.8f, 24)).Loop();
            // Here is read before the using closes, so the card is returned and not its parent.
            return Here;
        }
    }
}
