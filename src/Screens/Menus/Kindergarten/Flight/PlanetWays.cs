using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Screens.Menus;

/// <summary>At the edge of the screen, a sign for each planet out of sight points to it. Pressed, it sends the ship there.</summary>
sealed class PlanetWays : Behaviour
{
    private const float Side = 415, Top = 400, Foot = -830, FootWithCard = -430, Apart = 205, Seen = 120;

    /// <summary>
    /// A planet's sign stands at the upper or lower edge if the way there is steep: less wide than this share of its height.
    /// </summary>
    private const float Upright = 0.25f;

    public SystemMenuV4 menu;
    public Sign[] signs = [];

    protected override void LateUpdate()
    {
        var (view, half) = (menu.objectGroupNavigation.LocalPosition, Screen.Size / 2);
        for (var i = 0; i < signs.Length; i++)
        {
            var (planet, sign, arrow) = signs[i];
            var way = planet.Object.LocalPosition + view;
            var isAway = menu.allowPlayerControl && !menu.enteringPlanet && (MathF.Abs(way.X) > half.X + Seen || MathF.Abs(way.Y) > half.Y + Seen);
            if (sign.Active != isAway)
                sign.Active = isAway;
            if (!isAway)
                continue;
            // At the sides a sign covers nothing that the ship is heading for.
            var steep = MathF.Abs(way.X) < MathF.Abs(way.Y) * Upright;
            var height = steep ? way.Y * half.Y : way.Y * Side / MathF.Abs(way.X);
            var place = new Vector3(steep ? way.X * Side / (MathF.Abs(way.Y) * Upright) : MathF.CopySign(Side, way.X),
                Math.Clamp(height, menu.planetCurrentSelected is null ? Foot : FootWithCard, Top), 0);
            // Two planets in one direction stand side by side.
            for (var j = 0; j < i; j++)
                if (signs[j].Object.Active && (signs[j].Object.LocalPosition - place).Length() < Apart)
                    place = MathF.Abs(place.X) >= Side - 1
                        ? place with { Y = signs[j].Object.Y + (place.Y > 0 ? -Apart : Apart) }
                        : place with { X = signs[j].Object.X + (place.X > 0 ? -Apart : Apart) };
            sign.LocalPosition = place;
            arrow.Angle = Kit.AngleOf(new(way.X, way.Y)) - 90;
        }
    }

    /// <summary>Null while the planet itself is in sight.</summary>
    public SceneObject? SignTo(SystemMenuV4_PlanetInfo planet) => Array.Find(signs, sign => sign.Planet == planet && sign.Object.Active)?.Object;

    public sealed record Sign(SystemMenuV4_PlanetInfo Planet, SceneObject Object, SceneObject Arrow);
}
