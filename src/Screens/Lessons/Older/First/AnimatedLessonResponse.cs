using Tolvik.Game.Contract;

namespace Tolvik.Screens.Lessons.AnimatedLesson;

/// <summary>A reply that lists the lessons for one student, as <see cref="AnimatedLessonJson"/> logs it. Nobody asks for it.</summary>
public sealed record AnimatedLessonResponse(string status, string message, AnimatedLessonResponseData data);

public sealed record AnimatedLessonResponseData(UserMap.UserProfile profile, GradeInfo[] gradeList);

public sealed record GradeInfo(string grade, VideoInfo[] videoInfoList);

public sealed record VideoInfo(int id, string spriteUrl, string videoName, string sceneName);
