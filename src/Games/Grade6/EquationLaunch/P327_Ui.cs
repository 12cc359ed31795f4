using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.EquationLaunch;

/// <summary>Two expressions above, the rocket that they belong to, and the knob that launches it or calls it off.</summary>
public sealed class P327_Ui : GameUi<ResponseQuestion_P327, bool>
{
    public const string Equal = "327_EQUAL", NotEqual = "327_NOTEQUAL";

    public Animator background;
    public P327_Rocket rocketCallback;

    /// <summary>The first two tell whether the sides are equal, whatever the child chose.</summary>
    public SceneObject correctBubble, wrongBubble, instructionBubble;
    public P327_Knob wheel;
    public P327_ChargeBar chargeBar;
    public Label task, leftEquation, rightEquation, sign;

    private const float BubbleTime = 0.3f, LaunchTime = 4.5f, AbortTime = 3.5f;

    private Equation equation;

    /// <summary>The way in which the knob was turned last.</summary>
    [NotCopied] private bool wasLaunched;

    public override IEnumerator<Wait> PrepareUI(ResponseQuestion_P327 question)
    {
        equation = Equation.Read(question);
        rocketCallback.Stand();
        background.Play(P327_Rocket.Reset, 0);
        wheel.ResetWheel();
        chargeBar.ResetCharges();
        foreach (var bubble in new[] { correctBubble, wrongBubble, instructionBubble })
            bubble.ScaleTo(0, 0);
        leftEquation.ShowSum(equation.Left);
        rightEquation.ShowSum(equation.Right);
        sign.ShowSum("=");
        yield return P327_Rocket.InstructionTime;
    }

    public override IEnumerator<Wait> ShowResult(bool isCorrect)
    {
        const float proofTime = 2.4f;
        var story = wasLaunched ? LaunchTime : AbortTime;
        rocketCallback.Play(wasLaunched, isCorrect);
        // The sign tells how the sides are, then each is worked out. The question stays in sight above.
        var solved = equation.Simplified;
        (Label Label, string Sum)[] proof =
            [(sign, solved.TrueSign), (task, equation.Truth), (leftEquation, solved.Left), (rightEquation, solved.Right)];
        this.OneByOne(proof, proofTime, part =>
        {
            part.Label.ShowSum(part.Sum);
            part.Label.Object.Pop();
        });
        yield return story;
    }

    public void OnReachMax()
    {
        background.Play(P327_Rocket.Launch, 0);
        Choose(isLaunch: true);
    }

    public void OnReachMin() => Choose(isLaunch: false);

    public void OnPlayInstruction() => Grow(instructionBubble);

    public void OnPlayCorrect() => Grow(correctBubble);

    public void OnPlayWrong() => Grow(wrongBubble);

    private void Choose(bool isLaunch)
    {
        wasLaunched = isLaunch;
        wheel.IsLocked = true;
        instructionBubble.ScaleTo(0, BubbleTime, Ease.BackIn);
        onSelectedAnswer.Call(isLaunch);
    }

    private static void Grow(SceneObject bubble) => bubble.ScaleTo(1, BubbleTime, Ease.BackOut);
}
