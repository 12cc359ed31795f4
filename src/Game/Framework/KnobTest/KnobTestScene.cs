using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Framework;

[Scene("KnobTest")]
class KnobTestScene : MiniGameScene<GameManager_KnobTest>
{
    protected override void Build(GameManager_KnobTest game)
    {
        game.useDummyData = true;
        (game.clipCountdown, game.clipCountend) = (Resources.Sound("countdown"), Resources.Sound("go"));
        (game.clipAnswerChange, game.clipGameEnd) = (Resources.Sound("tick"), Resources.Sound("win"));
        Backdrop();
        Task("Spin the knob 25 times!");

        using (Inside(Sprite("display", Look.Display(860, 230), 0, 388)))
        {
            game.labelCurrentTime = Text("time", "", 0, 0, Letters.Number, 800);
            var pop = game.labelCurrentTime.Object.Add<ScaleTween>();
            (pop.From, pop.To, pop.Duration, pop.Method) = (new(1.4f), new(1), 0.3f, Ease.BackOut);
        }
        game.labelCurrentAnswer = Counter("steps", "0", -220, 190, 400);
        game.labelSpinRate = Counter("rate", "", 220, 190, 400);

        Sprite("rim", Look.Round(Tint.Navy).Up(800, 800), 0, -380);
        for (var i = 0; i < 8; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 4);
            Sprite($"mark {i}", Look.Dot(44), sin * 352, -380 + cos * 352);
        }
        using (Inside(game.objectKnob = Sprite("knob", Look.Round(Tint.Orange).Up(600, 600), 0, -380).Object.Add<AnswerManipulation_KnobRotation>()))
            Sprite("pointer", Look.Arrow(230, 150, Tint.White), 0, 150).Turned(90);
        game.objectKnob.isEnabled = true;
    }
}
