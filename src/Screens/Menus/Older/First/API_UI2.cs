using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Screens.Menus;

/// <summary>Knows what each planet is called and about. Without the service it keeps to the last good map, at first the built-in one.</summary>
public sealed class API_UI2 : Behaviour
{
    private static readonly Shared<JsonResponsePlanetMenu00?> Map = new(() => null);
    private static readonly Shared<string> LastGood = new(() => FirstMap.BuiltIn);

    private string pHeader = "", pDesc = "", diffStar = "";

    public static JsonResponsePlanetMenu00? sPlanetResponse => Map.Value;

    /// <summary>The map's text that a failed request falls back to.</summary>
    public static string localUMStr => LastGood.Value;

    public string PlanetHeaderAPI => pHeader;

    public string PlanetDescAPI => pDesc;

    /// <summary>The stars earned.</summary>
    public string PlanetDiffLevelAPI => diffStar;

    /// <summary>Takes a planet from the map in use. One that isn't there changes nothing.</summary>
    public void CallAPI(string systemID, string pid)
    {
        GameLog.Debug($"Called CallAPI() with: {systemID} {pid}");
        foreach (var planet in (sPlanetResponse?.data ?? []).Where(system => system.system_id == systemID).SelectMany(system => system.planets ?? []))
            if (planet.planet_id == pid)
                (pHeader, pDesc, diffStar) = (planet.name ?? "", planet.description ?? "", $"{planet.star}");
    }

    public IEnumerator<Wait> getUserMap()
    {
        var request = FirstMap.Ask();
        yield return request;
        if (FirstMap.Read(request) is { } map)
        {
            GameLog.Debug("Got Internet");
            (Map.Value, LastGood.Value) = (map, request.Text);
            yield break;
        }
        GameLog.Debug("No Internet");
        Map.Value = GameJson.Read<JsonResponsePlanetMenu00>(localUMStr);
    }

    protected override void OnCreated() => StartRoutine(getUserMap());
}
