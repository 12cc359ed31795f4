using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.PowerCore;

/// <summary>With the adaptive engine. After a mistake the child's counts stay, and a panel shows the right ones.</summary>
public sealed class GameManager_P273_AL : TimedCoreGame
{
    /// <summary>On that panel.</summary>
    public SolvedPiece[] solved = [];

    /// <summary>There too: the right pieces, end to end up to the power that was asked for.</summary>
    public PowerRow solvedRow;

    protected override ResponseQuestion_P273? TutorialQuestion => null;

    protected override string AnswerText => Order.Answer(Counts);

    protected override void OnStart() => (panelAnswerDisplay!.timeInSight, panelAnswerDisplay.restAfterOut) = (4, 0.5f);

    /// <summary>The card that says right has a sound of its own here.</summary>
    protected override void PowerUp() { }

    protected override void ShowCounts()
    {
        foreach (var piece in pieces)
            piece.Redden();
    }

    protected override IEnumerator<Wait> ShowFeedback(bool isRight)
    {
        if (isRight)
            ShowVerdict(isRight);
        else
            ShowWrong();
        yield return isRight ? 0.5f : SoonerPanel;
    }

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion_P273 question)
    {
        // 3 x 5/6 = 4 x 5/8 = 2 1/2, where the mark stands.
        var (made, power) = (Order.JudgedBy(Order.Counts), Order.Power.Reduced.ToMixed());
        panel.corrAnsUi_qLabel().ShowSum(Order.Product.Contains('x') && !made.EndsWith($"={Order.Power}", StringComparison.Ordinal)
            ? $"{made}={power}" : made);
        foreach (var (i, piece) in solved.Index())
            piece.Show(Order.Pieces[i], Order.Counts[i]);
        solvedRow.Measure(Order.Power);
        solvedRow.Lay(Order.Pieces.Zip(Order.Counts));
        solvedRow.goal.Show();
    }
}
