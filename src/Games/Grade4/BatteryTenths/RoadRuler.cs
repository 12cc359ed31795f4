using System.Globalization;
using Tolvik.Engine;

namespace Tolvik.Games.Grade4.BatteryTenths;

/// <summary>The ruler from 0 to 1 along the road. Only marks near the vehicle are there, and their numbers change as it drives.</summary>
public sealed class RoadRuler : Behaviour
{
    /// <summary>A mark further off than this would be cut by the edge of the stage.</summary>
    private const float Sight = 455;

    private const float WideGap = 290, NarrowGap = 178;

    public Label[] marks = [];

    /// <summary>10 or 100 steps.</summary>
    public int maxTracks = 10;

    public float Gap => maxTracks == 10 ? WideGap : NarrowGap;

    /// <param name="at">Where the vehicle stands, in steps.</param>
    public void Show(float at)
    {
        var nearest = (int)MathF.Round(at);
        foreach (var (i, mark) in marks.Index())
        {
            var track = nearest + i - marks.Length / 2;
            var x = (track - at) * Gap;
            mark.Object.Active = track >= 0 && track <= maxTracks && Math.Abs(x) < Sight;
            mark.At(x, 0).Text =
                ((decimal)track / maxTracks).ToString(maxTracks == 10 ? "0.0" : "0.00", CultureInfo.InvariantCulture);
        }
    }
}
