using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.EquationLaunch;

/// <summary>A rocket flies only if the expressions on both its boosters are equal. The child launches it, or calls it off.</summary>
public sealed class GameManager_P327_AL : UiGame<P327_Ui, ResponseQuestion_P327, bool>
{
    /// <summary>On the panel: what both sides come to, and the sign between them.</summary>
    public Label questionLabel, leftSimplest, rightSimplest, sign;

    /// <summary>The charge bar of a launch, and of one that was called off.</summary>
    public SceneObject correctLights, wrongLights;

    public GameManager_P327_AL() => (totalGameTime, panelRest) = (420, 2);

    protected override IEnumerable<Widget> Explanation => [leftSimplest, rightSimplest, sign];

    protected override bool CheckAnswer(ResponseQuestion_P327 question, bool answer) => Equation.Read(question).IsEqual == answer;

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion_P327 question)
    {
        var equation = Equation.Read(question);
        panel.corrAnsUi_qLabel().Text = GameSetting.GetLocalizedString(equation.IsEqual ? P327_Ui.Equal : P327_Ui.NotEqual);
        questionLabel.ShowSum(equation.Truth);
        leftSimplest.ShowSum(equation.Simplified.Left);
        rightSimplest.ShowSum(equation.Simplified.Right);
        sign.ShowSum(equation.TrueSign);
        (correctLights.Active, wrongLights.Active) = (equation.IsEqual, !equation.IsEqual);
    }
}
