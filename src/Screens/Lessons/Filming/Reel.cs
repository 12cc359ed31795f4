using Tolvik.Engine;

namespace Tolvik.Screens.Lessons;

/// <summary>
/// A film in a scene. It has no clock: it shows the moment that it is told, whatever it showed before. Its narration lies on
/// the same object, and is not started.
/// </summary>
public sealed class Reel : Behaviour
{
    internal readonly List<Action<float>> Tracks = [];

    public IReadOnlyList<Beat> Beats { get; internal set; } = [];

    public List<Actor> Actors { get; } = [];

    public List<TypingEffectAnimation> Captions { get; } = [];

    public AudioSource Narration => Object.Get<AudioSource>();

    public float Length => Beats.Count == 0 ? 0 : Beats[^1].End;

    /// <summary>The second that is shown.</summary>
    public float Time { get; private set; }

    /// <summary>While the film is being written: the second at which what is written next happens.</summary>
    internal float Now { get; set; }

    /// <summary>Gives its object an animator with one state, which runs through the whole film.</summary>
    public AnimatorState Animate(string state, string? clipName = null)
    {
        var made = Object.Animated().State(state);
        made.Clip = new(clipName ?? state, Length, clip => clip.Value(ShowAt, (0, 0), (Length, Length)).Eased(Ease.Linear));
        return made;
    }

    public void ShowAt(float time)
    {
        Time = time;
        foreach (var actor in Actors)
            actor.ShowAt(time);
        foreach (var track in Tracks)
            track(time);
    }
}
