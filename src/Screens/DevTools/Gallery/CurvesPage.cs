/*
 * Sets up ten lanes, each with a racer and an easing curve, and one button that sends all racers
 * to the other side. Build fills the two arrays of Race, where one index means one lane, so they
 * must keep the same order and length. Each Go flips the side and starts every tween with the same
 * duration, so only the curve tells the racers apart.
 */
using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.DevTools.Gallery;

/// <summary>
/// A race in which all start and arrive together. The curve of a racer's tween says when it is quick and when it is slow.
/// </summary>
[Template("Gallery/Curves")]
sealed class CurvesPage : GalleryPage
{
    protected override void Build()
    {
        Page(Backdrops.City(), "Curves", "Who wins? Nobody!");
        (string Name, string Racer, Func<float, float> Curve)[] lanes =
        [
            ("Linear", "tram", Ease.Linear), ("In", "bicycle", Ease.In), ("Out", "racing-car", Ease.Out), ("InOut", "bus", Ease.InOut),
            ("InQuart", "snail", Ease.InQuart), ("OutQuart", "police-car", Ease.OutQuart), ("BounceIn", "kick-scooter", Ease.BounceIn),
            ("BounceOut", "rabbit", Ease.BounceOut), ("BackIn", "tractor", Ease.BackIn), ("BackOut", "skateboard", Ease.BackOut),
        ];
        var race = Part<Race>("race");
        race.curves = [.. lanes.Select(static lane => lane.Curve)];
        race.racers = new Sprite[lanes.Length];
        for (var i = 0; i < lanes.Length; i++)
        {
            var y = 625 - i * 120;
            Sprite("lane", Look.Pill(1020, 112), 0, y);
            Text("curve", lanes[i].Name, 0, y, Letters.Counter, 400).Faded(0.8f);
            race.racers[i] = Image(lanes[i].Racer, lanes[i].Racer, -Race.Reach, y, 105);
            // Most pictures look to the left.
            race.racers[i].FlipX = true;
        }
        Button("go", 0, -640, Look.Orange, "GO!", 400).Calls(race.Go);
    }
}

sealed class Race : Behaviour
{
    /// <summary>
    /// Build places the racers at -Reach, which matches isThere being false at first, so the first
    /// Go runs to the right.
    /// </summary>
    public const float Reach = 400;

    public Sprite[] racers;
    public Func<float, float>[] curves;

    private bool isThere;

    public void Go()
    {
        // A press during a race turns all racers round from wherever they are.
        isThere = !isThere;
        for (var i = 0; i < racers.Length; i++)
        {
            // Flipped pictures look to the right, so the racers face the side they are heading
            // for.
            racers[i].FlipX = isThere;
            racers[i].Object.MoveTo(isThere ? Reach : -Reach, racers[i].Object.Y, 2, curves[i]);
        }
    }
}
