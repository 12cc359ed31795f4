using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Game.Lessons;

/// <summary>For developers: logs what a reply that lists the lessons would look like.</summary>
public sealed class AnimatedLessonJson : Behaviour
{
    public AnimatedLessonSetting.AnimatedLessonResponse sample = new()
    {
        status = "success",
        data = new(new UserMap.UserProfile(), [.. LessonList.FirstOfEachGrade.Select((lesson, year) =>
            new AnimatedLessonSetting.GradeInfo(lesson.Grade, [new(year + 1, "", lesson.Title, lesson.SceneName)]))]),
    };

    public void CreateJson() => GameLog.Debug(GameJson.Write(sample));
}
