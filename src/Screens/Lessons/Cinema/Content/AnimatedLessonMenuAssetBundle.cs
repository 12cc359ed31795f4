using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;
using static Tolvik.Game.Core.WWWProcessor;

namespace Tolvik.Screens.Lessons;

public sealed class AnimatedLessonMenuInfoResponse : ServerResponse
{
    public AnimatedLessonMenuInfo_Data? data { get; set; }
}

public sealed record AnimatedLessonMenuInfo_Data(string? downloadPath, int version);

/// <summary>
/// The second way to menu data: a small JSON file names a bundle that holds "AnimatedLessonMenuData.json". There colours are
/// written as hexadecimal texts, and a preview is the name of a picture.
/// </summary>
public static class AnimatedLessonMenuAssetBundle
{
    public const float TIME_OUT = 60;

    public static string ServerURL => Installation.LessonMenuAddress;

    public static IEnumerator<Wait> GetInformationFromServer(Action<bool, AnimatedLessonMenuData?> onComplete)
    {
        GameLog.Debug("Start calling API.");
        var (isAnswered, reply) = (ServerURL.Length == 0, default(string));
        if (!isAnswered)
            WWWProcessorManager.CallAPI(
                ServerURL, (status, body) => (isAnswered, reply) = (true, status == ResponseStatusType.SUCCESS ? body : null), null, TIME_OUT);
        yield return Wait.Until(() => isAnswered);

        GameLog.Debug(reply is null ? "Get Information from server failed." : "Get Information from server success.");
        if (GameJson.ReadOrNull<AnimatedLessonMenuInfoResponse>(reply)?.data is { } info)
            yield return Coroutiner.StartCoroutine(DownloadMenuData(info, onComplete));
        else
        {
            if (reply is not null)
                GameLog.Debug("Failed to parse json data");
            onComplete(false, null);
        }

        GameLog.Debug("Return result.");
    }

    public static IEnumerator<Wait> DownloadMenuData(AnimatedLessonMenuInfo_Data info, Action<bool, AnimatedLessonMenuData?> onComplete)
    {
        var path = info.downloadPath ?? "";
        GameLog.Debug("Download Animated lesson menu data");
        GameLog.Debug("Path: " + path);
        GameLog.Debug("Version: " + info.version);
        GameLog.Debug(BundleCache.Has(path, info.version)
            ? "Animated Lesson Menu data is cached."
            : "Animated Lesson Menu is download from server.");
        var (load, began) = (BundleCache.Load(path, info.version), GameClock.Time);
        yield return Wait.Until(() => load.IsDone || GameClock.Time - began > TIME_OUT);
        load.Abort();

        var written = load.Bundle is null ? null : GameJson.ReadOrNull<Written>(Resources.Text(nameof(AnimatedLessonMenuData)));
        var data = written?.gradeList is { } grades ? new AnimatedLessonMenuData([.. grades.OfType<WrittenGrade>().Select(Grade)]) : null;
        load.Bundle?.Unload();
        onComplete(data is not null, data);
    }

    private static GradeInfo Grade(WrittenGrade grade) => new(
        (GameSetup.GameGrade)grade.gameGrade, grade.panelName ?? "",
        ColorOf(grade.panelColor), ColorOf(grade.panelInnerColor), ColorOf(grade.panelThicknessColor),
        [.. (grade.videoInfoList ?? []).OfType<WrittenVideo>().Select(video =>
            new VideoInfo(video.sprite is null ? null : Resources.Picture(video.sprite), video.videoName ?? "", video.sceneName ?? ""))]);

    private static Color ColorOf(string? text) => Color.TryParse(text, out var color) ? color : Color.Grey;

    private sealed record Written(WrittenGrade?[]? gradeList);

    private sealed record WrittenGrade(
        int gameGrade, string? panelName, string? panelColor, string? panelInnerColor, string? panelThicknessColor,
        WrittenVideo?[]? videoInfoList);

    private sealed record WrittenVideo(string? sprite, string? videoName, string? sceneName);
}
