using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.SnakeBridge;

/// <summary>
/// Shows one more with each tap, and 0 after the highest number. While it rolls it takes no other tap, and hears none late; that is so
/// short that who counts along loses none.
/// </summary>
public sealed class Dice_VedodiVavUvovuzo : HandControl, IAwaitsFinger
{
    public const int MaxDiceNumber = 6;

    public const string Idle = "Idle", Tapped = "DiceTapped", Wrong = "Wrong";

    public const float TapTime = 0.25f;

    public Sprite face;
    public Animator animator;
    public Label bubbleLabel;
    public SceneObject bubbleObject;

    private int currentDiceNumber;
    private float untilStill;

    public bool IsRolling => untilStill > 0;

    [NotCopied]
    public int DiceNumber
    {
        get => currentDiceNumber;
        set
        {
            currentDiceNumber = value;
            bubbleLabel.Text = $"{value}";
            face.Picture = LadderArt.Die(value);
        }
    }

    bool IAwaitsFinger.IsDeaf => false;

    public void ResetDice()
    {
        (DiceNumber, untilStill) = (0, 0);
        bubbleObject.Show();
        animator.Play(Idle);
    }

    protected override void OnGrab(Vector2 at)
    {
        if (IsRolling)
            return;
        untilStill = TapTime;
        DiceNumber = DiceNumber == MaxDiceNumber ? 0 : DiceNumber + 1;
        animator.Play(Tapped, 0);
        Play("bounce");
        Changed.Call();
    }

    protected override void Advance(float seconds) => untilStill -= seconds;
}
