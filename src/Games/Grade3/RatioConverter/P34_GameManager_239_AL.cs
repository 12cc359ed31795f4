using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.RatioConverter;

/// <summary>The adaptive build. The panel after a mistake shows both units with the ratio that joins them.</summary>
public sealed class P34_GameManager_239_AL : RatioGame
{
    /// <summary>Hides the stage between two questions.</summary>
    public ScreenCover cover;

    /// <summary>The two sides of the panel, and the ratio below them.</summary>
    public Label answerLeftLabelClass, answerRightLabelClass, answerLabelClass;
    public Sprite answerLeftThing, answerRightThing;

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_P239 question)
    {
        Lay(question);
        yield return 0.1f;
        StartRoutine(cover.Open());
        yield return 0.5f;
        yield return Wait.For(converter.RideIn());
        yield return BringTiles();
    }

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P239 question, bool isRight)
    {
        yield return 0.3f;
        StartRoutine(converter.Run(isRight));
        TakeTilesOut(tiles);
        ShowClaim();
        yield return 2.5f;
        converter.Conclude(isRight);
        yield return 0.5f;
    }

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion_P239 question)
    {
        panel.corrAnsUi_qLabel().Text = Quantity.Shown($"{Asked.Left} : {Asked.Right}");
        (answerLeftLabelClass.Text, answerRightLabelClass.Text) =
            (Quantity.Shown(Asked.LeftOf(Asked.Ratio)), Quantity.Shown(Asked.RightOf(Asked.Ratio)));
        answerLabelClass.ShowSum(Asked.Ratio);
        (answerLeftThing.Picture, answerRightThing.Picture) = (UnitArt.Of(Asked.LeftUnit), UnitArt.Of(Asked.RightUnit));
    }

    protected override IEnumerator<Wait> TakeOut(ResponseQuestion_P239 question, bool isRight)
    {
        StartRoutine(cover.Close(0.1f));
        yield return 0.3f;
    }
}
