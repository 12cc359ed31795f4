/*
 * Builds the scenery and the ring of planets for the scenes that derive from this class.
 * PlanetsRing nests its groups: a tilted one holds the ring, and the ring holds the slots with the
 * playable planets. The two planets still to come hang on the ring itself, beside the slots, and
 * reach the setter by reference. The caller gets that setter and goes on from there.
 */
using Tolvik.Engine;
using Tolvik.Screens.Accounts;

namespace Tolvik.Screens.Menus.Older.Ring;

/// <summary>What the scenes with a ring of planets place alike.</summary>
abstract class RingDesign : AccountDesign
{
    private const float Tilt = -14;
    private const int PlanetsOnRing = 3;

    protected static readonly Tint[] GradeTints = [Tint.Pink, Tint.Blue, Tint.Teal, Tint.Orange, Tint.Red, Tint.Purple, Tint.Indigo];

    protected SceneObject Surroundings()
    {
        // The group stays open until the method returns, so Here in the return line is still this
        // group.
        using var _ = Inside(Group("surroundings"));
        Sprite("glow", Look.Glow(460), 0, 0, 860).Tinted(0x58C8DCFF);
        Sprite("orbit", MenuArt.Orbit(900, 250));
        Image("rocket", "rocket", -232, 190, 110).Turned(8).Deep(3);
        Image("moon", "crescent-moon", 226, 190, 64).Deep(3);
        return Here;
    }

    /// <summary>It is turned in space and seen from a little above, so a far planet stands higher than a near one.</summary>
    protected PlanetsSetter PlanetsRing()
    {
        // The tilt has an object of its own because ScrollButtonUI2 writes all three angles of the
        // ring when it turns it; a tilt kept on the ring would be lost then.
        using var _ = Inside(Group("tilt"));
        Here.LocalAngles = new(Tilt, 0, 0);
        var ring = Group("planets ring");
        using var __ = Inside(ring);
        using (Inside(Group("slots")))
            for (var i = 0; i < PlanetsOnRing; i++)
            {
                var planet = Planet("planet", null);
                planet.Add<FillHeaderAndDescBox>();
                planet.Add<CapsuleCollider>().Size = new(240, 420);
                planet.Tag = Tagger.Planets;
            }
        var setter = ring.Add<PlanetsSetter>();
        (setter.planet2, setter.planet3) = (Planet("coming soon 2", RingArt.ComingSoon), Planet("coming soon 3", RingArt.ComingSoon));
        return setter;

        // It places the sprite in whichever group is open at the call, and uses ring, which must
        // be made first.
        SceneObject Planet(string name, Picture? picture)
        {
            var planet = Sprite(name, picture, 0, 0, PlanetRing.PlanetSize, PlanetRing.PlanetSize).Object;
            planet.Add<LookAtTargetWhileRotating>();
            planet.Add<FarAndNear>().ring = ring;
            return planet;
        }
    }
}
