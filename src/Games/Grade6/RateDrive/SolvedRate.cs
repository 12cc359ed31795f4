using Tolvik.Engine;

namespace Tolvik.Games.Grade6.RateDrive;

/// <summary>The question once more and how it is worked out, above the device that shows its right amount.</summary>
public sealed class SolvedRate : Behaviour
{
    public Label answerRate, answerTarget, working;
    public DeviceRack rack;

    public void Show(RateQuestion question)
    {
        var why = RateWorking.Of(question);
        answerRate.Text = string.Join("\n= ", why.Rates.Select(RateGame.LocalizeQuestionString));
        answerTarget.Text = RateGame.LocalizeQuestionString(why.Target);
        working.Text = RateGame.LocalizeQuestionString(why.Amount);
        rack.Reset();
        rack.Open(question.Needed, seconds: 0);
        rack[question.Needed].Amount = question.Amount;
        rack[question.Needed].IsLocked = true;
    }
}
