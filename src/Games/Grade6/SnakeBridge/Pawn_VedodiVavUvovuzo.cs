using Tolvik.Engine;

namespace Tolvik.Games.Grade6.SnakeBridge;

/// <summary>Hops over the snake to its ladder, then up or down to the ladder's end, and counts the rungs.</summary>
public sealed class Pawn_VedodiVavUvovuzo : Behaviour
{
    public const string Idle = "Idle", Jump = "Jump", Happy = "Happy", Angry = "Angry";

    public const float StepDuration = 0.22f;

    /// <summary>From its waiting place to its lane. All have equally far to go, so they come in a row.</summary>
    public const int Steps = LadderBoard.Lanes + 2;

    public Animator animator;
    public Label pawnLabel;

    /// <summary>Counted from the left.</summary>
    public int lane;

    private int pawnIndex, mean;

    /// <summary>The rungs it has climbed: below 0 downwards. The pawn shows how many.</summary>
    [NotCopied]
    public int PawnIndex
    {
        get => pawnIndex;
        set
        {
            pawnIndex = value;
            pawnLabel.Text = $"{Math.Abs(value)}";
        }
    }

    /// <summary>It waits out of sight.</summary>
    public void ResetPawn(int mean)
    {
        (this.mean, PawnIndex) = (mean, 0);
        Object.Hide();
    }

    public IEnumerator<Wait> RunMove()
    {
        Object.Show();
        Object.MoveTo(LadderBoard.Place(lane - Steps, mean), 0);
        for (var step = Steps - 1; step >= 0; step--)
            yield return Hop(lane - step, mean);
    }

    /// <param name="rows">Downwards where it is below 0.</param>
    public IEnumerator<Wait> RunClimb(int rows)
    {
        while (PawnIndex != rows)
        {
            PawnIndex += Math.Sign(rows);
            yield return Hop(lane, mean + PawnIndex);
        }
    }

    private Tween Hop(int toLane, int toRow)
    {
        animator.Play(Jump, 0);
        return Object.MoveTo(LadderBoard.Place(toLane, toRow), StepDuration);
    }
}
