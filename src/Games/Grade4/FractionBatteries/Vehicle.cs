using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade4.FractionBatteries;

/// <summary>What the batteries are for. Full of power it starts; else it goes dark.</summary>
public sealed class Vehicle : Behaviour
{
    public static readonly Color Lit = 0xFFE9C8;

    private const string Waiting = "WiperReset", Glad = "WiperCorrect", Sorry = "WiperWrong";
    private const float Bright = 0.2f, Dark = 0.65f;

    public Animator WiperLeft, WiperRight, engine;
    public SceneObject lightsouttween, headlights, cabin;
    public Hero driver;

    /// <summary>Ready for the next question.</summary>
    public void Rest()
    {
        lightsouttween.FadeTo(0, 0.5f);
        headlights.FadeTo(0, 0.5f);
        cabin.ColorTo(Lit, 0.5f);
        Play(Waiting);
    }

    public void Answer(bool isRight)
    {
        lightsouttween.ColorTo((isRight ? Color.White : Color.Black).WithAlpha(0), 0);
        lightsouttween.FadeTo(isRight ? Bright : Dark, 0.5f);
        headlights.FadeTo(isRight ? 1 : 0, 0.3f);
        cabin.ColorTo(isRight ? Lit : Tint.Navy.Lip, 0.5f);
        driver.Answer(isRight);
        Play(isRight ? Glad : Sorry);
    }

    public void Animate()
    {
        foreach (var (wiper, side) in new[] { (WiperLeft, -1), (WiperRight, 1) })
        {
            wiper.State(Waiting);
            wiper.State(Glad, clip => clip.Turn((0, 0), (0.35f, side * 80), (0.7f, 0))).Loop();
            wiper.State(Sorry, clip => clip.Turn((0, 0), (0.3f, side * 25), (0.5f, -side * 12), (0.8f, -side * 8)));
        }
        engine.State(Waiting);
        engine.State(Glad, clip => clip.Offset((0, 0, 0), (0.08f, 0, 7), (0.16f, 0, 0))).Loop();
        engine.State(Sorry, clip => clip.ShakeNo(0, 0.5f, 12));
    }

    private void Play(string state)
    {
        foreach (var part in new[] { WiperLeft, WiperRight, engine })
            part.Play(state);
    }
}
