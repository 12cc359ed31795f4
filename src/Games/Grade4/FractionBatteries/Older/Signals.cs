using Tolvik.Engine;

namespace Tolvik.Games.Grade4.FractionBatteries;

/// <summary>Three lights, white until they tell right from wrong, and a wheel that turns while an answer is judged.</summary>
public sealed class Signals : Behaviour
{
    private const string Still = "Idle", Turning = "Turn";

    public Sprite[] topLights = [];
    public Animator rotatingObject;

    public void Rest()
    {
        rotatingObject.Play(Still);
        Light(Color.White, topLights.Length, seconds: 0);
    }

    /// <summary>Two green lights: an answer is awaited.</summary>
    public void Invite() => Light(Tint.Green.Lower, count: 2, seconds: 0);

    public void Tell(bool isRight, float seconds) => Light(isRight ? Tint.Green.Lower : Tint.Red.Lower, topLights.Length, seconds);

    public void Turn() => rotatingObject.Play(Turning);

    public void Animate()
    {
        rotatingObject.State(Still);
        rotatingObject.State(Turning, clip => clip.Spin(0, 1.2f)).Loop();
    }

    private void Light(Color color, int count, float seconds)
    {
        foreach (var light in topLights.Take(count))
            light.Object.ColorTo(color, seconds);
    }
}
