using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.JunkYard;

/// <summary>Five numbered points with up to three marks over each.</summary>
public sealed class LinePlot : Behaviour
{
    public Label[] labelPlotPoint = [];

    /// <summary>For each point, from the lowest mark up.</summary>
    public Sprite[][] pips = [];

    public Picture objectPipSpriteActive, objectPipSpriteInactive;

    public void Label(JunkPlot plot)
    {
        foreach (var (point, label) in labelPlotPoint.Index())
            label.ShowSum(plot.PointAt(point).ToMixed());
    }

    public void ShowPips(int point, int value)
    {
        foreach (var (i, pip) in pips[point].Index())
        {
            pip.Picture = i < value ? objectPipSpriteActive : objectPipSpriteInactive;
            pip.UseNaturalSize();
        }
    }
}
