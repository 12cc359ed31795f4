using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Adaptive;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.TapNumbers;

/// <summary>Where a course stood after a question, and how long that took.</summary>
public readonly record struct CoursePoint(float Progress, int Level, float Seconds);

/// <summary>The older adaptive build's result: its course is drawn as a line, then come the stars and the score.</summary>
public sealed class CourseResult : Behaviour
{
    public const int ChartWidth = 575, LevelHeight = 70;

    private const float OpenTime = 0.3f, Rest = 0.5f, StarDelay = 0.3f, EndMarkScale = 0.6f;

    /// <summary>Units a second.</summary>
    public float chartAnimationSpeed = 50;

    public SceneObject resultPageObject, endStar, endPoint;
    public SceneObject[] starObjects = [];
    public Sprite chartLine;
    public Label progressLabel, resultTimer, lifeBonus, starBonus, timeBonus, totalScore;

    public static AdaptiveScore ScoreOf(AdaptiveStanding end, float seconds) =>
        new(end.Lives * 2000, end.Progress < 1 ? 0 : end.Level * 3000, (int)MathF.Ceiling(Math.Max(0, 300 - seconds) * 10), Accuracy: 0);

    public void Show(IEnumerable<CoursePoint> course, AdaptiveStanding end, float seconds)
    {
        // Hundredths don't add up exactly.
        progressLabel.Text = $"{(int)(end.Progress * 100 + 0.001f)}%";
        Object.Show();
        StartRoutine(RunShowingResult(course, end, ScoreOf(end, seconds)));
    }

    public void ClickToLeave() => PanelPauseMenuScript.LeaveToMenu(GameSetting.SCENE_OF_PLANET_SELECTION_MENU);

    private IEnumerator<Wait> RunShowingResult(IEnumerable<CoursePoint> course, AdaptiveStanding end, AdaptiveScore score)
    {
        var isMissionComplete = end.Progress >= 1;
        if (isMissionComplete)
            Feel.Hear("win");
        resultPageObject.LocalScale = new(0, 0, 1);
        resultPageObject.ScaleTo(1, OpenTime, Ease.Out);
        yield return Rest;
        yield return Wait.For(RunChart(course, isMissionComplete ? endStar : endPoint));
        foreach (var star in starObjects.Take(isMissionComplete ? end.Level : 0))
        {
            yield return StarDelay;
            star.Show();
            Feel.Hear("star");
        }
        static void Tick() => Feel.Hear("tick");
        foreach (var (label, points) in new[] { (lifeBonus, score.Life), (starBonus, score.Star), (timeBonus, score.Time) })
            yield return Wait.For(label.CountUp(0, points, 100, 199, Tick));
        yield return Wait.For(totalScore.CountUp(0, score.Total, 500, 699, Tick));
    }

    private IEnumerator<Wait> RunChart(IEnumerable<CoursePoint> course, SceneObject endMark)
    {
        var (place, time, drawn) = (Vector2.Zero, 0f, 0f);
        foreach (var point in course)
        {
            var way = new Vector2(point.Progress * ChartWidth, (point.Level - 1) * LevelHeight) - place;
            var line = chartLine.Object.Copy(chartLine.Object.Parent).Get<Sprite>();
            line.At(place.X, place.Y).Turned(float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)) - 90).Object.Show();
            var length = (int)way.Length() + 3;
            for (; drawn < length; drawn += GameClock.FrameTime * chartAnimationSpeed)
            {
                line.Height = Math.Max(1, (int)drawn);
                yield return Wait.Frame;
            }
            (line.Height, drawn, place, time) = (length, drawn - length, place + way, time + point.Seconds);
            resultTimer.Text = FormattableString.Invariant($"{(int)time / 60:00}:{time % 60:00.00}");
        }
        (endMark.LocalPosition, endMark.LocalScale) = (new(place, 0), new(0, 0, 1));
        endMark.Show();
        yield return endMark.ScaleTo(EndMarkScale, Rest, Ease.Out);
    }
}
