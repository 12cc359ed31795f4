using System.Numerics;
using Tolvik.Engine;
using static Tolvik.Game.Adaptive.AdaptiveLearningManager;

namespace Tolvik.Game.Adaptive;

/// <summary>
/// Draws the way of a game: its progress to the right, the stars held upwards. The line grows at an even speed while the
/// clock beside it counts the time that was played.
/// </summary>
public sealed class AdaptiveLearningResultProgressGraph : Behaviour
{
    public const float Width = 575, StarHeight = 54.4f, Ground = 8;

    private const int Overlap = 4;

    public Label resultTimer;
    public string resultTimerPrefix = "";
    public Sprite endStar, endPoint;

    /// <summary>A piece of the line: the sprite below it grows upwards.</summary>
    public SceneObject chartLine;
    public SceneObject chartLineContainer;

    /// <summary>Units of the graph a second.</summary>
    public float chartAnimationSpeed = 500;

    [NotCopied] public List<SceneObject> chartLineObjectList = [];

    /// <summary>Over when the mark at the end begins to grow.</summary>
    public IEnumerator<Wait> RunGraphAnimation(AdaptiveLearningResult? resultData)
    {
        ClearGraph();
        if (resultData?.graphResult is not { Count: > 0 } points)
            yield break;
        var (place, time, grown) = (PlaceOf(points[0]) with { X = 0 }, 0f, GameClock.Time);
        var budget = 0f;
        foreach (var point in points.Skip(1))
        {
            var target = PlaceOf(point);
            var (line, length, drawn) = (AddLine(place, target), (int)Vector2.Distance(place, target) + Overlap, 0f);
            while (true)
            {
                // A long frame draws on with what one piece has left over.
                var left = length - drawn;
                drawn = budget >= left ? length : drawn + budget;
                budget = Math.Max(0, budget - left);
                ShowTime(time + point.timeUsed * drawn / length);
                line.Height = (int)drawn;
                if (drawn == length)
                    break;
                yield return Wait.Frame;
                budget = (GameClock.Time - grown) * chartAnimationSpeed;
                grown = GameClock.Time;
            }
            (place, time) = (target, time + point.timeUsed);
        }
        var end = (resultData.isPassed ? endStar : endPoint).Object;
        end.Show();
        end.LocalPosition = new(place, 0);
        end.LocalScale = new(0, 0, 1);
        end.ScaleTo(new Vector3(0.6f, 0.6f, 1), 0.5f, Ease.Out);
    }

    public void ClearGraph()
    {
        endStar.Object.Hide();
        endPoint.Object.Hide();
        UpdateResultTimer(0, 0, 0);
        foreach (var line in chartLineObjectList)
            line.Destroy();
        chartLineObjectList.Clear();
    }

    public void UpdateResultTimer(int hours, int minutes, int seconds) => resultTimer.Text = resultTimerPrefix + $"{hours:D2}:{minutes:D2}:{seconds:D2}";

    private void ShowTime(float time)
    {
        var seconds = (int)time;
        UpdateResultTimer(seconds / 3600, seconds / 60 % 60, seconds % 60);
    }

    private Sprite AddLine(Vector2 from, Vector2 to)
    {
        var line = chartLine.Copy(chartLineContainer);
        line.LocalPosition = new(from, 0);
        line.Angle = MathF.Atan2(to.Y - from.Y, to.X - from.X) * (180 / MathF.PI) - 90;
        line.Show();
        chartLineObjectList.Add(line);
        return line.FindInChildren<Sprite>()!;
    }

    private static Vector2 PlaceOf(ResultProgress point) => new(point.progressRate * Width, point.numberOfStars * StarHeight + Ground);
}
