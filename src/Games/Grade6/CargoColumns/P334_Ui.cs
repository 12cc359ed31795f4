using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.CargoColumns;

/// <summary>The ship that is loaded: the bays on its deck are the columns of a histogram.</summary>
public sealed class P334_Ui : GameUi<ResponseQuestion_P334, bool>
{
    public const string Away = "Away", Intro = "Intro", Correct = "Correct", Wrong = "Wrong", SailsOn = "Sails on", Returns = "Returns";
    public const float IntroTime = 3, OutcomeTime = 3, LeaveTime = 0.8f;

    public P334_GameBoard gameBoard;
    public P334_Controller controller;
    public Animator anim;
    public Hero hero;

    public override IEnumerator<Wait> PrepareUI(ResponseQuestion_P334 question)
    {
        gameBoard.SetGameData(question);
        anim.Play(Intro, 0);
        yield return IntroTime;
    }

    public override IEnumerator<Wait> ShowResult(bool isCorrect)
    {
        const float counting = 2.4f;
        hero.Answer(isCorrect);
        anim.Play(isCorrect ? Correct : Wrong, 0);
        if (isCorrect)
            this.OneByOne(Enumerable.Range(0, Bins.Count), counting, gameBoard.CountUp);
        yield return OutcomeTime;
    }

    /// <summary>The ship sails away. One that was loaded wrongly goes back where it came from.</summary>
    public IEnumerator<Wait> Leave(bool isCorrect)
    {
        anim.Play(isCorrect ? SailsOn : Returns, 0);
        yield return LeaveTime;
    }

    /// <summary>Called by the ship's clips.</summary>
    public void PlaySound(string name) => Feel.Hear(Resources.Sound(name));

    public void OnGameEnded(GameEndReason reason) => onSelectedAnswer.Call(reason == GameEndReason.NoBlocks && gameBoard.CheckAnswers());
}
