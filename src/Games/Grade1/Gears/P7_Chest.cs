using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.Gears;

/// <summary>Its lid fades, and a diamond or a bomb rises from it.</summary>
public sealed class P7_Chest : Behaviour
{
    private static readonly Vector3 Lying = new(4, 20, 0), Risen = new(4, 140, 0);

    public SceneObject chestHeadSprite, diamondObject, diamondParticle, bombObject, bombParticle;
    public float openDuration = 0.2f;

    public IEnumerator<Wait> OpenChest(bool holdsDiamond)
    {
        var (content, effect) = holdsDiamond ? (diamondObject, diamondParticle) : (bombObject, bombParticle);
        yield return chestHeadSprite.FadeTo(0, openDuration);
        content.LocalPosition = Lying;
        content.Show();
        yield return content.MoveTo(Risen, 0.5f, Ease.Out);
        yield return 0.2f;
        effect.Show();
        Feel.Hear(Resources.Sound(holdsDiamond ? "gem" : "explode"));
        yield return 0.5f;
        bombObject.Hide();
        yield return 0.5f;
    }

    public void Reset()
    {
        chestHeadSprite.Alpha = 1;
        foreach (var thing in new[] { diamondObject, diamondParticle, bombObject, bombParticle })
            thing.Hide();
    }
}
