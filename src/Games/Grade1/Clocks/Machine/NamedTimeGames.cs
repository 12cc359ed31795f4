using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade1.Clocks;

/// <summary>The time is named, in figures or in words.</summary>
public abstract class NamedTimeGame(MachineRules rules) : MachineGame<ResponseQuestion_P145>
{
    /// <summary>Seconds of looking for clocks in a whole game, where the scene has a battery.</summary>
    public float floatTimeLeftInit = 60;

    protected override bool IsDigital => rules.IsDigital;

    protected override string AnswerText => $"{ChosenTime}";

    protected override ResponseQuestion_P145 TutorialQuestion => new NamedTime(new(6, 0), IsDigital ? Naming.Words : Naming.Am).ToRecord();

    protected override float TimerSeconds => floatTimeLeftInit;

    protected override bool TimerIsForWholeGame => true;

    protected override TimeUp WhenTimeIsUp => TimeUp.End;

    /// <summary>Who lets the battery run out has no time left that could bring points.</summary>
    protected override GameResult Score(string planet, string difficulty, float remainingTime) =>
        base.Score(planet, difficulty, timer is { remainingTime: <= 0 } ? 0 : remainingTime);

    protected override ClockDeal Ask(ResponseQuestion_P145 question)
    {
        labelCurrentQuestion.Text = TimeOfDay.Named(question);
        return rules.Deal(question.ToTime(), CurrentLevel, GameRandom.Dice);
    }

    protected override (float Tilt, float Spin) DrawTurn() =>
        (rules.Tilt(CurrentLevel, GameRandom.Dice), rules.Spin(CurrentLevel, GameRandom.Dice));
}

public sealed class GameManager_TellingTimeV2() : NamedTimeGame(MachineRules.TellingTime);

public sealed class GameManager_DigitalTimeV2() : NamedTimeGame(MachineRules.DigitalTime)
{
    protected override string GearEndSound => "whistle";
}

public sealed class GameManager_TickTockV2() : NamedTimeGame(MachineRules.TickTock);

public sealed class GameManager_TimeOutV2() : NamedTimeGame(MachineRules.TimeOut)
{
    protected override bool TimerRuns => base.TimerRuns && !IsAdaptive;
}
