using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Stage;

namespace Tolvik.Games.Tests.House;

/// <summary>
/// Gives a right answer, but rests on the way until the idle hand comes, and may copy what it presses. She moves a game's player as
/// the stage's own hand does.
/// </summary>
sealed class CopyingChild : IHand
{
    /// <summary>What she does after a number of moves, once she has watched the hand.</summary>
    private enum Then
    {
        /// <summary>Her next move.</summary>
        GoesOn,
        Copies,

        /// <summary>What the hand presses was her next move, so she leaves that out.</summary>
        CopiesNextMove,
    }

    /// <summary>Seconds: what a move has set going; the hand's coming; its longest gesture.</summary>
    private const float Settling = 2, LongestIdle = 11, LongestGesture = 15;

    /// <summary>Whoever needs more isn't understood by the game's player any more.</summary>
    private const int MostMoves = 100, MostSeconds = 60;

    private readonly PlayStage stage;
    private readonly int? restsAfter;
    private readonly Then then;

    /// <summary>What the hand has pressed, by the number of moves before it.</summary>
    private readonly Dictionary<int, string> pressed = [];
    private int? moves;
    private bool isSkipping;

    /// <param name="restsAfter">So many moves. Null is after each.</param>
    private CopyingChild(PlayStage stage, int? restsAfter, Then then) => (this.stage, this.restsAfter, this.then) = (stage, restsAfter, then);

    private static IAsks Game => Finder.First<IAsks>()!;

    private static bool IsUnanswered => Game.IsOpen || Game.IsBetweenMoves;

    /// <summary>Where in the first question a copied press leads to a wrong answer.</summary>
    public static async Task<IReadOnlyList<string>> Faults(string scene, int level)
    {
        var faults = new List<string>();
        var (pressed, _) = await Play(scene, level, restsAfter: null, Then.GoesOn);
        // What it presses time after time is copied the first and the last time.
        foreach (var same in pressed.GroupBy(each => each.Value, each => each.Key))
            foreach (var moves in new[] { same.Min(), same.Max() }.Distinct())
                if (await Outcome(Then.Copies, moves) is { } wrong && await Outcome(Then.CopiesNextMove, moves) is not null
                    // Where things don't wait, the rest alone may do it.
                    && await Outcome(Then.GoesOn, moves) is null)
                    faults.Add($"The idle hand presses {same.Key} after {moves} right moves: copied, it hands in \"{wrong}\", which is wrong");
        return faults;

        async Task<string?> Outcome(Then then, int moves) => (await Play(scene, level, moves, then)).Wrong;
    }

    /// <returns>Wrong: the answer, if it was handed in and is wrong.</returns>
    private static async Task<(Dictionary<int, string> Pressed, string? Wrong)> Play(string scene, int level, int? restsAfter, Then then)
    {
        await using var open = await OpenGame.Open(scene, level: level);
        var child = new CopyingChild(open.Stage, restsAfter, then);
        try
        {
            new Playthrough(child) { OnMoment = child.Hear }.PlayRounds(1);
        }
        catch (Exception)
        {
            // The copied press has answered the question, or the game's player knows no way on from there, though a child may.
            if (!IsUnanswered)
                new Playthrough(open.Stage).ReachQuestion();
        }
        return (child.pressed, open.Stage.Find<GameManager_Tolvik>().userAnswerList.FirstOrDefault() is { correct: "0" } wrong ? wrong.answer : null);
    }

    private void Hear(string moment)
    {
        if (moment != "question 1")
            return;
        foreach (var timer in Finder.All<RadialCountdownTimer>())
            timer.SetUp(3600);
        moves = 0;
        Rest();
    }

    private void Rest()
    {
        if (moves > MostMoves)
            throw new TimeoutException("There are too many moves");
        if (restsAfter is not null && restsAfter != moves)
            return;
        var presses = Watch();
        if (restsAfter is null)
            return;
        presses.ForEach(Copy);
        RunWhile(() => true, Settling);
        isSkipping = then == Then.CopiesNextMove;
    }

    /// <summary>One round of the hand: for each of its presses the places on its way, frame by frame.</summary>
    private List<List<Vector2>> Watch()
    {
        List<List<Vector2>> presses = [];
        if (Finder.First<RandomTScaleScript>() is not { preMotionHandObject: { } shown } idle || shown.FindInChildren<ShowingHand>(hiddenToo: true) is not { } hand)
            return presses;
        RunWhile(() => !Game.IsOpen, MostSeconds);
        RunWhile(() => true, Settling);
        idle.ShowHandNow();
        RunWhile(() => !hand.IsInSight, LongestIdle);
        var wasPressing = false;
        RunWhile(() =>
        {
            if (hand.IsPressing && !wasPressing)
                presses.Add([]);
            wasPressing = hand.IsPressing;
            if (wasPressing)
                presses[^1].Add(hand.fingertip.MiddleOnStage);
            return hand.IsInSight;
        }, LongestGesture);
        if (IsUnanswered && presses.Count > 0)
            pressed[moves!.Value] = string.Join(" and ", presses.Select(way => Name(way[0], way[^1])));
        return presses;
    }

    private void Copy(List<Vector2> way)
    {
        // Who copies nothing only points there, and rests as long.
        if (then != Then.GoesOn)
            stage.Press(way[0]);
        foreach (var place in way)
            stage.MoveTo(place, GameClock.FrameSeconds);
        stage.Release().Seconds(0.5f);
        RunWhile(() => !Game.IsOpen, MostSeconds);
        if (!IsUnanswered)
            throw new OperationCanceledException("The question is answered");
    }

    private void RunWhile(Func<bool> test, float seconds)
    {
        for (var frames = GameClock.Frames(seconds); frames > 0 && IsUnanswered && test(); frames--)
            stage.Frames(1);
    }

    private static string Name(Vector2 from, Vector2 to)
    {
        return At(from) == At(to) ? At(from) : $"{At(from)} to {At(to)}";
        static string At(Vector2 place) => Pointer.At(place) is { } area ? LayoutCheck.PathOf(area.Object) : "nothing";
    }

    private IHand Do(Action<IHand> act)
    {
        if (!isSkipping)
            act(stage);
        return this;
    }

    IHand IHand.Press(Vector2 point) => Do(hand => hand.Press(point));

    IHand IHand.MoveTo(Vector2 point, float seconds) => Do(hand => hand.MoveTo(point, seconds));

    IHand IHand.Release()
    {
        Do(hand => hand.Release());
        isSkipping = false;
        if (moves++ is not null)
            Rest();
        return this;
    }

    IHand IHand.Type(string text) => Do(hand => hand.Type(text));

    IHand IHand.Key(Key key) => Do(hand => hand.Key(key));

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
