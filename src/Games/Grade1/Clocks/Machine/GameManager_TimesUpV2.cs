using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.Clocks;

/// <summary>Time's Up at the machine: the right clock shows the start plus the duration.</summary>
public sealed class GameManager_TimesUpV2 : MachineGame<ResponseQuestion_P235>
{
    public Label labelCurrentQuestionAdd;

    /// <summary>On the panel after a mistake: the way to the right time.</summary>
    public Label labelWorking;

    private ElapsedTime asked = ElapsedTime.Tutorial;

    /// <summary>As at the first levels: before the first question, too, the machine waits for such a clock.</summary>
    private bool isDigital = true;

    protected override bool IsDigital => isDigital;

    protected override string Asking => $"{labelCurrentQuestion.Text} {labelCurrentQuestionAdd.Text}";

    /// <summary>Records have always had an hour to 12 at level 1, and a blank at the end at levels 2 and 4.</summary>
    protected override string AnswerText =>
        (CurrentLevel == 1 ? ChosenTime.OnDial : ChosenTime).Digits + (CurrentLevel is 2 or 4 ? " " : "");

    protected override ResponseQuestion_P235 TutorialQuestion => ElapsedTime.Tutorial.ToRecord();

    protected override ClockDeal Ask(ResponseQuestion_P235 question)
    {
        (asked, isDigital) = (ElapsedTime.Read(question), ElapsedTime.IsDigital(CurrentLevel, GameRandom.Dice));
        labelCurrentQuestion.Text = TimeOfDay.Shown($"{asked.Start} {asked.DayHalf}".TrimEnd());
        labelCurrentQuestionAdd.Text = "+ " + asked.DurationInWords(GameSetting.GetLocalizedString);
        return asked.Deal(GameRandom.Dice);
    }

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion_P235 question)
    {
        base.FillPanel(panel, question);
        labelWorking.Text = asked.Working(GameSetting.GetLocalizedString);
    }

    protected override void Conclude(string sign, ClockTime time)
    {
        labelCurrentQuestion.Text = Asked;
        labelCurrentQuestionAdd.Text = $"{sign} {TimeOfDay.Shown($"{(asked.HasDayHalf ? time.OnDial : time)} {asked.DayHalf}".TrimEnd())}";
    }

    protected override void SetClock(ObjectClock_TellingTime clock, ClockTime time) =>
        clock.ChangeTime(time, isDigital, asked.HasDayHalf, asked.DayHalf);
}
