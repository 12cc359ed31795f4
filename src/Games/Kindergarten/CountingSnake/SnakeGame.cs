using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Kindergarten.CountingSnake;

/// <summary>What all builds share: a snake that starts with a number, and must eat the next four in their order.</summary>
public abstract class SnakeGame : SpeakingGame<ResponseQuestion_P300>
{
    public const string CountOnFrom = "Count on from";

    public SnakeFigure figure;
    public TouchField field;
    public Narrator narrator;

    /// <summary>The snake's first number, on the task's card.</summary>
    public Label startLabel;

    /// <summary>Lies over the lawn while a question is laid out.</summary>
    public SceneObject blanket;
    public SceneObject hurrah;

    /// <summary>On the panel with the right answer, where the build has one.</summary>
    public SnakeFigure? solved;

    /// <summary>The fruits that carried these numbers, on the same panel.</summary>
    public Sprite[] meal = [];

    [NotCopied] public CountingOn Count { get; private set; } = new(0);

    public bool IsHintShown => IsExplaining;

    public override bool MayRepeatQuestion => true;

    protected override bool Judge(ResponseQuestion_P300 question) => Count.IsRight;

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion_P300 question)
    {
        panel.corrAnsUi_qLabel().ShowTerm("Count with me");
        foreach (var (label, number) in solved!.labels.Zip(Count.Sequence))
            label.Text = $"{number}";
    }

    protected void BeginCount(ResponseQuestion_P300 question)
    {
        StopSpeaking();
        Count = CountingOn.Read(question);
        startLabel.Text = $"{Count.Start}";
        figure.Clear();
    }

    /// <summary>Reads the question aloud when the snake has come. Anything that is still being said stops.</summary>
    protected void Prompt()
    {
        StopSpeaking();
        SpeakQuestion();
    }

    /// <summary>Says an eaten number. Anything that is still being said stops.</summary>
    protected void SayNumber(int number)
    {
        StopSpeaking();
        narrator.Say($"{number}");
    }
}
