using Tolvik.Engine;

namespace Tolvik.Screens.Hub;

/// <summary>
/// What the two older panels share. The keys that they read belong to no player and are never
/// written, so no mission counts as shown.
/// </summary>
static class OlderMissions
{
    /// <summary>After so many presses the next button does nothing more.</summary>
    public const int Presses = 2;

    public static int Shown(int mission) => StoredSettings.GetText($"mission{mission}_id&completed").EndsWith('1') ? 1 : 0;

    /// <summary>They show one new mission at a time.</summary>
    public static MissionState StateOf(int completed1, int completed2) =>
        MissionStates.Of(completed1 == 1, Shown(1) == 1, completed2 == 1, Shown(2) == 1) is var state && state == MissionState.BothNew
            ? MissionState.FirstNew
            : state;

    public static T? Logged<T>(T? found) where T : class
    {
        GameLog.Debug("start search");
        if (found is not null)
            GameLog.Debug("found");
        return found;
    }
}
