using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.JunkYard;

/// <summary>Five numbered points with up to three marks over each.</summary>
public sealed class LinePlot : Behaviour
{
    public Label[] labelPlotPoint = [];

    /// <summary>For each point, from the lowest mark up.</summary>
    public Sprite[][] pips = [];

    /// <summary>From one point to the next, and how long the longest piece may be that stands over one.</summary>
    public float apart, room;

    public Picture objectPipSpriteActive, objectPipSpriteInactive;

    public void Label(JunkPlot plot)
    {
        foreach (var (point, label) in labelPlotPoint.Index())
            label.ShowSum(plot.PointAt(point).ToMixed());
    }

    public void ShowPips(int point, int value, bool areWrong = false)
    {
        foreach (var (i, pip) in pips[point].Index())
            pip.Become(i >= value ? objectPipSpriteInactive : areWrong ? PlotArt.Wrong : objectPipSpriteActive);
    }

    /// <summary>Pieces of one length in place of marks, side by side.</summary>
    /// <param name="part">Of the longest one's length.</param>
    public void Stand(int point, Junk[] pieces, float part)
    {
        const int gap = 6, aboveLine = 8;
        var width = (apart - 3 * gap) / Math.Max(1, pieces.Length);
        foreach (var (i, (kind, pip)) in pieces.Zip(pips[point]).Index())
        {
            // A slender one is a longer one made smaller, so that its ends stay as round.
            var size = Math.Min(1, (width - gap) / kind.Picture((int)room).Height);
            pip.Become(kind.Picture((int)(room * part / size)));
            pip.Scaled(size).Turned(90).At((point - 2) * apart + (i - (pieces.Length - 1) / 2f) * width, aboveLine + room * part / 2);
        }
    }
}
