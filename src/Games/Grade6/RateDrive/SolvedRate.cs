using Tolvik.Engine;

namespace Tolvik.Games.Grade6.RateDrive;

/// <summary>The question once more, above the device that shows its right amount.</summary>
public sealed class SolvedRate : Behaviour
{
    public Label answerRate, answerTarget;
    public DeviceRack rack;

    public void Show(RateQuestion question)
    {
        answerRate.Text = RateGame.LocalizeQuestionString(question.Rate);
        answerTarget.Text = RateGame.LocalizeQuestionString(question.Target);
        rack.Reset();
        rack.Open(question.Needed, seconds: 0);
        rack[question.Needed].Amount = question.Amount;
        rack[question.Needed].IsLocked = true;
    }
}
