/*
 * Turns a cube count into a press, move and release.
 */
using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Grade6.CubeCannon;

public static class EdgeSliderMoves
{
    /// <summary>Drags the thumb to so many cubes.</summary>
    public static IHand Slide(this IHand hand, EdgeSlider edge, int count)
    {
        // Measured from the current Count, so a smaller count moves left.
        var place = edge.slider.Thumb!.MiddleOnStage + new Vector2(edge.WayTo(count), 0);
        return hand.Press(edge.slider.Thumb!).MoveTo(place).Release();
    }
}
