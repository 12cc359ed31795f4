using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Screens.Menus;

namespace Tolvik.Screens;

public abstract partial class ScreenDesign
{
    /// <summary>A row with a place for each star of a planet, on dark ground or a white card.</summary>
    private protected PanelStarScript PlanetStars(float y, int size, Picture empty)
    {
        var row = Part<PanelStarScript>("stars", 0, y);
        using var _ = Inside(row);
        row.starArr = [.. Enumerable.Range(0, PlanetTree.Levels).Select(i =>
        {
            var place = (i - (PlanetTree.Levels - 1) / 2f) * size * 1.04f;
            Sprite("slot", empty, place);
            return Sprite("star", Look.Star(size), place).Deep(1).Object;
        })];
        return row;
    }
}
