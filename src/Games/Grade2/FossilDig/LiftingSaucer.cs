using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.FossilDig;

/// <summary>Comes down over the site, and lifts stones out of it with its beam.</summary>
public sealed class LiftingSaucer : Behaviour
{
    public const float OutOfSight = 1500;

    private const float FlightTime = 0.5f, BeamTime = 0.5f, Bright = 0.7f, RiseTime = 1;

    public SceneObject craft, rocksParent, pebbles;

    /// <summary>They rise from where they lay.</summary>
    public Sprite[] fossils;
    public Sprite lightSpriteObject;
    public AudioClip? absorbFossilAudio;
    public float height;

    public void Reset()
    {
        craft.MoveTo(0, OutOfSight, 0);
        lightSpriteObject.Object.FadeTo(0, 0);
        rocksParent.Hide();
    }

    public void Come() => craft.MoveTo(0, height, FlightTime, Ease.Out);

    public void Shine()
    {
        Feel.Hear(absorbFossilAudio);
        lightSpriteObject.Object.FadeTo(Bright, BeamTime);
    }

    /// <param name="isWhole">Of fossils that aren't lifted whole, only crumbs rise.</param>
    public void Lift(Sprite[] buried, bool isWhole)
    {
        pebbles.Active = !isWhole;
        foreach (var (fossil, found) in fossils.Zip(buried))
        {
            if (!(fossil.Object.Active = isWhole && found.Object.Active))
                continue;
            fossil.Become(found.Picture);
            (fossil.Object.LocalPosition, fossil.Object.LocalAngles) = (found.Object.LocalPosition, found.Object.LocalAngles);
            found.Object.Hide();
        }
        rocksParent.Show();
        (rocksParent.LocalPosition, rocksParent.LocalScale) = (default, Vector3.One);
        rocksParent.MoveTo(0, height, RiseTime, Ease.In);
        rocksParent.ScaleTo(0.2f, RiseTime, Ease.InQuart);
    }

    public void Darken()
    {
        rocksParent.Hide();
        lightSpriteObject.Object.FadeTo(0, BeamTime);
    }

    public void Leave() => craft.MoveTo(0, OutOfSight, FlightTime, Ease.In);
}
