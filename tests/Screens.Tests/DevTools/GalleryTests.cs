/*
 * Plays the pages of the Gallery scene with simulated touches. One test goes through the book with
 * random but seeded input, records a mark for each frame and compares whole runs with each other;
 * the others turn to a single page with Open and play its game to the end. A stage returned by
 * Open belongs to the caller, who has to dispose it.
 */
using System.Numerics;
using Tolvik.Engine;
using Tolvik.Stage;

namespace Tolvik.Screens.Tests.DevTools;

public class GalleryTests
{
    /// <summary>
    /// TouchEverything turns this many pages without looking for the end of the book, so a page
    /// added later is reached only if the number grows too.
    /// </summary>
    private const int Pages = 16;

    [Fact]
    public async Task A_child_that_touches_everything_breaks_nothing_and_sees_the_same_each_time()
    {
        // Runs 0 and 1 share a seed and must be equal; run 2 has another one and must differ,
        // which proves that the marks react to input. They run side by side, so state shared
        // between two games would show as well.
        var runs = await Task.WhenAll(Task.Run(() => TouchEverything(seed: 5)), Task.Run(() => TouchEverything(seed: 5)), Task.Run(() => TouchEverything(seed: 6)));
        Assert.Equal([], runs[0].Log);
        Assert.Equal([], runs[2].Log);
        // Counts the equal frames from the start. Zip ends with the shorter run, so the count is
        // held against both lengths: of 100 and 101 frames that agree, first is 100 and the check
        // still fails.
        var first = runs[0].Frames.Zip(runs[1].Frames).TakeWhile(static pair => pair.First == pair.Second).Count();
        Assert.True(first == runs[0].Frames.Count && first == runs[1].Frames.Count, $"The runs differ from frame {first} on, on page {runs[0].PageAt(first)}");
        Assert.NotEqual(runs[0].Frames, runs[2].Frames);
    }

    private sealed record Run(List<int> Frames, List<(int Frame, string Page)> Turned, List<string> Log)
    {
        /// <summary>
        /// Takes the last turn at or before the frame: with turns at 0, 90 and 200, frame 150 lies
        /// on the second page.
        /// </summary>
        public string PageAt(int frame) => Turned.Last(turned => turned.Frame <= frame).Page;
    }

    /// <summary>On each page: every control in order, then some wild dragging and typing.</summary>
    private static Run TouchEverything(int seed)
    {
        // One seed feeds both the gestures and the stage, so that a run repeats as a whole.
        var dice = new Random(seed);
        using var stage = new PlayStage(seed);
        var (list, run) = (new DrawList(), new Run([], [], []));
        stage.Open("Gallery").BeforeFrame = () => run.Frames.Add(stage.Mark(list));
        for (var page = 0; page < Pages; page++)
        {
            run.Turned.Add((run.Frames.Count, stage.Find("book").Children[^1].Name));
            // The array is fixed before the first tap, because a tap may remove or hide other
            // controls; each is therefore checked again just before its turn. Back and Next are
            // left out, since they would leave the page.
            foreach (var control in Finder.All<IControl>().OfType<Component>().Select(static control => control.Object).Distinct().ToArray())
                if (control.Name is not ("Back" or "Next") && control.Exists() && control.ActiveInHierarchy)
                    stage.Tap(control).Type("7");
            for (var i = 0; i < 12; i++)
                stage.Drag(Somewhere(dice), Somewhere(dice));
            stage.Seconds(1).Tap("Next").Seconds(0.5f);
        }
        // Debug lines are allowed; what remains makes the test fail.
        run.Log.AddRange(stage.Game.LogEntries.Where(static line => line.Level != LogLevel.Debug).Select(static line => line.Text));
        return run;
    }

    /// <summary>
    /// The upper bounds are exclusive, so x runs from -500 to 499 and y from -700 to 699.
    /// </summary>
    private static Vector2 Somewhere(Random dice) => new(dice.Next(-500, 500), dice.Next(-700, 700));

    /// <summary>
    /// The last child of the book is the page in view. The loop ends only there, so the name must
    /// be that of an existing page.
    /// </summary>
    private static PlayStage Open(string page)
    {
        var stage = new PlayStage().Open("Gallery");
        while (stage.Find("book").Children[^1].Name != page)
            stage.Tap("Next").Seconds(0.5f);
        return stage;
    }

    [Fact]
    public void The_monster_eats_what_is_put_into_its_mouth_and_nothing_else()
    {
        using var stage = Open("Dragging");
        var apple = stage.Find("apple");
        // Let go over the pizza, the apple returns to x -380 at full size; over the monster it
        // shrinks to nothing and is back two seconds later.
        stage.Drag(apple, stage.Find("pizza")).Seconds(0.5f);
        Assert.Equal((-380, 1), (apple.X, apple.LocalScale.X));
        stage.Drag(apple, stage.Find("monster")).Seconds(0.5f);
        Assert.Equal(0, apple.LocalScale.X);
        Assert.Contains("great", stage.Game.Heard);
        stage.Seconds(2);
        Assert.Equal((-380, 1), (apple.X, apple.LocalScale.X));
    }

    [Fact]
    public void Numbers_are_sorted_by_moving_them_between_the_others()
    {
        using var stage = Open("Lists");
        // Each pair is a tile and the x where it is let go. Its place is looked up when its turn
        // comes, because earlier moves shift the row.
        foreach (var (number, next) in new[] { ("1", -500), ("3", -280), ("5", -90) })
            stage.Drag(stage.PlaceOf(stage.Find("row").Find(number)!), new(next, -180)).Seconds(1);
        Assert.True(stage.Shows("Well sorted!"), string.Join(' ', stage.Find("row").Children.Select(static tile => tile.Name)));
    }

    [Fact]
    public void A_ball_that_is_carried_over_the_basket_falls_in_and_is_counted()
    {
        using var stage = Open("Physics");
        stage.Seconds(4).Drag(Finder.All<DragPiece>().First(static piece => piece.Name != "lamp").Object.MiddleOnStage, new(330, -330), 1);
        stage.Until(() => stage.Find("Physics/number").Get<Label>().Text == "1", "the ball");
    }
}
