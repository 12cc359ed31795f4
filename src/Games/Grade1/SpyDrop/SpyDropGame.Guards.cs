using Tolvik.Engine;

namespace Tolvik.Games.Grade1.SpyDrop;

// What the guards make of a miss.
public abstract partial class SpyDropGame
{
    public const float MarkHeight = -396;

    /// <summary>Left and right. Unmirrored, a guard looks to the left.</summary>
    public List<Sprite> objectGuard = [], objectGuardExclamationMark = [];
    public List<Animator> animatorGuard = [];

    /// <summary>Calm, and alerted.</summary>
    public List<Picture> objectGuardSprite = [];
    public Sprite spriteScreenFlash;
    public AudioClip? clipGuardTurn, clipGuardLaugh, clipAlarm;

    public float objectGuardScale = 0.6f;
    public float objectGuardExclamationMarkRiseSpeed = 100, objectGuardExclamationMarkOpacityDecreaseRate = 0.8f;

    /// <summary>The guards have seen the agent. The counter shows how many cases it takes, and so do the cases beside the rope.</summary>
    protected virtual void OnAlerted()
    {
        ropeCount.Count = Asked.Cases;
        labelCurrentLength.Text = $"{Asked.Cases}";
    }

    private IEnumerator<Wait> RunAlert()
    {
        yield return 0.4f;
        TurnGuards(inwards: true);
        PlaySound(clipGuardTurn);
        yield return 1;
        OnAlerted();
        Act("Caught");
        AlertGuards(true);
        spriteScreenFlash.Object.Show();
        spriteScreenFlash.Object.Get<AlphaTween>().Restart();
        PlaySound(clipGuardLaugh);
        PlaySound(clipAlarm);
        for (var time = 0f; time * objectGuardExclamationMarkOpacityDecreaseRate < 1; time += GameClock.FrameTime)
        {
            foreach (var mark in objectGuardExclamationMark)
                mark.At(mark.Object.X, MarkHeight + objectGuardExclamationMarkRiseSpeed * time)
                    .Faded(1 - objectGuardExclamationMarkOpacityDecreaseRate * time).Object.Show();
            yield return Wait.Frame;
        }
        foreach (var mark in objectGuardExclamationMark)
            mark.Object.Hide();
    }

    private void TurnGuards(bool inwards)
    {
        foreach (var (i, guard) in objectGuard.Index())
            guard.Object.LocalScale = new((i == 0) == inwards ? -1 : 1, 1, 1);
    }

    private void AlertGuards(bool alerted)
    {
        var picture = objectGuardSprite[alerted ? 1 : 0];
        var (width, height) = ((int)MathF.Round(picture.Width * objectGuardScale), (int)MathF.Round(picture.Height * objectGuardScale));
        foreach (var guard in objectGuard)
            (guard.Picture, guard.Width, guard.Height) = (picture, width, height);
        foreach (var animator in animatorGuard)
            animator.Set("alerted", alerted);
    }
}
