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

    private Gesture Pouring()
    {
        var valve = Sprite("valve", WheelFace(300, Tint.Teal), -200, -60).Object;
        Sum("area", "6x4÷2=12", 0, 210, Letters.Heading with { Size = 90 }, 700, 120);
        var handle = Sprite("handle", ChocolateArt.Handle, 190, 30).Object;
        return Gesture.Turn(valve, 110).Then(Gesture.Slide(handle, 0, -170));
    }
}
