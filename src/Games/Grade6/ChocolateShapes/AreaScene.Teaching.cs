using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade6.ChocolateShapes;

// How the game is explained, and what follows a mistake.
sealed partial class AreaScene
{
    private void Teach(GameManager_P330_AL game)
    {
        game.idleHint = IdleHint(game.gameUI.NextGesture);
        Instruction("Turn the valve to the area of the shape, then pull the handle down.", Pouring);
        using (AnswerPictures())
        {
            using (Inside(Part<Widget>("mould", 0, 60).Scaled(0.86f)))
                game.solved = Shapes();
            foreach (var shape in game.solved)
                shape.fill.FillAmount = 1;
            game.working = Sum("working", "", 0, -240, Letters.Heading with { Size = 84 }, 820, 110);
        }
    }

    /// <summary>The instruction's example: a triangle takes 24 square centimetres, which is one round of the valve.</summary>
    private Gesture Pouring()
    {
        const int left = -165, right = 230;
        P330_Shape shape;
        using (Inside(Part<Widget>("mould", left, 125).Scaled(0.7f)))
            shape = Shape(Mould.All[0], 0);
        shape.SetData("6 cm", "8 cm", "", "");
        shape.Object.Show();
        shape.fill.FillAmount = 1;
        Sum("area", "8x6÷2=24", right, 200, Letters.Heading with { Size = 70 }, 320, 100);
        Label empty, set;
        using (Inside(Sprite("gauge", Look.Display(310, 120), right, 80)))
            (empty, set) = (Amount(0), Amount(24).Hidden());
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
