using System.Globalization;
using Tolvik.Engine;

namespace Tolvik.Game.Core;

/// <summary>Fetches bundles by name: a list beside them, "bundles.txt", tells the current version of each.</summary>
public sealed class BundleManager
{
    private readonly Dictionary<string, int> versions = [];
    private readonly Dictionary<string, BundleLoad> loads = [];

    /// <summary>The folder of the bundles; it ends in "/".</summary>
    public string SourceAddress { get; set; } = "";

    /// <summary>Reads the list. Without it, what was fetched before can still be opened by its old version.</summary>
    public IEnumerator<Wait> Initialize()
    {
        var request = WebRequest.Get(SourceAddress + "bundles.txt");
        yield return request;
        if (request.Error is { } error)
        {
            GameLog.Warning($"The list of bundles can't be had: {error}");
            yield break;
        }
        foreach (var line in request.Text.Split('\n', StringSplitOptions.RemoveEmptyEntries))
            if (line.Split(' ') is [var name, var number] && int.TryParse(number, NumberStyles.None, CultureInfo.InvariantCulture, out var version))
                versions[name] = version;
    }

    public BundleLoad StartLoading(string name) => loads[name] = BundleCache.Load(AddressOf(name), VersionOf(name));

    /// <summary>The bundle, open; null, and why, when it isn't here.</summary>
    public ContentBundle? Get(string name, out string error)
    {
        var load = loads.GetValueOrDefault(name);
        error = load?.Error ?? "";
        return load?.Bundle;
    }

    public string AddressOf(string name) => SourceAddress + name;

    public int VersionOf(string name) => versions.GetValueOrDefault(name, 1);
}
