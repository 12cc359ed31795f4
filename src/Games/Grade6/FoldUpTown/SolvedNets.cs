using Tolvik.Engine;

namespace Tolvik.Games.Grade6.FoldUpTown;

/// <summary>Each building beside its right net, which opens out of it.</summary>
public sealed class SolvedNets : Behaviour
{
    private const float OpeningTime = 1.5f;

    public NetFigure[] buildings = [], nets = [];

    /// <summary>Places for one building and its net, and for two of each.</summary>
    public Spot[] single = [], pair = [];

    public void Show(NetQuestion question)
    {
        var spots = question.Buildings.Length == 1 ? single : pair;
        for (var i = 0; i < buildings.Length; i++)
        {
            var isAsked = buildings[i].Object.Active = nets[i].Object.Active = i < question.Buildings.Length;
            if (!isAsked)
                continue;
            spots[i * 2].Place(buildings[i].Object);
            spots[i * 2 + 1].Place(nets[i].Object);
            buildings[i].Show(question.Buildings[i], NetsArt.SolvedTint, closed: 1);
            nets[i].Show(question.Buildings[i], NetsArt.SolvedTint, closed: 1);
        }
    }

    public IEnumerator<Wait> RunOpening()
    {
        foreach (var net in nets.Where(net => net.ActiveAndEnabled))
            net.FoldTo(0, OpeningTime);
        yield return OpeningTime;
    }
}
