using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.HighFive;

/// <summary>A character's raised hand.</summary>
public sealed class HighFive_Target : Behaviour
{
    public const string Still = "HighFive_Still", Clapping = "HighFive_Clap";
    public const float GrowTime = 0.15f;

    public static readonly string[] Idles = ["HighFive_Idle", "HighFive_Idle2", "HighFive_Idle3"];

    private const float Grown = 1.3f;

    public Hero parent;
    public Animator arm;
    public SceneObject palm, halo, burst, tick;

    /// <summary>It swells while the child's hand is over it.</summary>
    public bool grows = true;

    public void Wave()
    {
        halo.Show();
        arm.Play(GameRandom.Dice.Pick(Idles));
    }

    public void Rest()
    {
        halo.Hide();
        arm.Play(Still);
    }

    public void Meet()
    {
        Feel.Hear("pop");
        if (grows)
            palm.ScaleTo(Grown, GrowTime);
    }

    public void Leave() => palm.ScaleTo(1, GrowTime);

    public void Clap()
    {
        Feel.Hear("high-five");
        burst.Replay();
        arm.Play(Clapping);
    }
}
