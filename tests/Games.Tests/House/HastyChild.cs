using System.Numerics;
using System.Reflection;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Stage;

namespace Tolvik.Games.Tests.House;

/// <summary>
/// Holds the tablet with a thumb on the glass, taps again and again on a GO that is still grey, and taps all things twice. A game's
/// player moves her as it moves the stage's own hand.
/// </summary>
sealed class HastyChild(PlayStage stage) : IHand
{
    /// <summary>Whoever needs more for one question goes round in circles.</summary>
    private const int MostSeconds = 300;

    private (Vector2 Place, string? Answer)? tap;

    /// <summary>Answers the first question rightly. False if the game finds it wrong.</summary>
    public bool IsUnderstood()
    {
        try
        {
            new Playthrough(this) { OnMoment = Hear }.PlayRounds(1);
            return stage.Find<GameManager_Tolvik>().userAnswerList is [{ correct: "1" }];
        }
        catch (OperationCanceledException)
        {
            // What counts up hears each tap, so there a double one rightly leads too far.
            return true;
        }
    }

    /// <summary>What would be handed in now. Null while nothing can be, or where a game can't tell before the answer is whole.</summary>
    private static string? AnswerNow()
    {
        if (Finder.First<IAsks>() is not { IsOpen: true } game)
            return null;
        try
        {
            return (string?)game.GetType().GetProperty("AnswerText", BindingFlags.Instance | BindingFlags.NonPublic)!.GetValue(game);
        }
        catch (TargetInvocationException)
        {
            return null;
        }
    }

    private void Hear(string moment)
    {
        if (moment != "question 1")
            return;
        stage.Rest(new Vector2(-480, -900));
        if (Finder.All<GoButton>().FirstOrDefault(go => go.State == GoState.Quiet) is { } grey)
            stage.TapQuickly(stage.PlaceOf(grey.Object), times: 5);
    }

    private HastyChild Do(Action<PlayStage> move)
    {
        move(stage);
        return this;
    }

    IHand IHand.Press(Vector2 point)
    {
        if (GameClock.Time > MostSeconds)
            throw new TimeoutException("The question is never answered");
        tap = (point, AnswerNow());
        return Do(hand => hand.Press(point));
    }

    IHand IHand.MoveTo(Vector2 point, float seconds)
    {
        tap = null;
        return Do(hand => hand.MoveTo(point, seconds));
    }

    IHand IHand.Release()
    {
        stage.Release();
        if (tap is not { } first)
            return this;
        var between = AnswerNow();
        // Then she looks what came of it.
        stage.Seconds(0.2f).TapQuickly(first.Place, times: 1, apart: 0.6f);
        // The second half leads on, not back.
        if (between is not null && AnswerNow() is { } last && last != between && last != first.Answer)
            throw new OperationCanceledException("It counts each tap");
        return this;
    }

    IHand IHand.Type(string text) => Do(hand => hand.Type(text));

    IHand IHand.Key(Key key) => Do(hand => hand.Key(key));

    IHand IHand.Seconds(float seconds) => Do(hand => hand.Seconds(seconds));

    IHand IHand.Until(Func<bool> test, string what) => Do(hand => hand.Until(test, what));
}
