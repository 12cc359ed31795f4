using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.AngleDish;

/// <summary>The adaptive build: after a mistake the panel shows a second protractor, with its dish at the right angle.</summary>
public sealed class P23_GameManager_185_AL : CoveredDishGame
{
    /// <summary>On that panel.</summary>
    public SatelliteDish answerSatelliteObject;

    /// <summary>Shown there when the dish has arrived.</summary>
    public SceneObject tick;

    /// <summary>The angle that the dish was turned to, where the button was.</summary>
    public Label reading;

    private bool IsFromB => Question.question?.EndsWith('B') == true;

    protected override void OnStart() => panelAnswerDisplay!.restAfterOut = 0.1f;

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_P185 question)
    {
        reading.Text = "";
        return base.BringIn(question);
    }

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P185 question, bool isRight)
    {
        const float counting = 1.6f;
        var (turned, asked) = (Bearing.From(IsFromB, dish.RestingAngle), Bearing.From(IsFromB, Target));
        dish.Measure(IsFromB, counting, angle =>
        {
            PlaySound("tick");
            reading.Text = angle < turned ? $"{angle}°"
                : isRight ? Solved(question.question ?? "").Split(" from")[0].Replace('-', '−')
                : $"{angle}° ≠ {asked}°";
            reading.Object.Pop();
        });
        return base.ShowOutcome(question, isRight);
    }

    protected override IEnumerator<Wait> ShowReception(bool isRight)
    {
        yield return 1;
    }

    protected override IEnumerator<Wait> ShowFeedback(bool isRight)
    {
        ShowVerdict(isRight);
        yield return 1.5f;
    }

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion_P185 question)
    {
        panel.corrAnsUi_qLabel().Text = Written(Solved(question.question ?? ""));
        answerSatelliteObject.PutBack(FirstAngle);
        tick.Hide();
    }

    protected override IEnumerator<Wait> ShowOnPanel(CorrectAnswerDisplay panel, ResponseQuestion_P185 question)
    {
        answerSatelliteObject.TurnTo(Target);
        answerSatelliteObject.Measure(IsFromB, seconds: 1, _ => PlaySound("tick"));
        yield return 1;
        tick.Show();
    }

    protected override IEnumerator<Wait> TakeOut(ResponseQuestion_P185 question, bool isRight)
    {
        yield return 0.1f;
        yield return Wait.For(RunCovering());
    }

    /// <summary>A sum gets its result: "60° - 10° = 50° from B".</summary>
    private string Solved(string question) => question.Contains(" + ") || question.Contains(" - ")
        ? question.Replace(" from", $" = {Bearing.From(IsFromB, Target)}° from")
        : question;
}
