using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Screens.Menus.Older.Ring;

/// <summary>
/// The places on the ring, evenly spread. Where a topic has fewer than three planets, placeholders announce games to come; the
/// ring never stops at one.
/// </summary>
public sealed class PlanetsSetter : Behaviour
{
    public const float Radius = 430;

    private const int FewestPlaces = 3;

    public SceneObject planet2, planet3;
    public int noComingSoonPlanets;

    /// <summary>The slots of planets, as many as the fullest topic so far has needed.</summary>
    public IReadOnlyList<SceneObject> planets => Object.Child(0).Children;

    private float Step => 360f / Math.Max(FewestPlaces, noComingSoonPlanets);

    /// <summary>Shows so many planets and hides the other slots.</summary>
    public void DisablePlanets(int numOfPlanets)
    {
        while (planets.Count < numOfPlanets)
            planets[0].Copy();
        noComingSoonPlanets = numOfPlanets;
        foreach (var (place, planet) in planets.Index())
        {
            planet.Active = place < numOfPlanets;
            Put(planet, place);
        }
    }

    public void ShowComingSoonPlanet()
    {
        (planet2.Active, planet3.Active) = (noComingSoonPlanets == 1, noComingSoonPlanets is 1 or 2);
        Put(planet2, 1);
        Put(planet3, 2);
    }

    /// <summary>The ring's angle that is nearest to this one and has a planet in front.</summary>
    public float NearestStop(float angle)
    {
        var (nearest, way) = (0f, float.MaxValue);
        for (var place = 0; place < noComingSoonPlanets; place++)
            if (Math.Abs(Kit.DeltaAngle(angle, place * Step)) is var distance && distance < way)
                (nearest, way) = (place * Step, distance);
        return nearest;
    }

    private void Put(SceneObject planet, int place)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(place * Step));
        planet.LocalPosition = new Vector3(sin, 0, -cos) * Radius;
    }
}

/// <summary>Makes a planet of the ring small and dim while it is far away, and draws it behind the nearer ones.</summary>
public sealed class FarAndNear : Behaviour
{
    private const float SmallestScale = 0.3f;

    private static readonly Color Dim = 0x6C74B4;

    public SceneObject ring;

    protected override void LateUpdate()
    {
        var nearness = Math.Clamp(0.5f - (Object.Position.Z - ring.Position.Z) * Camera.UnitsPerWorld / PlanetsSetter.Radius / 2, 0, 1);
        var sprite = Object.Get<Sprite>();
        Object.LocalScale = new(Kit.Lerp(SmallestScale, 1, nearness));
        (sprite.Color, sprite.Depth) = (Color.Lerp(Dim, Color.White, nearness), nearness < 0.5f ? 1 : 2);
    }
}
