using Tolvik.Engine;

namespace Tolvik.Games.Grade6.RateDrive;

/// <summary>The question once more and how it is worked out, with the way home and the device that shows its right amount.</summary>
public sealed class SolvedRate : Behaviour
{
    public Label answerRate;
    public ShipRoute route;
    public DeviceRack rack;

    /// <param name="given">The child's own amount, which is marked on the way.</param>
    public void Show(RateQuestion question, int given)
    {
        var why = RateWorking.Of(question);
        answerRate.Text = RateGame.EqualRates(why);
        var (unit, share) = (RateQuestions.Units[(int)question.Needed], question.ShareOf(given));
        route.Reset();
        route.Divide(why.Times);
        route.target.Text = RateGame.LocalizeQuestionString(why.Target);
        route.needed.Text = RateGame.LocalizeQuestionString(why.Times > 0 ? why.Amount : $"{question.Amount} {unit}")
            + RateGame.InMinutes(question.Needed, question.Amount);
        route.ShowAll(share, given == 0 ? "" : $"{given} {unit}");
        rack.Reset();
        rack.Open(question.Needed, seconds: 0);
        rack[question.Needed].Amount = question.Amount;
        rack[question.Needed].IsLocked = true;
    }
}
