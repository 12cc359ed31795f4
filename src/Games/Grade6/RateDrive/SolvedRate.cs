using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade6.RateDrive;

/// <summary>The question once more and how it is worked out, with the way home and the device that shows its right amount.</summary>
public sealed class SolvedRate : Behaviour
{
    public Label answerRate, answerTarget, working;
    public ShipRoute route;
    public DeviceRack rack;

    /// <param name="given">The child's own amount, which is marked on the way.</param>
    public void Show(RateQuestion question, int given)
    {
        var why = RateWorking.Of(question);
        answerRate.Text = string.Join("\n= ", why.Rates.Select(RateGame.LocalizeQuestionString));
        answerTarget.Text = RateGame.LocalizeQuestionString(why.Target);
        var (unit, share) = (RateQuestions.Units[(int)question.Needed], question.ShareOf(given));
        var needed = RateGame.LocalizeQuestionString($"{question.Amount} {unit}");
        working.Text = (why.Times > 0 ? RateGame.LocalizeQuestionString(why.Amount) : needed) + RateGame.InMinutes(question.Needed, question.Amount);
        route.Reset();
        route.Divide(why.Times, why.Step, why.Cost);
        route.target.Text = RateGame.LocalizeQuestionString(question.Target);
        route.needed.Text = needed;
        route.ShowAll(share, given == 0 ? "" : Tint.Red.Upper.Write(RateGame.LocalizeQuestionString($"{question.Reach(share)}/{given} {unit}")));
        rack.Reset();
        rack.Open(question.Needed, seconds: 0);
        rack[question.Needed].Amount = question.Amount;
        rack[question.Needed].IsLocked = true;
    }
}
