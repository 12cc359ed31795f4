using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Framework;

/// <summary>Says its line whenever its object is shown, and falls silent when that goes. A hidden narrator says nothing.</summary>
public sealed class SpokenLine : Behaviour
{
    public Narrator narrator;
    public string line = "";

    /// <summary>Seconds until it begins.</summary>
    public float delay;

    private bool isDue;
    private float shown;
    private Routine? speech;

    public bool IsSpeaking => isDue || speech is { Running: true };

    // Not at once: what a scene builds shown and hides at its creation is never heard.
    protected override void OnEnabled() => (isDue, shown) = (true, 0);

    protected override void Update()
    {
        if (isDue && (shown += GameClock.FrameTime) >= delay)
            (isDue, speech) = (false, narrator.Object.ActiveInHierarchy ? narrator.Say(line) : null);
    }

    protected override void OnDisabled() => narrator.Hush(speech);
}
