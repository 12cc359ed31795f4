using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.FractionBatteries;

/// <summary>
/// Two batteries are added, or one is taken from the other, and any of the three may be missing. A battery that holds as much as the
/// missing one is right in any terms.
/// </summary>
public abstract class ChargingGame : BatteryGame
{
    private const float Shrinking = 0.3f;

    /// <summary>The shutter that hides the sum while it is set up.</summary>
    public SceneObject blackCoverSpriteObject;

    /// <summary>What the power is for.</summary>
    public Animator craft;

    public override bool IsRight(Fraction charge) => charge == Sum.Answer;

    protected override float TimerSeconds => 60;

    protected override bool MayRewrite => true;

    protected override Fraction OnPanel(Charge charge) => charge.Fraction;

    protected override IEnumerable<Fraction> Deal() =>
        GameRandom.Dice.Shuffled(Decoys.Draw(Sum, GameRandom.Dice).Append(Sum.Answer));

    protected void CloseCover(float seconds)
    {
        blackCoverSpriteObject.Show();
        blackCoverSpriteObject.ScaleTo(1, seconds);
    }

    protected IEnumerator<Wait> RunOpeningCover()
    {
        blackCoverSpriteObject.ScaleTo(0, Shrinking);
        yield return 0.5f;
        blackCoverSpriteObject.Hide();
    }

    protected void PlayEngine(bool isRight)
    {
        PlaySound(isRight ? "power-up" : "power-down");
        craft.Play(isRight ? Craft.Glad : Craft.Sorry);
    }
}
