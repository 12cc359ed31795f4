using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.BoxPlot;

/// <summary>A cat waits for a parcel, which is a box with whiskers. The child drags its pips to the values of a set of numbers.</summary>
public sealed class GameManager_P335_AL : UiGame<P335_Ui, ResponseQuestion_P335, string>
{
    public SolvedPlot solved;

    public FiveNumbers Five => gameUI.Five;

    /// <summary>The values that this level asks for, without the others.</summary>
    protected override string AnswerText
    {
        get
        {
            var cells = cachedAnswer!.Split(',');
            return Five.Asking switch
            {
                Asking.MINMAX => $"{cells[0]} - {cells[4]}",
                Asking.MEDIAN => cells[2],
                Asking.FIRSTQUARTILE => cells[1],
                Asking.BOTHQUARTILE => $"{cells[1]} & {cells[3]}",
                _ => $"Q1 : {cells[1]}, Q3 : {cells[3]}, Median : {cells[2]}, Min: {cells[0]}, Max : {cells[4]}",
            };
        }
    }

    protected override bool CheckAnswer(ResponseQuestion_P335 question, string answer) => answer == string.Join(",", Five.Cells);

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion_P335 question)
    {
        panel.corrAnsUi_qLabel().ShowTerm(P335_Ui.Instruction(Five.Asking));
        solved.Show(Five);
    }
}
