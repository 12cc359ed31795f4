using System.Globalization;
using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;

namespace Tolvik.Screens.Menus.Older.Ring;

/// <summary>Writes a group of the map onto the planets of a ring.</summary>
static class PlanetSlots
{
    public static bool CanBePlayed(UserMap.SubSystems group) => group.planet!.Exists(planet => RingRoad.SceneOf(planet.planet_id!).Length > 0);

    public static PlanetGroup KindOf(UserMap.SubSystems group) =>
        int.TryParse(group.subsystem_id, out var number) && Enum.IsDefined((PlanetGroup)(number - 1)) ? (PlanetGroup)(number - 1) : PlanetGroup.Training;

    public static void Write(PlanetsSetter ring, string systemID, string subSystemID)
    {
        foreach (var (slot, planet) in ring.planets.Zip(UserMapAPI_SM2.PlanetInfo(systemID, subSystemID).Chunk(4)))
            Write(slot, planet[0], planet[1], planet[2]);
    }

    private static void Write(SceneObject slot, string name, string description, string id)
    {
        var planet = slot.Get<FillHeaderAndDescBox>();
        (planet.planetHeader, planet.planetDesc) = (GameSetting.GetLocalizedString(name), GameSetting.GetLocalizedString(description));
        (planet.planetID, planet.sceneToLoad) = (id, RingRoad.SceneOf(id));
        slot.Get<Sprite>().Picture = planet.sceneToLoad.Length > 0
            ? PlanetRing.GetPlanetSprite(int.Parse(id, CultureInfo.InvariantCulture))
            : Resources.Picture("construction");
    }
}
