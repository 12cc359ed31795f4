using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.FractionBatteries;

/// <summary>The first-generation build. From level 3 on, covers hide how full the batteries are that lie ready.</summary>
public sealed class P14_BatteryGameManager : AddingGame
{
    private const float BetweenOptions = 0.1f;

    public Signals signals;

    /// <summary>One for each of the options.</summary>
    public SceneObject[] batteryCovers = [];

    /// <summary>One for each of the options, too: it marks the one that would have been right.</summary>
    public SceneObject[] ticks = [];

    public P14_BatteryGameManager() => (feedbackTime, tutorialFeedbackTime, timeBeforeScore, timeAfterScore) = (1.5f, 1.5f, 1, 1);

    protected override string AnswerText => Delivered is null ? "Out Of Time" : base.AnswerText;

    /// <summary>The score is written without a pulse.</summary>
    protected override (float Scale, float Seconds) ScorePulse => (1, 0);

    /// <summary>The bonus falls through the whole game, not only while a question is open.</summary>
    protected override bool TimeBonusRuns => currentGameStatus == GameStatus.GAME_STARTED;

    /// <summary>The first question, which comes again as the game begins.</summary>
    protected override BatteryRecord TutorialQuestion => Records[0];

    /// <summary>They lie in one of four turns of the same round.</summary>
    protected override IEnumerable<Fraction> Arrange(IReadOnlyList<Fraction> charges)
    {
        var turn = GameRandom.Range(0, charges.Count);
        return charges.Select((_, place) => charges[(place + charges.Count - turn) % charges.Count]);
    }

    protected override IEnumerator<Wait> BringIn(BatteryRecord question)
    {
        signals.Rest();
        vehicle.Rest();
        SetUpQuestion(question);
        Array.ForEach(batteries, battery => battery.battery.Refill());
        ShowOptions(false);
        Array.ForEach(ticks, tick => tick.Hide());
        foreach (var (option, cover) in options.Zip(batteryCovers))
        {
            cover.Active = CurrentLevel > 2;
            yield return BetweenOptions;
            option.Object.Show();
            option.Refill();
            PlaySound("pop");
        }
        yield return 0.6f;
        signals.Invite();
    }

    protected override IEnumerator<Wait> ShowOutcome(BatteryRecord question, bool isRight)
    {
        signals.Tell(isRight, seconds: 0);
        vehicle.Answer(isRight);
        if (isRight)
            signals.Turn();
        yield break;
    }

    /// <summary>
    /// The battery that was put in stays: with it the sum can be read until the next one comes. After a mistake the right one stays, too.
    /// </summary>
    protected override IEnumerator<Wait> TakeOut(BatteryRecord question, bool isRight)
    {
        foreach (var (option, tick) in options.Zip(ticks))
        {
            var isOwn = slots[Sum.Missing].Piece?.Object == option.Object;
            tick.Active = !isOwn && !IsTutorial && IsRight(option.Fraction);
            option.Object.Active = isOwn || tick.Active;
        }
        yield break;
    }
}
