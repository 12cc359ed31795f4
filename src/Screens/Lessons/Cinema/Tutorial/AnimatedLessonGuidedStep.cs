using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Screens.Lessons;

/// <summary>Whether the cinema's guide is done. The device and the service keep the same text.</summary>
public sealed record AnimatedLessonGuidedStep(bool isCompleted = false)
{
    private const string Mark = "_AnimatedLessonTutorial";

    public static string PlayerPrefKey => UserProfileManager.GetCurrentLoggedInGameCode() + Mark;

    /// <summary>
    /// Older versions had one mark for all children of a device. Nobody knows whose it was, so all who have played here keep it,
    /// and only newcomers are greeted.
    /// </summary>
    public static void ShareOldMark()
    {
        if (GetDataFromJson(StoredSettings.GetText(Mark)) is { isCompleted: true } done)
            foreach (var key in UserProfileManager.PlayersWithMap().Select(static player => player + Mark).Where(static key => !StoredSettings.Has(key)))
                StoredSettings.SetText(key, done.ToString());
        StoredSettings.Delete(Mark);
    }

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
