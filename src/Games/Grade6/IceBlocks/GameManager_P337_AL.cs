using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.IceBlocks;

/// <summary>
/// The child works an expression out, one operation after the other. The screen judges each move; here the outcome is recorded.
/// </summary>
public sealed class GameManager_P337_AL : UiGame<P337_Ui, ResponseQuestion_P337, IceAnswer>
{
    public const int PanelCell = 76;

    private const string Between = " , ";

    /// <summary>The row in which the mistake was made, as the panel shows it.</summary>
    public Label[] iceBlockLabels = [];

    public SceneObject answerRow;
    public Label answerEquationLabel;
    public Sprite highlighter;

    public GameManager_P337_AL() => panelRest = 2;

    protected override IEnumerable<Widget> Explanation => [highlighter, answerEquationLabel];

    /// <summary>The rows that were solved, one after the other.</summary>
    protected override string AnswerText => cachedAnswer is not { } answer ? ""
        : answer.isCorrect ? string.Join(Between, answer.rows.Select(row => string.Concat(row)))
        : string.Concat(answer.rows.SkipLast(1).Select(row => string.Concat(row) + Between)) + "Wrong Sequence";

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_P337 question)
    {
        gameUI.Level = CurrentLevel;
        return base.BringIn(question);
    }

    protected override bool CheckAnswer(ResponseQuestion_P337 question, IceAnswer answer) => answer.isCorrect;

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion_P337 question)
    {
        const float room = 850, largest = 1.6f;
        var (row, move) = (cachedAnswer!.rows[^1], cachedAnswer.qA!);
        answerRow.LocalScale = new(MathF.Min(largest, room / (row.Count * PanelCell)));
        foreach (var (i, label) in iceBlockLabels.Index())
        {
            var block = label.Object.Parent!;
            block.Active = i < row.Count;
            if (!block.Active)
                continue;
            block.LocalPosition = new(PlaceOf(i), 0, 0);
            P337_IceBlock.Write(label, row[i]);
        }
        highlighter.Width = move.tileCount * PanelCell + 16;
        highlighter.At(PlaceOf(move.startIndex + (move.tileCount - 1) / 2f), 0);
        answerEquationLabel.ShowSum(move.correctAnswer);
        panel.corrAnsUi_qLabel().ShowTerm(IceMoves.Rule(row, move.startIndex));

        float PlaceOf(float symbol) => (symbol - (row.Count - 1) / 2f) * PanelCell;
    }
}
