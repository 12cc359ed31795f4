using System.Text.Json.Nodes;
using Tolvik.Service.Http;

namespace Tolvik.Service.Calls;

/// <summary>What the game asks before anybody plays.</summary>
static class DeviceCalls
{
    /// <summary>The least version that may still play.</summary>
    private const string OldestVersion = "5.0.0";

    public static void AddTo(CallTable calls)
    {
        foreach (var path in new[] { "apps/version/{application}/{device}", "game/version/{device}" })
            calls.Add(path, _ => Reply.With(new JsonObject
            {
                ["ios"] = OldestVersion, ["android"] = OldestVersion, ["windows"] = OldestVersion, ["mac"] = OldestVersion,
            }));
        calls.Add("version", _ => Reply.With(new JsonObject { ["version"] = OldestVersion }));
        calls.Add("announcement/latest/{language?}", _ => Reply.With(new JsonObject { ["announcements"] = new JsonArray() }));
        // Any answer tells the game that it is connected again.
        foreach (var site in new[] { "", "develop.local", "processing", "backup" })
            calls.Add(site, _ => Reply.Done);
    }
}
