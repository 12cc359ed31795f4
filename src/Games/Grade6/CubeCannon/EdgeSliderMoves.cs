using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Grade6.CubeCannon;

public static class EdgeSliderMoves
{
    /// <summary>Drags the thumb to so many cubes.</summary>
    public static IHand Slide(this IHand hand, EdgeSlider edge, int count)
    {
        var track = edge.slider.Object;
        var place = new Vector2(track.Get<Widget>().Width * ((float)count / Prism.LongestEdge - 0.5f), 0);
        return hand.Press(edge.slider.Thumb!).MoveTo(track.MiddleOnStage + place).Release();
    }
}
