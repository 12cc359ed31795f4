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
        calls.Add("apps/version/{application}/{device}", _ => Reply.With(new JsonObject
        {
            ["ios"] = OldestVersion, ["android"] = OldestVersion, ["windows"] = OldestVersion, ["mac"] = OldestVersion,
        }));
        // Any answer tells the game that it is connected again.
        foreach (var site in new[] { "", "develop.local", "processing", "backup" })
            calls.Add(site, _ => Reply.Done);
    }
}
