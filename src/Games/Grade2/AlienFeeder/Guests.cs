using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade2.AlienFeeder;

/// <summary>Who is fed: an alien for each level, or one monster in all its stages. One of them is there.</summary>
public sealed class Guests : Behaviour
{
    public const string Eating = "Eat";

    public Hero[] figures = [];

    /// <summary>Plays when a monster has grown.</summary>
    public ParticleSystem stars;

    /// <summary>Above the feet, by which the flying food finds its way.</summary>
    public float[] mouthHeights = [];

    [NotCopied] public int Index { get; private set; }

    public Hero Current => figures[Index];

    public float MouthY => Object.Y + mouthHeights[Index];

    /// <summary>After the last stage a monster grows no more.</summary>
    public void Show(int index)
    {
        Index = Math.Min(index, figures.Length - 1);
        foreach (var figure in figures)
            figure.Object.Active = figure == Current;
    }

    public void Eat() => Current.figure.Play(Eating, 0);

    public void Rest() => Current.figure.Play(Hero.Waiting);

    public void Evolve(int stage)
    {
        Show(stage);
        stars.Object.Replay();
        Current.Answer(isRight: true);
    }
}
