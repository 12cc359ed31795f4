using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Stage;

namespace Tolvik.Games.Tests.House;

/// <summary>
/// Gives an answer, but rests on the way until the idle hand comes, and copies what it presses. A game's player moves her as it moves
/// the stage's own hand.
/// </summary>
sealed class CopyingChild : IHand
{
    private enum Then
    {
        /// <summary>She has only watched.</summary>
        GoesOn,
        Copies,

        /// <summary>What the hand presses is her own next move, so she makes it once.</summary>
        CopiesNextMove,
    }

    /// <summary>Seconds: until a move has had its effect; until the hand comes; for its longest gesture.</summary>
    private const float Settling = 2, LongestIdle = 11, LongestGesture = 15;

    /// <summary>Whoever needs more has got to where the game's player knows no way on.</summary>
    private const int MostMoves = 100, MostSeconds = 60;

    private readonly PlayStage stage;
    private readonly bool isRight;
    private readonly int? restsAfter;
    private readonly Then then;

    /// <summary>What the hand presses, by the number of moves before it.</summary>
    private readonly Dictionary<int, string> pressed = [];

    /// <summary>Where the hand left her alone.</summary>
    private readonly HashSet<string> gaps = [];
    private int? moves;
    private bool isSkipping;

    /// <summary>The wrong answer, if one was handed in.</summary>
    private string? mistake;

    /// <param name="restsAfter">So many moves. Null is after each.</param>
    private CopyingChild(PlayStage stage, bool isRight, int? restsAfter, Then then) =>
        (this.stage, this.isRight, this.restsAfter, this.then) = (stage, isRight, restsAfter, then);

    private static IAsks Game => Finder.First<IAsks>()!;

    /// <summary>
    /// Where in the first question a copied press leads to a wrong answer. First the hand is only watched, after each move. Then the same
    /// game is opened anew for each press.
    /// </summary>
    public static async Task<IReadOnlyList<string>> Faults(string scene, int level)
    {
        var faults = new List<string>();
        var pressed = (await Play(scene, level)).pressed;
        foreach (var (moves, told) in pressed)
            // What is pressed time after time is copied the first and the last time.
            if ((pressed.GetValueOrDefault(moves - 1) != told || pressed.GetValueOrDefault(moves + 1) != told)
                && await Wrong(moves, Then.Copies) is { } answer && await Wrong(moves, Then.CopiesNextMove) is not null
                // Where things don't wait, it may be the rest that has spoilt the answer.
                && await Wrong(moves, Then.GoesOn) is null)
                faults.Add($"{told} after {moves} right moves: who copies that hands in \"{answer}\", which is wrong");
        return faults;

        async Task<string?> Wrong(int moves, Then then) => (await Play(scene, level, restsAfter: moves, then: then)).mistake;
    }

    /// <summary>
    /// Where no hand comes to who waits, or one that only passes over GO: nothing then leads out of a wrong beginning. She gives a right
    /// answer, and a wrong one.
    /// </summary>
    public static async Task<IEnumerable<string>> Gaps(string scene, int level) =>
        [.. (await Play(scene, level)).gaps, .. (await Play(scene, level, isRight: false)).gaps];

    private static async Task<CopyingChild> Play(
        string scene, int level, bool isRight = true, int? restsAfter = null, Then then = Then.GoesOn)
    {
        await using var open = await OpenGame.Open(scene, level: level);
        var child = new CopyingChild(open.Stage, isRight, restsAfter, then);
        try
        {
            new Playthrough(child) { Rightly = _ => isRight, OnMoment = child.Hear }.PlayRounds(1);
        }
        catch (Exception)
        {
            // The copied press was the answer, or the player knows no way on from there. A child may, so only an answer counts.
            if (!Game.IsUnanswered)
                new Playthrough(open.Stage).ReachQuestion();
        }
        child.mistake = open.Stage.Find<GameManager_Tolvik>().userAnswerList.FirstOrDefault() is { correct: "0" } wrong ? wrong.answer : null;
        return child;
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

    /// <summary>One round of the hand: for each press the places on its way, frame by frame.</summary>
    private List<List<Vector2>> Watch()
    {
        List<List<Vector2>> presses = [];
        if (Finder.First<RandomTScaleScript>() is not { preMotionHandObject: { } shown }
            || shown.FindInChildren<ShowingHand>(hiddenToo: true) is not { } hand)
        {
            Miss("No hand ever comes");
            return presses;
        }
        RunWhile(() => !Game.IsOpen, MostSeconds);
        RunWhile(() => true, Settling);
        // Of a round that a refused tap has called there may be only the end left.
        RunWhile(() => hand.IsInSight, LongestGesture);
        RandomTScaleScript.ShowHandNow();
        RunWhile(() => !hand.IsInSight, LongestIdle);
        if (!hand.IsInSight)
        {
            Miss("No hand comes");
            return presses;
        }
        var (wasPressing, leadsOn) = (false, false);
        RunWhile(() =>
        {
            leadsOn |= hand.IsPressing || Pointer.At(hand.fingertip.MiddleOnStage) is { } area && !area.Object.Has<GoButton>();
            if (hand.IsPressing && !wasPressing)
                presses.Add([]);
            wasPressing = hand.IsPressing;
            if (wasPressing)
                presses[^1].Add(hand.fingertip.MiddleOnStage);
            return hand.IsInSight;
        }, LongestGesture);
        if (!leadsOn)
            Miss("The hand only passes over GO");
        var told = $"The idle hand presses {string.Join(" and ", presses.Select(way => Name(way[0], way[^1])))}";
        if (Game.IsUnanswered && presses.Count > 0 && !stage.Excuses(told))
            pressed[moves!.Value] = told;
        return presses;
    }

    private void Miss(string what)
    {
        if (Game.IsUnanswered && !stage.Excuses(what))
            gaps.Add($"{what} after {moves} moves of a {(isRight ? "right" : "wrong")} answer");
    }

    private void Copy(List<Vector2> way)
    {
        // Who only watches follows without a press, and so rests as long.
        if (then != Then.GoesOn)
            stage.Press(way[0]);
        foreach (var place in way)
            stage.MoveTo(place, GameClock.FrameSeconds);
        stage.Release().Seconds(0.5f);
        RunWhile(() => !Game.IsOpen, MostSeconds);
        if (!Game.IsUnanswered)
            throw new OperationCanceledException("The question is answered");
    }

    private void RunWhile(Func<bool> test, float seconds)
    {
        for (var frames = GameClock.Frames(seconds); frames > 0 && Game.IsUnanswered && test(); frames--)
            stage.Frames(1);
    }

    private static string Name(Vector2 from, Vector2 to)
    {
        return At(from) == At(to) ? At(from) : $"{At(from)} to {At(to)}";
        static string At(Vector2 place) => Pointer.At(place) is { } area ? LayoutCheck.PathOf(area.Object) : "nothing";
    }

    private CopyingChild Do(Action<IHand> move)
    {
        if (!isSkipping)
            move(stage);
        return this;
    }

    IHand IHand.Press(Vector2 point) => Do(hand => hand.Press(point));

    IHand IHand.MoveTo(Vector2 point, float seconds) => Do(hand => hand.MoveTo(point, seconds));

    IHand IHand.Release()
    {
        Do(hand => hand.Release());
        isSkipping = false;
        if (moves is not null)
        {
            moves++;
            Rest();
        }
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
