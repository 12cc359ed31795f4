using Tolvik.Engine;

namespace Tolvik.Games.Grade4.FractionBatteries;

/// <summary>The builds with a bar that carries the signs, and a green hook that lifts the answer away.</summary>
public abstract class HookGame : ChargingGame
{
    public const string tutorialWrongFeedbackString = "That's not right. Try again.";
    public const string tutorialCorrectFeedbackString = "Well done, good luck to you in the upcoming challenges.";
    public const string storyTextArray142 = "Hurry and help us quickly charge or discharge the batteries!";
    public const string storyTextArray171 = "These batteries need to either be charged or discharged, please help us!";
    public const string tutorialText1 = "Solve the fractions and drag the correct answer to the empty slot.";

    /// <summary>Where the bar and the hook wait, out of sight.</summary>
    public const float BarStart = -1500, HookAway = 2500;

    protected const float Sliding = 0.5f;

    private const float BarEnd = 1500;

    public Signals signals;
    public SceneObject operatorSticksParent, greenHookParent;

    /// <summary>Where the hook hangs above the sum.</summary>
    public float greenHookQuestionPoint;

    /// <summary>The batteries turn grey until the next question.</summary>
    protected override void OnAnswerSubmitted()
    {
        base.OnAnswerSubmitted();
        Array.ForEach(options, option => option.body.Color = Tint.Grey.Upper);
    }

    protected void ResetStage()
    {
        Array.ForEach(options, option => option.body.Color = Color.White);
        operatorSticksParent.MoveTo(BarStart, operatorSticksParent.Y, 0);
        MoveHook(HookAway, 0);
    }

    protected void StartQuestionInAnimation()
    {
        operatorSticksParent.MoveTo(0, operatorSticksParent.Y, Sliding);
        MoveHook(greenHookQuestionPoint, Sliding);
        PlaySound("slide");
    }

    /// <summary>The hook takes the battery with it that was put into the sum.</summary>
    protected IEnumerator<Wait> StartQuestionOutAnimation()
    {
        foreach (var piece in slots[Sum.Missing].Pieces)
            piece.Object.SetParent(greenHookParent, Keep.World);
        operatorSticksParent.MoveTo(BarEnd, operatorSticksParent.Y, Sliding);
        MoveHook(HookAway, Sliding);
        yield return Sliding;
        signals.Rest();
    }

    protected void Light(bool isRight)
    {
        PlayEngine(isRight);
        signals.Tell(isRight, seconds: 1);
    }

    private void MoveHook(float y, float seconds) =>
        greenHookParent.MoveTo(slots[Sum.Missing].Object.X, y, seconds, Ease.InOut);
}
