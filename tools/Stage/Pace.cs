/*
 * Measures waiting by playing two questions of each scene, with scenes side by side if --cores
 * allows. Measure hooks into the stage's frames: from each submit until the next open question, a
 * Waiting counts frames and asks Motion whether anything has changed since the frame before.
 * Counts become seconds only at the end, in the order of the heading. A scene that gets stuck is
 * told and left out of the figures, and makes the exit code 1.
 */
using System.Globalization;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.StageTool;

/// <summary>
/// The command "pace": how long a child waits who taps every card at once, in game seconds. It answers one question rightly and
/// the next one wrongly.
/// </summary>
internal static class Pace
{
    private const string Heading = "scene\tsubmit is answered\tfirst question\tafter a right answer\tafter a mistake\tlongest stillness";

    public static int Run(Words words)
    {
        var start = Start.From(words);
        var cores = int.Parse(words.Option("--cores") ?? "1", CultureInfo.InvariantCulture);
        // Start.From and --cores have taken their words by now, so an empty list means that no
        // scene was named.
        string[] scenes = words.IsEmpty ? [.. PlanetCatalog.All.Select(planet => planet.SceneName)] : [words.Next()];
        words.End();
        Console.WriteLine(Heading);
        var rows = new List<double[]>();
        Parallel.ForEach(scenes, new() { MaxDegreeOfParallelism = cores }, scene =>
        {
            try
            {
                var row = Measure(scene, start);
                // Guards the list and keeps the printed rows apart. They come in the order in
                // which scenes finish.
                lock (rows)
                {
                    Print(scene, row);
                    rows.Add(row);
                }
            }
            catch (Exception stuck) when (OwnStage.IsStuck(stuck))
            {
                Console.Error.WriteLine(stuck.Message);
            }
        });
        if (rows.Count > 1)
        {
            Print("median", Share(0.5));
            Print("nine in ten", Share(0.9));
        }
        return rows.Count == scenes.Length ? 0 : 1;

        // Sorts each column by itself, so a printed line belongs to no single scene. Of 20 rows,
        // 0.5 takes index 10 and 0.9 index 18; a part below 1 keeps the index in range.
        double[] Share(double part) =>
            [.. Enumerable.Range(0, rows[0].Length).Select(column => rows.Select(row => row[column]).Order().ElementAt((int)(rows.Count * part)))];
    }

    private static void Print(string name, double[] seconds) =>
        Console.WriteLine($"{name}\t{string.Join('\t', seconds.Select(each => each.ToString("0.0", CultureInfo.InvariantCulture)))}");

    private static double[] Measure(string scene, Start start)
    {
        using var own = new OwnStage(scene, start);
        var (stage, motion, frames, first) = (own.Stage, new Motion(), 0, 0);
        var waits = new List<Waiting>();
        Waiting? wait = null;
        stage.BeforeFrame += () =>
        {
            frames++;
            // Frames of a tutorial, or without a game, still count towards the first question but
            // not towards a wait.
            if (Finder.First<IAsks>() is not { IsTutorial: false } game)
                return;
            if (game.IsUnanswered)
            {
                // frames is at least 1 here, so 0 can stand for "no question yet".
                first = first == 0 ? frames : first;
                wait = null;
            }
            else if (first > 0)
            {
                if (wait is null)
                    waits.Add(wait = new(stage.Game.Heard.Count));
                wait.Watch(motion, stage.Game.Heard.Count);
            }
        };
        new Playthrough(stage) { Rightly = question => question == 0 }.PlayRounds(2);
        // waits[0] follows the right answer and waits[1] the wrong one, so both questions must
        // have been answered.
        return [.. from frame in (int[])[waits.Max(each => each.Answered), first, waits[0].Frames, waits[1].Frames, waits.Max(each => each.Stillest)]
                   select frame * (double)GameClock.FrameSeconds];
    }

    /// <summary>From a submit to the next question, in frames.</summary>
    private sealed class Waiting(int heard)
    {
        private int movedAt;

        public int Frames { get; private set; }

        public int Answered { get; private set; }

        public int Stillest { get; private set; }

        public void Watch(Motion motion, int heardNow)
        {
            Frames++;
            // The first look only stores the stage, since what Motion remembers may date from the
            // wait before.
            if (motion.Look(isNew: Frames == 1))
                movedAt = Frames;
            // Moves in frames 10 and 40 with none between give 29. Before any move, stillness
            // counts from the submit.
            Stillest = Math.Max(Stillest, Frames - movedAt);
            // The first sign counts, be it a move, a new sound or a hero who no longer waits;
            // later ones leave the number as it is.
            if (Answered == 0 && (movedAt > 0 || heardNow != heard || Finder.All<Hero>().Any(hero => !hero.figure.IsIn(Hero.Waiting))))
                Answered = Frames;
        }
    }

    /// <summary>Tells whether anything on the stage moves, comes, goes or changes. What only breathes or drifts doesn't count.</summary>
    private sealed class Motion
    {
        private const float SlowestMove = 0.6f, SlowestFade = 0.02f;

        private Dictionary<Widget, (System.Numerics.Vector2 Low, System.Numerics.Vector2 High, float Alpha, string? Text)> seen = [];

        public bool Look(bool isNew)
        {
            var before = seen;
            seen = Finder.All<Widget>().Where(widget => widget.CanBeSeen && widget.Object.Find<GoButton>() is null).ToDictionary(widget => widget, widget =>
            {
                var area = widget.LocalArea;
                return (widget.Object.OnStage(new(area.Left, area.Bottom)), widget.Object.OnStage(new(area.Right, area.Top)), widget.Object.Alpha, (widget as Label)?.Text);
            });
            // With equal counts, finding each widget in the old set proves the sets equal. Places
            // are compared with the last look alone, so a drift of 0.5 a frame never counts,
            // however far it leads.
            return !isNew && (seen.Count != before.Count || seen.Any(now => !before.TryGetValue(now.Key, out var then)
                || (now.Value.Low - then.Low).Length() > SlowestMove || (now.Value.High - then.High).Length() > SlowestMove
                || Math.Abs(now.Value.Alpha - then.Alpha) > SlowestFade || now.Value.Text != then.Text));
        }
    }
}
