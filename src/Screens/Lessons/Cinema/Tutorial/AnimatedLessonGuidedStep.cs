using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Screens.Accounts;

namespace Tolvik.Screens.Lessons;

/// <summary>Whether the cinema's guide is done. The device and the service keep the same text.</summary>
public sealed record AnimatedLessonGuidedStep(bool isCompleted = false)
{
    public static string PlayerPrefKey => B2C_SeparatedAppsManager.currentSelectedProfile?.id + "_AnimatedLessonTutorial";

    public static AnimatedLessonGuidedStep GetProgress()
    {
        if (!StoredSettings.Has(PlayerPrefKey))
            SetProgress(new());
        return GetDataFromJson(StoredSettings.GetText(PlayerPrefKey)) ?? new();
    }

    public static void SetProgress(AnimatedLessonGuidedStep progress)
    {
        StoredSettings.SetText(PlayerPrefKey, progress.ToString());
        if (progress.isCompleted)
            StoredSettings.Commit();
    }

    public static AnimatedLessonGuidedStep? GetDataFromJson(string? json)
    {
        var step = GameJson.ReadOrNull<AnimatedLessonGuidedStep>(json);
        if (step is null && !string.IsNullOrEmpty(json))
            GameLog.Error("Unable to deserialize [AnimatedLessonGuidedStep]");
        return step;
    }

    public override string ToString() => GameJson.Write(this);
}
