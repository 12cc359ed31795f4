using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Ungraded.HarborGate;

/// <summary>A captain wants to get to his ship. After a mistake the panel tells all of the polygon.</summary>
public sealed class GameManager_ZoravuvIvoduzedud : PolygonGame
{
    /// <summary>The polygon's card on the panel.</summary>
    public PolygonCard solved;
    public Label solvedName;

    protected override (float Running, float Burning) LeavingTime => (1, 1.4f);

    protected override void FillPanel(CorrectAnswerDisplay panel, PolygonRecord question)
    {
        solvedName.ShowTerm(Polygon.Name);
        solved.ShowSolved(Polygon);
    }
}
