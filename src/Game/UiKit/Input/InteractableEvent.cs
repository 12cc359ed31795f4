using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Game.UiKit;

/// <summary>One handler a frame for all decorations of a scene.</summary>
public sealed class InteractableEvent : SingletonForScene<InteractableEvent>
{
    [NotCopied] public Action? interactableUpdateEvent;

    protected override void Update() => interactableUpdateEvent?.Invoke();
}
