using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.JunkYard;

/// <summary>The junk is measured before the answer is set.</summary>
public abstract class JunkGame<TRecord> : RecyclingGame<TRecord> where TRecord : GameManager_Tolvik.ResponseQuestion, new()
{
    public List<MeasuringTool> objectMeasuringTool = [];

    /// <summary>Measuring comes first.</summary>
    public override Gesture NextGesture()
    {
        var icon = HasAnswer || objectMeasuringTool.Exists(tool => tool.IsOut)
            ? null
            : objectMeasuringTool.Find(tool => tool.icon.Active)?.icon;
        return icon is null ? base.NextGesture() : Gesture.Tap(icon);
    }

    /// <summary>What there is to measure this question with.</summary>
    protected virtual IEnumerable<MeasuringTool> OfferedTools => objectMeasuringTool;

    protected override IEnumerator<Wait> RunArrival()
    {
        foreach (var tool in OfferedTools)
            tool.Offer();
        return base.RunArrival();
    }

    protected override IEnumerator<Wait> ShowOutcome(TRecord question, bool isRight)
    {
        foreach (var tool in objectMeasuringTool)
            tool.PutAway();
        return base.ShowOutcome(question, isRight);
    }
}
