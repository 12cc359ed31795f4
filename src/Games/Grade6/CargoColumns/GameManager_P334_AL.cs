using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.CargoColumns;

/// <summary>Numbers fall onto a ship, and the child sorts them into the bins of a histogram.</summary>
public sealed class GameManager_P334_AL : UiGame<P334_Ui, ResponseQuestion_P334, bool>
{
    public P334_CorrectAnswer correctAnswerData;

    public GameManager_P334_AL() => (totalGameTime, panelRest) = (360, 2);

    protected override string AnswerText => $"{gameUI.gameBoard.Grid}";

    protected override bool EntranceCountsAsAnswerTime => false;

    /// <summary>Nothing falls behind an instruction or a hint.</summary>
    protected override void Update() => gameUI.gameBoard.GameIsPaused = IsExplaining;

    protected override bool CheckAnswer(ResponseQuestion_P334 question, bool answer) => answer;

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion_P334 question) =>
        correctAnswerData.SetData(gameUI.gameBoard.FinalValues);

    protected override IEnumerator<Wait> TakeOut(ResponseQuestion_P334 question, bool isRight) => gameUI.Leave(isRight);
}
