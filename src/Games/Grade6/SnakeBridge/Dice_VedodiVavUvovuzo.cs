using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.SnakeBridge;

/// <summary>Shows one more with each tap, however quickly they come, and 0 after the highest number. It hears none late.</summary>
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
        DiceNumber = 0;
        bubbleObject.Show();
        animator.Play(Idle);
    }

    protected override void OnGrab(Vector2 at)
    {
        DiceNumber = DiceNumber == MaxDiceNumber ? 0 : DiceNumber + 1;
        animator.Play(Tapped, 0);
        Play("bounce");
        Changed.Call();
    }
}
