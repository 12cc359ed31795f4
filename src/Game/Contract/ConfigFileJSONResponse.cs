using Tolvik.Game.Core;

namespace Tolvik.Game.Contract;

/// <summary>A file among the content, which names the builds that may open the login's console.</summary>
public class ConfigFileJSONResponse
{
    public const string Path = "configurations/tolvik_apps.json";

    public DebugModeJSONResponse?[]? debug_mode { get; set; }

    /// <summary>What a service for development sends: only this build is named.</summary>
    public static ConfigFileJSONResponse OfThisBuild => new() { debug_mode = [new() { app_id = GameSetting.BUNDLE_ID, version = [GameSetting.VersionNumber] }] };

    public bool Names(string application, string version) =>
        debug_mode?.Any(build => build?.app_id == application && build.version?.Contains(version) == true) == true;
}

public class DebugModeJSONResponse
{
    public string? app_id { get; set; }
    public string?[]? version { get; set; }
}
