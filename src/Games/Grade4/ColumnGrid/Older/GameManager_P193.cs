namespace Tolvik.Games.Grade4.ColumnGrid;

/// <summary>The plain build, with a tutorial. Who misses its sum finds the same digits missing again.</summary>
public sealed class GameManager_P193 : ColumnGame
{
    private (int Row, int Place)[]? tutorialBlanks;

    public GameManager_P193() => (feedbackTime, timeBeforeScore, timeAfterScore) = (1, 0.5f, 0.5f);

    protected override (int Row, int Place)[] ChooseBlanks() => IsTutorial ? tutorialBlanks ??= base.ChooseBlanks() : base.ChooseBlanks();
}
