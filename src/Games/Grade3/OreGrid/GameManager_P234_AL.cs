using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.OreGrid;

/// <summary>The adaptive build. After a mistake the array is laid out on a panel.</summary>
public sealed class GameManager_P234_AL : OreGame
{
    public SolvedOres solved;

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion question)
    {
        panel.corrAnsUi_qLabel().Text = string.Join("\n", Order.Steps.TakeLast(Order.Kind == OreKind.Pair ? 2 : 1)
            .Select(step => Sums.Write(step.Sum, $"{Order.Answer}")));
        solved.Show(Order);
    }

    protected override IEnumerator<Wait> ShowOnPanel(CorrectAnswerDisplay panel, ResponseQuestion question) => solved.RunCount();
}
