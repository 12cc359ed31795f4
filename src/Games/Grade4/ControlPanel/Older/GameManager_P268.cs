namespace Tolvik.Games.Grade4.ControlPanel;

/// <summary>Its record keeps each chosen value in its term's place of five.</summary>
public sealed class GameManager_P268 : PanelGame
{
    public GameManager_P268() => (feedbackTime, timeBeforeScore, timeAfterScore) = (1, 0.5f, 0.1f);

    protected override bool ScorePulsesAlways => true;

    protected override string AnswerText => string.Concat(knobs.Select(knob => LiveKnobs.Contains(knob) ? $" {knob.Chosen}" : " "));
}
