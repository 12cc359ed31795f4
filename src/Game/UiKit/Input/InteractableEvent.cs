using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

/// <summary>One handler a frame for all decorations of a scene.</summary>
public sealed class InteractableEvent : Behaviour
{
    private static readonly Shared<InteractableEvent?> _instance = new(() => null);

    [NotCopied] public Action? interactableUpdateEvent;

    /// <summary>The scene's; null in a scene without one.</summary>
    public static InteractableEvent? Instance => _instance.Value ??= Finder.First<InteractableEvent>();

    protected override void Update() => interactableUpdateEvent?.Invoke();
}
