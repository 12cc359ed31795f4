using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.DecimalPath;

/// <summary>The plain build. Its tutorial has the child take a step, take it back, and then find the way.</summary>
public sealed class GameManager_P247 : PathGame
{
    /// <summary>Steps of the tutorial, as they are done.</summary>
    private const int FirstStep = 0, StepBack = 1;

    public GameManager_P247() => (feedbackTime, timeAfterScore) = (1, 0.5f);

    protected override ResponseQuestion TutorialQuestion => planetID == "258"
        ? new() { question = "1", answer = CurrentLevel switch { 1 => "1.01", 2 => "1.5", 3 => "0.5", 4 => "2.7", _ => "0.3" } }
        : new() { question = "100", answer = "10" };

    protected override string AnswerText => Question.answer ?? "";

    protected override bool ScorePulsesAlways => true;

    protected override bool MayGoOn => !(IsTutorial && tutorialSteps is { tutorialIndex: StepBack + 1 });

    protected override void OnStepped() => tutorialSteps?.Done(FirstStep);

    protected override void OnSteppedBack() => tutorialSteps?.Done(StepBack);

    /// <summary>10 to the second becomes 100 as it is counted.</summary>
    protected override void OnLanded(Node_P247 node, Operation operation) => node.operation!.ShowSum(operation.Plain);
}
