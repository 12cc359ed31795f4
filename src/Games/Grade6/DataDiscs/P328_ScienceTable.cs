using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.DataDiscs;

/// <summary>The bench with flask and plant. Its clips call these methods when they get there.</summary>
public sealed class P328_ScienceTable : Behaviour
{
    public const string Intro = "Intro", Blooms = "Pour, correct", Fizzles = "Pour, wrong";

    public Animator anim;
    public Hero hero;
    public ParticleSystem sparkle, smoke;
    public AudioClip? correctAnswerAudio, wrongAnswerAudio, pourAudio;

    public Handlers onReachDataDiscShowCheckpoint { get; } = new();

    public void ShowDataDisc() => onReachDataDiscShowCheckpoint.Call();

    public void PlayPouring() => Feel.Hear(pourAudio);

    public void PlaySparkle()
    {
        Feel.Hear(correctAnswerAudio);
        sparkle.Object.Replay();
        hero.Answer(true);
    }

    public void PlayExplode()
    {
        Feel.Hear(wrongAnswerAudio);
        smoke.Object.Replay();
        hero.Answer(false);
    }
}
