using Tolvik.Engine;

namespace Tolvik.Games.Grade1.PartsFactory;

/// <summary>Shows three answers in turn through its window. A ring on its hub runs out before each turn.</summary>
public sealed class AnswerDial : Behaviour
{
    public const float SecondsPerAnswer = 2.5f, TurnAngle = 120;

    private const float TurnTime = 0.3f;

    public SceneObject pivotLabelAnswers;
    public Label labelCurrentAnswer, labelPreviousAnswer;
    public Sprite timeLeft;

    private string[] choices = [""];
    private int position;

    public string Current => choices[position];

    /// <summary>Seconds since the answer came into the window.</summary>
    [NotCopied] public float ShownFor { get; private set; }

    public void Offer(params string[] answers)
    {
        (choices, position, ShownFor) = (answers, 0, 0);
        labelPreviousAnswer.Text = "";
        Show();
    }

    /// <returns>Whether it has turned.</returns>
    public bool Advance(float seconds)
    {
        ShownFor += seconds;
        var turns = ShownFor >= SecondsPerAnswer;
        if (turns)
        {
            labelPreviousAnswer.Text = Current;
            (position, ShownFor) = ((position + 1) % choices.Length, 0);
            pivotLabelAnswers.Angle = -TurnAngle;
            pivotLabelAnswers.SwingTo(0, TurnTime, Ease.Out);
        }
        Show();
        return turns;
    }

    private void Show() => (labelCurrentAnswer.Text, timeLeft.FillAmount) = (Current, 1 - ShownFor / SecondsPerAnswer);
}
