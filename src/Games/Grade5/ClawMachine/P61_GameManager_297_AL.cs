using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade5.ClawMachine;

/// <summary>With the adaptive engine, and the right shapes on a panel.</summary>
public sealed class P61_GameManager_297_AL : ClawGame
{
    /// <summary>The right shapes on the panel, as many as there are.</summary>
    public RightShape[] answerOptionScriptArray = [];

    public Label definition;

    public P61_GameManager_297_AL() => totalGameTime = 480;

    protected override (float Claw, float Belt) Times => (0.2f, 0.7f);

    protected override ResponseQuestion_P297? TutorialQuestion => null;

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion_P297 question)
    {
        panel.corrAnsUi_qLabel().ShowTerm(Order.Title);
        definition.ShowTerm(Order.Definition);
        foreach (var (i, shape) in answerOptionScriptArray.Index())
            shape.Object.Active = i < Order.Right.Count;
        foreach (var (i, card) in Order.Right.Index())
        {
            var shown = optionScriptArray.First(option => option.Card == card).optionSpriteClass;
            answerOptionScriptArray[i].SetUpAnswerObject(card, shown.Picture!);
            var (place, scale) = ClawArt.AnswerPlace(i, Order.Right.Count);
            (answerOptionScriptArray[i].Object.LocalPosition, answerOptionScriptArray[i].Object.LocalScale) = (new(place, 0), new(scale));
        }
    }
}
