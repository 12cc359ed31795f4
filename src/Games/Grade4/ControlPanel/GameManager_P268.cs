namespace Tolvik.Games.Grade4.ControlPanel;

/// <summary>Its record keeps the right values, each in its term's place of five.</summary>
public sealed class GameManager_P268 : PanelGame
{
    public GameManager_P268() => (feedbackTime, timeBeforeScore, timeAfterScore) = (1, 0.5f, 0.1f);

    protected override bool ScorePulsesAlways => true;

    protected override string AnswerText => string.Concat(Enumerable.Range(0, NumberSequence.Longest).Select(i =>
        Hidden.Contains(i) ? $" {Sequence.Terms[i]}" : " "));
}

/// <summary>With the adaptive engine. Its record keeps the chosen values.</summary>
public sealed class GameManager_P268_AL : PanelGame
{
    protected override string AnswerText => string.Join(", ", LiveKnobs.Select(knob => knob.Chosen));
}
