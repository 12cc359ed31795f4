using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Stage;

namespace Tolvik.Games.Tests.House;

/// <summary>
/// Gives a right answer, but rests on the way until the idle hand comes, and copies what it presses. It takes the place of the
/// stage's own hand, so each game's player moves it.
/// </summary>
sealed class CopyingChild : IHand
{
    /// <summary>Seconds for what a move has set going; longer than the idle hand waits; longer than any of its gestures.</summary>
    private const float Settling = 2, LongestIdle = 11, LongestGesture = 15;

    /// <summary>Enough for any right answer. Who needs more finds no way on.</summary>
    private const int MostMoves = 100, MostSeconds = 60;

    private readonly PlayStage stage;

    /// <summary>After so many moves she copies the hand. Null only watches it after each.</summary>
    private readonly int? copiesAfter;

    /// <summary>What she copied was her next move, so she leaves that out.</summary>
    private readonly bool skipsNext;

    private int moves = -1;
    private bool isSkipping;

    private CopyingChild(PlayStage stage, int? copiesAfter = null, bool skipsNext = false) =>
        (this.stage, this.copiesAfter, this.skipsNext) = (stage, copiesAfter, skipsNext);

    /// <summary>What the hand has pressed, by the number of moves before it.</summary>
    private Dictionary<int, string> Pressed { get; } = [];

    private static IAsks Game => Finder.First<IAsks>()!;

    private static bool IsUnanswered => Game.IsOpen || Game.IsBetweenMoves;

    /// <summary>Each moment of the first question at which copying the hand leads to a wrong answer.</summary>
    public static async Task<IReadOnlyList<string>> Faults(string scene, int level)
    {
        var faults = new List<string>();
        var (pressed, _) = await Play(scene, level, stage => new(stage));
        if (Environment.GetEnvironmentVariable("SEE") is not null)
            faults.AddRange(pressed.Select(each => $"SEE {each.Key}: {each.Value}"));
        // What it presses time after time is copied the first and the last time.
        foreach (var same in pressed.GroupBy(each => each.Value, each => each.Key))
            foreach (var after in new[] { same.Min(), same.Max() }.Distinct())
            {
                var (_, outcome) = await Play(scene, level, stage => new(stage, after));
                if (outcome is not null && (await Play(scene, level, stage => new(stage, after, skipsNext: true))).Outcome is not null)
                    faults.Add($"The idle hand presses {same.Key} after {after} right moves: who copies it {outcome}");
            }
        return faults;
    }

    /// <returns>Outcome: null after a right answer.</returns>
    private static async Task<(Dictionary<int, string> Pressed, string? Outcome)> Play(string scene, int level, Func<PlayStage, CopyingChild> make)
    {
        await using var open = await OpenGame.Open(scene, level: level);
        var child = make(open.Stage);
        try
        {
            new Playthrough(child) { OnMoment = child.Hear }.PlayRounds(1);
        }
        catch (OperationCanceledException)
        {
            new Playthrough(open.Stage).ReachQuestion();
        }
        catch (Exception fault) when (child.copiesAfter is not null)
        {
            return (child.Pressed, $"finds no way on: {fault.Message.Split('\n')[0]}");
        }
        var answer = open.Stage.Find<GameManager_Tolvik>().userAnswerList.First();
        return (child.Pressed, answer.correct == "1" ? null : $"hands in \"{answer.answer}\", which is wrong");
    }

    private void Hear(string moment)
    {
        if (moment != "question 1")
            return;
        // However long she rests.
        foreach (var timer in Finder.All<RadialCountdownTimer>())
            timer.SetUp(3600);
        Count();
    }

    private void Count()
    {
        moves++;
        if (copiesAfter is null)
            Watch();
        else if (copiesAfter == moves)
            Copy();
        else if (moves > MostMoves)
            throw new TimeoutException("too many moves");
    }

    /// <summary>One round of the hand: for each of its presses the places it passes, frame by frame.</summary>
    private List<List<Vector2>> Watch()
    {
        List<List<Vector2>> presses = [];
        if (Finder.First<RandomTScaleScript>() is not { preMotionHandObject: { } shown } idle || shown.FindInChildren<ShowingHand>(hiddenToo: true) is not { } hand)
            return presses;
        RunWhile(() => !Game.IsOpen, LongestIdle);
        stage.Seconds(Settling);
        idle.ShowHandNow();
        RunWhile(() => !hand.IsInSight, LongestIdle);
        var wasPressing = false;
        RunWhile(() =>
        {
            if (hand.IsPressing && !wasPressing)
                presses.Add([]);
            if (hand.IsPressing)
                presses[^1].Add(hand.fingertip.MiddleOnStage);
            wasPressing = hand.IsPressing;
            return hand.IsInSight;
        }, LongestGesture);
        if (IsUnanswered && presses.Count > 0)
            Pressed[moves] = string.Join(" and ", presses.Select(Name));
        return presses;
    }

    private void Copy()
    {
        foreach (var way in Watch())
        {
            stage.Press(way[0]);
            foreach (var place in way)
                stage.MoveTo(place, GameClock.FrameSeconds);
            stage.Release().Seconds(0.5f);
            RunWhile(() => !Game.IsOpen, MostSeconds);
            if (!IsUnanswered)
                throw new OperationCanceledException("The answer is handed in");
        }
        isSkipping = skipsNext;
    }

    private void RunWhile(Func<bool> test, float seconds)
    {
        for (var frames = GameClock.Frames(seconds); frames > 0 && IsUnanswered && test(); frames--)
            stage.Frames(1);
    }

    private static string Name(List<Vector2> way)
    {
        var (from, to) = (At(way[0]), At(way[^1]));
        return from == to ? from : $"{from} to {to}";
        static string At(Vector2 place) => Pointer.At(place) is { } area ? LayoutCheck.PathOf(area.Object) : "nothing";
    }

    IHand IHand.Press(Vector2 point)
    {
        if (!isSkipping)
            stage.Press(point);
        return this;
    }

    IHand IHand.MoveTo(Vector2 point, float seconds)
    {
        if (!isSkipping)
            stage.MoveTo(point, seconds);
        return this;
    }

    IHand IHand.Release()
    {
        if (!isSkipping)
            stage.Release();
        isSkipping = false;
        if (moves >= 0)
            Count();
        return this;
    }

    IHand IHand.Type(string text)
    {
        stage.Type(text);
        return this;
    }

    IHand IHand.Key(Key key)
    {
        stage.Key(key);
        return this;
    }

    IHand IHand.Seconds(float seconds)
    {
        stage.Seconds(seconds);
        return this;
    }

    IHand IHand.Until(Func<bool> test, string what)
    {
        stage.Frames(1);
        for (var frames = GameClock.Frames(MostSeconds); !test(); frames--)
        {
            if (frames == 0)
                throw new TimeoutException($"{what} never comes");
            stage.Frames(1);
        }
        return this;
    }
}
