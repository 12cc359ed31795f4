using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.Gears;

/// <summary>Its lid fades, and a diamond or a bomb rises from it.</summary>
public sealed class P7_Chest : Behaviour
{
    private static readonly (Vector3 From, Vector3 To) DiamondWay = (new(12, 100, 0), new(4, 160, 0));
    private static readonly (Vector3 From, Vector3 To) BombWay = (new(4, 100, 0), new(4, 180, 0));

    public SceneObject chestHeadSprite, diamondObject, diamondParticle, bombObject, bombParticle;
    public float openDuration = 0.2f;

    public IEnumerator<Wait> OpenChest(bool holdsDiamond)
    {
        var (content, effect, way) = holdsDiamond ? (diamondObject, diamondParticle, DiamondWay) : (bombObject, bombParticle, BombWay);
        yield return chestHeadSprite.FadeTo(0, openDuration);
        content.LocalPosition = way.From;
        content.Show();
        yield return content.MoveTo(way.To, 0.5f, Ease.Out);
        yield return 0.2f;
        effect.Show();
        Feel.Hear(holdsDiamond ? "gem" : "explode");
        yield return 0.5f;
        bombObject.Hide();
        yield return 0.5f;
    }

    /// <summary>After a mistake: here it would have been.</summary>
    public void ShowDiamond()
    {
        chestHeadSprite.FadeTo(0, openDuration);
        diamondObject.LocalPosition = DiamondWay.To;
        diamondObject.Show();
    }

    public void Reset()
    {
        chestHeadSprite.Alpha = 1;
        foreach (var thing in new[] { diamondObject, diamondParticle, bombObject, bombParticle })
            thing.Hide();
    }
}
