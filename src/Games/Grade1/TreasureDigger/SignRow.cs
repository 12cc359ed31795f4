using Tolvik.Engine;

namespace Tolvik.Games.Grade1.TreasureDigger;

/// <summary>The ground with its row of signs. The digger stays in the middle of the stage, and this moves below it.</summary>
public sealed class SignRow : Behaviour
{
    public const float signOffsetX = 210, ScrollTime = 0.8f, WaveTime = 0.6f;

    private const float PlantTime = 0.3f, PlantedFrom = 500;

    /// <summary>All that is out of sight during a dig.</summary>
    public SceneObject sign_Parent;

    public SceneObject flag;

    /// <summary>The arc from each sign to the next.</summary>
    public SceneObject[] hops = [];

    public Tween ScrollTo(int sign) => Object.MoveTo(-signOffsetX * sign, Object.Y, ScrollTime, Ease.InOut);

    public void Clear()
    {
        sign_Parent.Show();
        flag.Hide();
        ShowHops(0, 0);
    }

    /// <summary>An arc for each step between the two, to be counted.</summary>
    public void ShowHops(int from, int to)
    {
        foreach (var (sign, hop) in hops.Index())
            hop.Active = sign >= Math.Min(from, to) && sign < Math.Max(from, to);
    }

    public Tween PlantFlag(int sign)
    {
        flag.LocalPosition = new(signOffsetX * sign, PlantedFrom, 0);
        flag.Show();
        return flag.MoveTo(signOffsetX * sign, 0, PlantTime, Ease.In);
    }

    public IEnumerator<Wait> WaveFlag()
    {
        flag.Get<Animator>().Play("Wave");
        yield return WaveTime;
    }
}
