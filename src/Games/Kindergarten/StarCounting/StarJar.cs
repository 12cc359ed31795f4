using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.StarCounting;

/// <summary>The jar that the stars fly into. Each one that arrives is seen inside, and makes it shine more.</summary>
public sealed class StarJar : Behaviour
{
    public const string Absorb = "JarsAndStars_Absorb", StarsEnter = "JarsAndStars_StarsEnter";

    public Animator motion;
    public SceneObject mouth, light, burst;

    /// <summary>Sounds for as long as it draws things in.</summary>
    public AudioSource hum;

    public CaughtStars caught;

    public void Open()
    {
        motion.Play(Absorb);
        hum.Play();
    }

    public void Close(bool isFull)
    {
        motion.Play(StarsEnter);
        hum.Stop();
        burst.Active = isFull;
    }

    /// <summary>Shows so many of all the stars that fell inside it.</summary>
    public void Hold(int stars, int of)
    {
        caught.Hold(stars, of);
        light.FadeTo(stars / (float)Math.Max(of, 1), stars > 0 ? 0.3f : 0);
    }
}
