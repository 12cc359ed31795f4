using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade1.BreakingTens;

/// <summary>
/// A child takes tens from tens with pieces worth ten each. Every build has pieces and a show of its own: cars, lingos, or cells
/// in tubes. They share the questions, the hand that shows the next move, and the end of the tutorial.
/// </summary>
public abstract class BreakingTensGame : QuestionGame<ResponseQuestion_P201>
{
    [NotCopied] public TensQuestion Asked { get; private set; } = BreakingTensRules.Tutorial;

    protected override ResponseQuestion_P201 TutorialQuestion => BreakingTensRules.Write(BreakingTensRules.Tutorial);

    /// <summary>What the hand shows to a child who waits. Only in a tutorial does it give the missing number away.</summary>
    public abstract Gesture NextGesture();

    /// <summary>Sets up <see cref="Asked"/> and plays its entrance.</summary>
    protected abstract IEnumerator<Wait> RunQuestionIn();

    protected sealed override IEnumerator<Wait> BringIn(ResponseQuestion_P201 question)
    {
        Asked = BreakingTensRules.Read(question) ?? throw new FormatException($"Question {question.id} is no subtraction of tens");
        return RunQuestionIn();
    }
}
