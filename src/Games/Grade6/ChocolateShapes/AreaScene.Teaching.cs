using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade6.ChocolateShapes;

// How the game is explained, and what follows a mistake.
sealed partial class AreaScene
{
    private const string HowToPlay = "Turn the valve to the area of the shape, then pull the handle down.";

    private void Teach(GameManager_P330_AL game)
    {
        game.idleHint = IdleHint(game.gameUI.NextGesture);
        Instruction(HowToPlay, () => Pouring(P330_ShapeEnum.RIGHTTRI, 6, 8));
        Instruction(HowToPlay, () => Pouring(P330_ShapeEnum.TRAPEZIUM, 4, 4, w2: 2), fromLevel: 2);
        Instruction(HowToPlay, () => Pouring(P330_ShapeEnum.PENTAGON, 5, 4, 2), fromLevel: 3);
        Instruction(HowToPlay, () => Pouring(P330_ShapeEnum.TRIANGLEMINUS, 8, 8, 4, 4), fromLevel: 4);
        Instruction(HowToPlay, () => Pouring(P330_ShapeEnum.RECTANGLEMINUSRECT, 5, 6, 2, 3), fromLevel: 5);
        using (AnswerPictures())
        {
            using (Inside(Part<Widget>("mould", 0, 60).Scaled(0.86f)))
                game.solved = Shapes();
            foreach (var shape in game.solved)
                shape.fill.FillAmount = 1;
            game.working = Sum("working", "", 0, -240, Letters.Heading with { Size = 84 }, 820, 110);
        }
    }

    /// <summary>The instruction's example, a shape of its level. It takes 24 square centimetres, which is one round of the valve.</summary>
    private Gesture Pouring(P330_ShapeEnum kind, int h1, int w1, int h2 = 0, int w2 = 0)
    {
        const int left = -165, right = 230;
        var task = AreaTask.Of(kind, h1, w1, h2, w2)!;
        P330_Shape shape;
        using (Inside(Part<Widget>("mould", left, 95).Scaled(0.6f)))
            shape = Shape(Mould.All.First(mould => mould.Kind == kind), 0);
        shape.SetData(task.H1, task.W1, task.H2, task.W2);
        shape.Object.Show();
        shape.fill.FillAmount = 1;
        Sum("area", task.Solved, 0, 280, Letters.Heading with { Size = 70 }, 780, 90);
        Label empty, set;
        using (Inside(Sprite("gauge", Look.Display(310, 120), right, 80)))
            (empty, set) = (Amount(0), Amount(task.Area).Hidden());
        var valve = Sprite("valve", WheelFace(230, Tint.Teal), left, -185).Object;
        var handle = Sprite("handle", ChocolateArt.Handle, right, -72).Object;
        return Gesture.Turn(valve, 85).Hides(empty.Object).Shows(set.Object)
            .Then(Gesture.Slide(handle, 0, -150)).Shows(shape.fill.Hidden().Object);

        Label Amount(int area)
        {
            var amount = Text("amount", "", 0, 4, Letters.Number with { Size = 76 }, 280, 100);
            amount.Text = P330_Valve.Amount(area);
            return amount;
        }
    }
}
