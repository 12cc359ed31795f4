using Tolvik.Engine;
using Tolvik.Game.Contract;

namespace Tolvik.Screens.Menus;

/// <summary>One planet on a ring.</summary>
public sealed class PlanetInfo : RingHandle, IClicked
{
    public int planetQueue, planetID;
    public string planetName = "", planetDesc = "", planetStar = "0", planetPlayable = "0";

    /// <summary>Id, stars, title, description and whether it can be played, with "|" between.</summary>
    public static string EntryOf(UserMap.SystemPlanets planet) =>
        $"{planet.planet_id}|{planet.Stars()}|{planet.Term.Replace('|', '/')}|{planet.description?.Replace('|', '/')}|{(planet.playable > 0 ? 1 : 0)}";

    public void isTouched() => planetManager.Touch(this);

    public void OnClick() => isTouched();
}
