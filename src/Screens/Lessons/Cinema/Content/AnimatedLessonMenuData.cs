using Tolvik.Engine;
using static Tolvik.Game.Core.GameSetup;

namespace Tolvik.Screens.Lessons;

/// <summary>What the cinema offers, in the order in which it is shown.</summary>
public sealed record AnimatedLessonMenuData(GradeInfo[] gradeList);

public sealed record GradeInfo(
    GameGrade gameGrade, string panelName, Color panelColor, Color panelInnerColor, Color panelThicknessColor, VideoInfo[] videoInfoList);

public sealed record VideoInfo(Picture? sprite, string videoName, string sceneName);

public sealed class AnimatedLessonMenuDataReference : Behaviour
{
    public AnimatedLessonMenuData? menuData;
}

/// <summary>Shows nothing: it is opened beside the cinema and carries its programme.</summary>
[Scene(AnimatedLessonAssetBundleManager.ANIMATED_LESSON_REFERENCE_SCENE)]
sealed class MenuDataScene : SceneDesign
{
    internal static readonly Tint[] Tints = [Tint.Pink, Tint.Orange, Tint.Teal, Tint.Blue, Tint.Purple, Tint.Red, Tint.Indigo];

    protected override void Build() => Part<AnimatedLessonMenuDataReference>("programme").menuData =
        new([.. LessonList.All.GroupBy(lesson => lesson.Grade).Select(Grade)]);

    private static GradeInfo Grade(IGrouping<string, Lesson> lessons, int year) => new(
        GameGrade.KINDERGARTEN + year, year == 0 ? "Kindergarten" : "Grade " + lessons.Key,
        Color.Lerp(Tints[year].Lower, Tints[year].Upper, 0.15f), Color.Lerp(Tints[year].Lip, Tint.Night.Lower, 0.55f), Tints[year].Lip,
        [.. lessons.Select(lesson => new VideoInfo(LessonPosters.Of(lesson), lesson.Title, lesson.SceneName))]);
}
