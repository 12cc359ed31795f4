using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade3.FenceBuilder;

/// <summary>The adaptive build. After a mistake a field that fits is dug on the panel, plot by plot.</summary>
public sealed class GameManager_P296_AL : FenceGame
{
    public SolvedField solved;

    public GameManager_P296_AL() => feedbackTime = 1.5f;

    protected override string AnswerText => string.Join(", ", new[]
    {
        Order.Area is null ? null : $"Area: {Field.Area}",
        Order.Perimeter is null ? null : $"Perimeter: {Field.Perimeter}",
    }.OfType<string>());

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion question)
    {
        panel.corrAnsUi_qLabel().Text = Wish(Order);
        solved.Show(Solution.For(Order, GameRandom.Dice));
    }

    protected override IEnumerator<Wait> ShowOnPanel(CorrectAnswerDisplay panel, ResponseQuestion question) => solved.RunDigging();
}
