using Tolvik.Game.Core;

namespace Tolvik.Screens.Lessons;

/// <summary>The shape of a reply that lists lessons by grade. The cinema takes its list from its own menu data instead.</summary>
public static class AnimatedLessonSetting
{
    public sealed class AnimatedLessonResponse : WWWProcessor.ServerResponse
    {
        public AnimatedLessonResponseData? data;
    }

    public sealed record AnimatedLessonResponseData(object? profile, GradeInfo[]? gradeList);

    public sealed record GradeInfo(string? grade, VideoInfo[]? videoInfoList);

    public sealed record VideoInfo(int id, string? spriteUrl, string? videoName, string? sceneName);
}
