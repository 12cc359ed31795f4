namespace Tolvik.Games.Grade4.ControlPanel;

/// <summary>Its record keeps each chosen value in its term's place of five.</summary>
public sealed class GameManager_P268 : PanelGame
{
    public GameManager_P268() => (feedbackTime, timeBeforeScore, timeAfterScore) = (1, 0.5f, 0.1f);

    protected override bool ScorePulsesAlways => true;

    protected override string AnswerText => string.Concat(knobs.Select(knob => LiveKnobs.Contains(knob) ? $" {knob.Chosen}" : " "));
}

/// <summary>With the adaptive engine. Its record keeps the chosen values alone.</summary>
public sealed class GameManager_P268_AL : PanelGame
{
    /// <summary>The questions of the development build hide two terms.</summary>
    protected override int AskedLevel => useDummyData ? NumberSequence.LevelWithTwoHidden : base.AskedLevel;

    protected override string AnswerText => string.Join(", ", LiveKnobs.Select(knob => knob.Chosen));
}
