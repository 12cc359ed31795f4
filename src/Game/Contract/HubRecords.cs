using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Game.Contract;

/// <summary>Which tutorials a player has been through.</summary>
public sealed record GuidedTutorial(string? status, GuidedTutorialData? data)
{
    /// <summary>
    /// The coins that the hub's tutorial gives, each sum once: the first to build and draw with, the second to keep at its end.
    /// </summary>
    public const int StartCoins = 600, EndCoins = 100;

    /// <summary>Under it the device keeps <see cref="GetHub"/> as a number.</summary>
    public static string StoredKey => GameUtilTolv.GetProfileUniqueID() + "GuidedTutorialInt";

    public static bool IsFinished => StoredSettings.GetInt(StoredKey) == 1;

    public string GetHub => data?.guided_tutorial?.hub ?? "";

    public string GetDailyMission => data?.guided_tutorial?.daily_mission ?? "";

    public string GetShop => data?.guided_tutorial?.shop ?? "";

    public string GetMultiplayer => data?.guided_tutorial?.multiplayer ?? "";

    public string GetAnimatedLesson => data?.guided_tutorial?.animated_lesson ?? "";
}

public sealed record GuidedTutorialData(GuidedTutorialProgress? guided_tutorial);

public sealed record GuidedTutorialProgress(
    string? id, string? student_id, string? hub, string? daily_mission, string? shop, string? multiplayer, string? animated_lesson);

public sealed record Noticeboard_Json(string? status, Noticeboard_Version? data);

/// <param name="version">Names the folder of the notice's pictures.</param>
public sealed record Noticeboard_Version(string? version);
