using Tolvik.Engine;

namespace Tolvik.Games.Grade3.Tightrope;

/// <summary>One of the crowd below the rope.</summary>
public sealed class Spectator : Behaviour
{
    public const float Height = 290;
    private const string Waiting = "New State", Watching = "Watch", Glad = "Happy", Disappointed = "Sad";

    public Cast.Creature who;
    public Sprite figure;
    public Animator motion;

    /// <summary>The keenest ones hold their breath during the walk, and sigh if it fails.</summary>
    public bool isKeen;

    public void Wait() => Feel(Mood.Happy, Waiting);

    public void Watch()
    {
        if (isKeen)
            Feel(Mood.Surprised, Watching);
    }

    public void Cheer() => Feel(Mood.Cheering, Glad);

    public void Sigh()
    {
        if (isKeen)
            Feel(Mood.Sad, Disappointed);
    }

    public void Animate(float breath)
    {
        motion = figure.Animated();
        motion.State(Waiting, clip => clip.Breathe(breath)).Loop();
        motion.State(Watching, clip => clip.Turn((0, 0), (0.4f, 3), (1.2f, -3), (1.6f, 0))).Loop();
        motion.State(Glad, clip => clip.Jump(30, 0, breath / 6)).Loop();
        motion.State(Disappointed, clip => clip.Wobble(0, 0.7f, 4));
    }

    private void Feel(Mood mood, string state)
    {
        figure.Picture = who.Feeling(mood, Height);
        motion.Play(state);
    }
}
