using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade3.FriendlyMuncher;

/// <summary>A round creature with a number on its belly. It grows with each food that it has in there.</summary>
public sealed class Muncher : Behaviour
{
    public const string Walking = "Walk", Chewing = "Chew";

    /// <summary>The height of a muncher that is fully grown.</summary>
    public const float Height = 440;

    /// <summary>Units a second.</summary>
    public const float objectCharacterPlayerSpeed = 500;

    private const float GrowingTime = 0.3f;
    private static readonly float[] sizes = [0.76f, 0.85f, 0.93f, 0.97f, 1];

    public Hero hero;
    public Label objectCharacterPlayerLabel;
    public SceneObject mouth;

    /// <summary>A light at its feet while it waits for the child.</summary>
    public SceneObject objectCharacterPlayerSilhouette;
    public ParticleSystem objectCharacterPlayerParticle;

    /// <summary>The size goes by the number of foods.</summary>
    public void Show(long number, int foods, bool atOnce = false)
    {
        objectCharacterPlayerLabel.Text = $"{number}";
        hero.Object.ScaleTo(sizes[Math.Min(foods, sizes.Length - 1)], atOnce ? 0 : GrowingTime, Ease.BackOut);
    }

    public void Stand(Vector2 place)
    {
        Object.MoveTo(place.X, place.Y, 0);
        Object.TurnTo(0, 0);
        hero.figure.Play(Hero.Waiting);
    }

    public IEnumerator<Wait> CharacterMoveToPosition(Vector2 pos)
    {
        var way = Vector2.Distance(pos, new(Object.X, Object.Y));
        if (way == 0)
            yield break;
        hero.figure.Play(Walking);
        yield return Object.MoveTo(pos.X, pos.Y, way / objectCharacterPlayerSpeed, Ease.Linear);
        hero.figure.Play(Hero.Waiting);
    }

    /// <summary>Something goes into its mouth, or comes out again.</summary>
    public void Chew()
    {
        hero.figure.Play(Chewing, 0);
        objectCharacterPlayerParticle.Object.Replay();
    }
}
