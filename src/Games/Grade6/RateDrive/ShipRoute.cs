using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.RateDrive;

/// <summary>The way home. The ship gets as far as the amount takes it: its nose stops short, or it lands, or it flies past.</summary>
public sealed class ShipRoute : Behaviour
{
    public const int Port = -350, Home = 216, Planet = 290, TrackY = -44;

    /// <summary>From the ship's middle to its nose.</summary>
    public const int Nose = 70;

    /// <summary>Where it lands, and where it is when it has gone too far.</summary>
    private const int Landed = Planet - 60, Past = Planet + 126;

    public SceneObject ship;

    /// <summary>How far home is, and below it the right amount; on the panel both are worked out.</summary>
    public Label target, needed;

    /// <summary>How far a wrong amount takes the ship.</summary>
    public Label reached;

    /// <summary>One stays behind each time the ship has gone as far as the rate says.</summary>
    public RouteMark[] marks = [];

    private int steps;

    /// <summary>What a mark's numbers need, and where the last of them can stand before those of home.</summary>
    private float room, farthest;

    public void Reset()
    {
        Divide(0);
        ship.MoveTo(Port - Nose, 0, 0);
        reached.Text = "";
        needed.Text = "[orange]?[-]";
    }

    /// <summary>Divides the way into equal steps.</summary>
    /// <param name="way">The length of a step. The marks add it up; for 0 they have no numbers.</param>
    public void Divide(int times, int way = 0, int cost = 0)
    {
        const int beforeHome = 72;
        room = 14 + 43 * $"{times * Math.Max(way, cost)}".Length;
        farthest = Home - beforeHome - room / 2;
        steps = Math.Min(times, marks.Length);
        var apart = (Home - Port) / Math.Max(1f, times);
        foreach (var (i, mark) in marks.Index())
        {
            var (count, x) = (i + 1, Port + (i + 1) * apart);
            mark.Object.Hidden().MoveTo(x, TrackY, 0);
            (mark.way.Text, mark.cost.Text) = way > 0 ? (Thousands.Write(count * way), Thousands.Write(count * cost)) : ("", "");
        }
    }

    /// <summary>Where it isn't the target, it says how far that was.</summary>
    /// <param name="share">Of the way.</param>
    public IEnumerator<Wait> Fly(RateQuestion question, float share, float seconds)
    {
        yield return ship.MoveTo(PlaceAt(share), 0, seconds, Ease.InOut);
        if (share != 1)
            TellReached(question.Reach(share), share);
    }

    /// <summary>The whole way at once, with the ship where a wrong amount has taken it.</summary>
    public void ShowAll(float share, string told)
    {
        foreach (var mark in marks.Take(steps))
            mark.Object.Show();
        ship.MoveTo(PlaceAt(share), 0, 0);
        TellReached(told, share);
    }

    private static float PlaceAt(float share) => share switch { 1 => Landed, > 1 => Past, _ => float.Lerp(Port, Home, share) - Nose };

    private void TellReached(string told, float share)
    {
        reached.Text = RateGame.LocalizeQuestionString(told);
        var outermost = 472 - reached.Width / 2f;
        reached.Object.X = Math.Clamp(PlaceAt(share), -outermost, outermost);
    }

    protected override void Update()
    {
        const float nearly = 1;
        foreach (var mark in marks.Take(steps).Select(mark => mark.Object))
            if (!mark.Active && ship.X + Nose >= mark.X - nearly)
            {
                mark.Show();
                mark.Pop();
                Feel.Hear("tick");
                TellNumbers();
            }
    }

    /// <summary>Where the marks stand close, only the first has numbers, and the last that the ship has reached.</summary>
    private void TellNumbers()
    {
        var reached = marks.Take(steps).Where(mark => mark.Object.Active).ToArray();
        var last = reached.LastOrDefault(mark => mark.Object.X <= farthest);
        var areClose = steps > 1 && marks[1].Object.X - marks[0].Object.X < room;
        foreach (var mark in reached)
            mark.way.Object.Active = mark.cost.Object.Active = last is not null
                && (mark == last || (mark == marks[0] || !areClose) && last.Object.X - mark.Object.X >= room);
    }
}

/// <summary>A stroke across the way, with its distance and what the ship has used until there.</summary>
public sealed class RouteMark : Behaviour
{
    public Label way, cost;
}
