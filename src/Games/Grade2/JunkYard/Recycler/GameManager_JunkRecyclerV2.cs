using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade2.JunkYard;

/// <summary>The adaptive build: after a miss the piece is shown with the ruler beside it.</summary>
public sealed class GameManager_JunkRecyclerV2 : RecyclerGame
{
    public MeasuredPiece measured, proven;
    public AnswerReach reach;

    protected override void FillProof()
    {
        labelCurrentQuestion.Text = $"{Asked.Length} {Asked.Unit}";
        StrikeOut(WrongDisplays());
        Lay(proven);
    }

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion_P219 question)
    {
        panel.corrAnsUi_qLabel().Text = $"{Asked.Length} {Asked.Unit}";
        Lay(measured);
        var (zero, perUnit) = measured.Scale;
        reach.Show(AnswerText, zero, Value * perUnit * YardJunk.MetresOf(Unit) / YardJunk.MetresOf(Asked.Unit));
    }

    private void Lay(MeasuredPiece shown) => shown.Show(Asked.Unit, (spriteMeasureJunk[0].Kind, Asked.Length));
}
