using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Screens.Lessons;

/// <summary>For developers: logs what a reply that lists the lessons would look like.</summary>
public sealed class AnimatedLessonJson : Behaviour
{
    public AnimatedLesson.AnimatedLessonResponse sample = new("success", "", new(new(),
    [
        .. LessonList.FirstOfEachGrade.Select((lesson, year) =>
            new AnimatedLesson.GradeInfo(lesson.Grade, [new(year + 1, "", lesson.Title, lesson.SceneName)])),
    ]));

    public void CreateJson() => GameLog.Debug(GameJson.Write(sample));
}
