using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade5.DecimalPath;

/// <summary>The adaptive build. Its record keeps the whole way, and a mistake is followed by one that leads to the target.</summary>
public sealed class GameManager_P247_AL : PathGame
{
    public SolvedPath solved;

    public GameManager_P247_AL() => feedbackTime = 1.5f;

    /// <summary>"1+0.01+0.4+0.09=1.5".</summary>
    protected override string AnswerText =>
        $"{Question.question}{string.Concat(Way.Select(stone => Board[stone].Plain))}={Operation.Write(Board.Reach(Asked.Start, Way))}";

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion question)
    {
        panel.corrAnsUi_qLabel().ShowTerm("This way leads there");
        solved.Show(Asked, Board);
    }

    protected override IEnumerator<Wait> ShowOnPanel(CorrectAnswerDisplay panel, ResponseQuestion question) => solved.Walk();
}
