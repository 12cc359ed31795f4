using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.JunkYard;

public static class ToolMoves
{
    /// <summary>Takes a tool out and lays its zero at the end of a piece, beside it.</summary>
    public static IHand Measure(this IHand hand, MeasuringTool tool, JunkPiece piece)
    {
        if (!tool.IsOut)
            hand.Tap(tool.icon).Until(() => tool.IsOut, $"{tool.Name} to come out").Seconds(0.3f);
        // A tool that lies askew turns to the piece on its way.
        var way = tool.WayTo(piece);
        var grip = tool.Object.OnStage(Vector2.Zero);
        return hand.Drag(grip, grip + way, 0.4f).Seconds(0.4f);
    }
}
