using Tolvik.Engine;

namespace Tolvik.Games.Grade1.RivudadiMission;

/// <summary>The right answer as a picture: numbered cases fill the way from the agent down to the plans.</summary>
public sealed class MeasuredDrop : Behaviour
{
    public const float AgentHeight = 170;
    private const float Room = 570, LargestScale = 1.3f;

    public List<SceneObject> cases = [];
    public Sprite plans;

    public void Show(int count)
    {
        foreach (var (i, piece) in cases.Index())
            piece.Active = i < count;
        var drop = count * RivudadiMissionArt.CaseLength;
        plans.At(0, -drop - plans.Height / 2f);
        var scale = Math.Min(LargestScale, Room / (AgentHeight + drop + plans.Height));
        this.Scaled(scale).At(Object.LocalPosition.X, (drop + plans.Height - AgentHeight) / 2 * scale);
    }
}
