using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Game.Framework;

/// <summary>On a button: turns a card about its upright axis and changes its face half-way.</summary>
public abstract class CardFlip : Behaviour, IPressed
{
    private const float FlipSeconds = 0.5f;

    /// <summary>The face to show.</summary>
    public SceneObject secondCard;

    /// <summary>The face to hide.</summary>
    public SceneObject firstCard;

    /// <summary>What turns.</summary>
    public SceneObject cardObj;

    /// <summary>The y angle, in degrees, at which the card ends.</summary>
    protected abstract float TargetAngle { get; }

    protected virtual float FaceSeconds => 0.025f;

    public void OnPress(bool isDown)
    {
        if (isDown)
            return;
        SetCollider(false);
        StartRoutine(RunFlip(new(0, TargetAngle, 0)));
    }

    private IEnumerator<Wait> RunFlip(Vector3 angles)
    {
        secondCard.TurnTo(angles, FaceSeconds);
        cardObj.TurnTo(angles, FlipSeconds).Finished.AddOnce(ActivateCollider);
        yield return FlipSeconds / 2;
        firstCard.Hide();
        secondCard.Show();
        OnTurned();
    }

    /// <summary>The new face has just come into view.</summary>
    protected virtual void OnTurned() { }

    public void ActivateCollider() => SetCollider(true);

    private void SetCollider(bool on)
    {
        if (Object.Find<BoxCollider>() is { } btnCollider)
            btnCollider.Enabled = on;
    }
}

/// <summary>To the back, which tells how the game is played.</summary>
public sealed class CardRotationForward : CardFlip
{
    protected override float TargetAngle => 180;

    protected override void OnTurned() => postAnalyticsEvent("Game Card", "How To Play", "Read The story Card");

    public void postAnalyticsEvent(string category, string action, string label) => Bridges.Report("analytics", category, (action, label));
}

/// <summary>To the front again.</summary>
public sealed class CardRotationBack : CardFlip
{
    protected override float TargetAngle => 0;
}

/// <summary>Half a turn further with each press.</summary>
public sealed class CardRotation : CardFlip
{
    private float cardAng => cardObj.LocalAngles.Y;

    protected override float TargetAngle => cardAng + 180;

    protected override float FaceSeconds => 0.02f;
}
