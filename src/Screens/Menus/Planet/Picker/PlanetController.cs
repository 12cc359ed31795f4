using Tolvik.Engine;

namespace Tolvik.Screens.Menus;

/// <summary>A ring without card and levels, which doesn't turn by itself.</summary>
public sealed class PlanetController : PlanetRing
{
    private static readonly Shared<int> Place = new(() => -1), Touched = new(() => 0);

    public static int currentSelectedPlanetID { get => Place.Value; set => Place.Value = value; }

    public static int planetTouchedID { get => Touched.Value; set => Touched.Value = value; }

    protected override int Chosen { get => currentSelectedPlanetID; set => currentSelectedPlanetID = value; }

    public override void Touch(PlanetInfo planet) => (Chosen, planetTouchedID) = (planet.planetQueue, planet.planetID);

    protected override void Start() => groupPlanetNavigationUI.Hide();
}
