using Tolvik.Engine;
using static Tolvik.Screens.Hub.Hub_GuidedTutorial;
using static Tolvik.Screens.Hub.Hub_SceneManager;

namespace Tolvik.Screens.Hub;

/// <summary>Brings the first item of a slot. The item is the child's already; the box only keeps it out of sight.</summary>
public sealed class Hub_GiftBox : Behaviour
{
    private const float OpeningTime = 0.45f;

    [NotCopied] public Animator giftBox_Animator;
    public AudioClip? audio_OpenBox = Resources.Sound("gift");
    public SceneObject? objToEnable;

    /// <summary>Lies beside the box, which is gone before its bells have rung.</summary>
    public AudioSource audioSource;

    public ParticleSystem confetti;

    public void GiftBox_Appear() => giftBox_Animator.Play(ShipArt.BoxAppears);

    public void GiftBox_Open()
    {
        if (Allows(HubStep.Gift) && TryLock())
            StartRoutine(Open());
    }

    protected override void OnCreated() => giftBox_Animator = Object.Get<Animator>();

    private IEnumerator<Wait> Open()
    {
        TurnOffHand();
        audioSource.PlayOneShot(audio_OpenBox);
        giftBox_Animator.Play(ShipArt.BoxOpens);
        yield return OpeningTime;
        objToEnable?.Show();
        objToEnable = null;
        confetti.Object.Position = Object.Position;
        confetti.Play();

        // Another thing may wait in the house, too. The guide goes on when the prize is out.
        EndAction(Hub_RewardSystem.IsPrizeIn(this) ? HubStep.Praise : HubStep.Gift);
        if (isAnimating)
            yield return UntilUnlocked();
        Object.Hide();
    }
}
