using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade2.JunkYard;

/// <summary>The adaptive build: after a miss both pieces lie on one ruler.</summary>
public sealed class GameManager_JunkComparatorV2 : ComparatorGame
{
    public MeasuredPiece measured;

    protected override (float First, float Second) Tilts(int level)
    {
        var shared = GameRandom.Range(60f, 85f);
        return level switch
        {
            1 => (90, 90),
            2 or 4 => (shared, shared),
            5 => (GameRandom.Range(55f, 90f), GameRandom.Range(55f, 90f)),
            _ => (shared, GameRandom.Range(60f, 85f)),
        };
    }

    private string Solution => $"{Asked.Longest} − {Asked.Longest - Asked.Difference} = {Asked.Difference} {measuringUnit}";

    protected override void FillProof() => labelCurrentQuestion.Text = Solution;

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion_P228 question)
    {
        var (longer, shorter) = (Asked.Longest, Asked.Longest - Asked.Difference);
        panel.corrAnsUi_qLabel().Text = Solution;
        var (first, second) = (spriteMeasureJunk[0].Kind, spriteMeasureJunk[1].Kind);
        var isFirstLonger = Asked.First > Asked.Second;
        measured.Show(measuringUnit, (isFirstLonger ? first : second, longer), (isFirstLonger ? second : first, shorter));
    }
}
