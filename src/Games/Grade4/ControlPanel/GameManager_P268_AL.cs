namespace Tolvik.Games.Grade4.ControlPanel;

/// <summary>With the adaptive engine. Its record keeps the chosen values alone.</summary>
public sealed class GameManager_P268_AL : PanelGame
{
    /// <summary>The questions of the development build hide two terms.</summary>
    protected override int AskedLevel => useDummyData ? NumberSequence.LevelWithTwoHidden : base.AskedLevel;

    protected override string AnswerText => string.Join(", ", LiveKnobs.Select(knob => knob.Chosen));
}
