using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

public delegate void NotifyEvent();

/// <summary>Passes the events of an animation on to code, by number.</summary>
public sealed class AnimationEventNotifier : Behaviour
{
    /// <summary>What an animation calls.</summary>
    public const string EVENT_NAME = "NotifyAnimationEvent";

    [NotCopied] public List<NotifyEvent?> OnNotifyList = [];

    public void NotifyAnimationEvent(int index) => OnNotifyList.ElementAtOrDefault(index)?.Invoke();
}

/// <summary>Lets others wait for a moment of an animation.</summary>
public sealed class AnimationTriggerPoint : Behaviour
{
    private static readonly Shared<bool> Reached = new(() => false);

    public static bool isTrigger
    {
        get => Reached.Value;
        set => Reached.Value = value;
    }

    protected override void Start() => isTrigger = false;

    public void ReachTriggerPoint() => isTrigger = true;
}
