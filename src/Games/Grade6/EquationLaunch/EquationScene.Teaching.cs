using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade6.EquationLaunch;

// How the game is explained, and what follows a mistake.
sealed partial class EquationScene
{
    private const string HowToPlay = "Turn the knob three times: right if both sides are equal, left if not.";

    private void Teach(GameManager_P327_AL game)
    {
        var knob = game.gameUI.wheel.Object;
        game.idleHint = IdleHint(() => Gesture.Rock(knob, 150));
        Instruction(HowToPlay, () => Turning("2n+n = 3n"));
        Instruction(HowToPlay, () => Turning("2(n+3) = 2n+6"), fromLevel: 3);
        using (AnswerPictures())
            Solved(game);
    }

    private Gesture Turning(string equation)
    {
        const int y = 210;
        Sum("equation", equation, 0, y, Large with { Size = 100 }, 700, 140);
        Sprite("grip", LaunchArt.Rim(isEven: true), 0, -90, 320, 320);
        var dial = Sprite("dial", LaunchArt.Dial, 0, -90, 320, 320).Object;
        Sprite("way", LaunchArt.Way(Tint.Orange, isClockwise: true), 230, -80);
        return Gesture.Turn(dial, 100, P327_Knob.Revolutions);
    }

    /// <summary>Both sides in their simplest form, where a glance is enough.</summary>
    private void Solved(GameManager_P327_AL game)
    {
        const int plateX = 235, plateY = 10, lightsY = -210;
        game.questionLabel = Sum("question", "", 0, 200, Large with { Size = 84 }, 820, 130);
        game.leftSimplest = Plate("left", -plateX, LaunchArt.Left);
        game.rightSimplest = Plate("right", plateX, LaunchArt.Right);
        game.sign = Sum("sign", "=", 0, plateY, Large, 100, 130);
        game.correctLights = Bar("lit", isLit: true);
        game.wrongLights = Bar("dark", isLit: false);

        Label Plate(string name, float x, Tint tint)
        {
            using (Inside(Card(name, x, plateY, 360, 170, tint)))
                return Sum("simplest", "", 0, 4, Large, 320, 140);
        }

        SceneObject Bar(string name, bool isLit)
        {
            using var _ = Inside(Group(name, 0, lightsY).Hidden());
            Sprite("housing", Look.Display(780, 100));
            var color = isLit ? P327_ChargeLight.LightOn : P327_ChargeLight.LightOff;
            for (var i = 0; i < P327_ChargeBar.Count; i++)
                Sprite("lamp", LaunchArt.Lamp, (i - (P327_ChargeBar.Count - 1) / 2f) * 124, 0).Tinted(color);
            return Here;
        }
    }
}
