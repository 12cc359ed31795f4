namespace Tolvik.Games.Grade5.DecimalPath;

/// <summary>The adaptive build. Its record keeps the whole way.</summary>
public sealed class GameManager_P247_AL : PathGame
{
    public GameManager_P247_AL() => feedbackTime = 1.5f;

    /// <summary>"1+0.01+0.4+0.09=1.5".</summary>
    protected override string AnswerText =>
        $"{Question.question}{string.Concat(Way.Select(stone => Board[stone].Plain))}={Operation.Write(Board.Reach(Asked.Start, Way))}";
}
