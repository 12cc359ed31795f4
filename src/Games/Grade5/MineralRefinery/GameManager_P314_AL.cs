using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.MineralRefinery;

/// <summary>The adaptive build. A mistake is followed by the wholes with the right rows and columns.</summary>
public sealed class GameManager_P314_AL : RefineryGame
{
    private const int SolvedGap = 40, SolvedRoom = 860, LargestSolved = 390;

    /// <summary>On the panel with the right answer, one for each whole.</summary>
    public Sprite[] solvedWholes = [];
    public Label solvedSum;

    public GameManager_P314_AL() => (totalGameTime, timeBeforeScore, timeAfterScore, timeBeforePanel) = (300, 1.5f, 0, SoonerPanel);

    protected override IEnumerator<Wait> ShowFeedback(bool isRight) => isRight ? RunCheering() : base.ShowFeedback(isRight);

    private IEnumerator<Wait> RunCheering()
    {
        const float cheering = 1, rest = 0.5f;
        PlaySound(winningSoundClip);
        yield return cheering;
        ShowCorrect();
        yield return rest;
    }

    protected override void FillPanel(CorrectAnswerDisplay panel, MineralRecord question)
    {
        panel.corrAnsUi_qLabel().ShowTerm(IsDugOut ? "Count the cubes. How many would make a whole?" : Selecting);
        var (rows, parts) = (Asked.Rows.Numerator, Asked.Rows.Denominator);
        var shown = (rows + parts - 1) / parts;
        var side = Math.Min(LargestSolved, (SolvedRoom - (shown - 1) * SolvedGap) / shown);
        foreach (var (i, whole) in solvedWholes.Index())
        {
            whole.Object.Active = i < shown;
            if (i >= shown)
                continue;
            whole.Become(RefineryArt.Solved(Asked.Columns, new(Math.Min(rows - i * parts, parts), parts), side));
            whole.At((i - (shown - 1) / 2f) * (side + SolvedGap), whole.Object.Y);
        }
        solvedSum.ShowSum($"{Asked.Question}=?", Asked.Product.ToMixed());
    }

    protected override IEnumerator<Wait> TakeOut(MineralRecord question, bool isRight) => Pause(isRight ? 0 : 0.5f);
}
