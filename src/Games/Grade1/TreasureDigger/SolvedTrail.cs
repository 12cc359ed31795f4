using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.TreasureDigger;

/// <summary>On the panel with the right answer: the stretch of the row from the flag to the treasure, with its hops counted.</summary>
public sealed class SolvedTrail : Behaviour
{
    private const int FewestSteps = 4, MostNumberedSteps = 10;
    private const float RaiseTime = 0.4f;

    public NumberLine line;
    public SceneObject flag, gem, sign;
    public Label sign_UiLabel;
    public Sprite[] hops = [];
    public Label[] counts = [];

    public void Show(TreasureTrail trail)
    {
        var steps = Math.Max(trail.Hops, FewestSteps);
        var from = Math.Clamp(Math.Min(trail.Start, trail.Result) - (steps - trail.Hops) / 2, 0, TreasureTrail.LastSign - steps);
        var (side, isRoomy) = (Math.Sign(trail.Result - trail.Start), steps <= MostNumberedSteps);
        line.Show(new(from, from + steps), numberEvery: isRoomy ? 1 : 0);
        foreach (var (index, hop) in hops.Index())
        {
            var x = line.XOf(trail.Start - from) + side * (index + 0.5f) * line.length / steps;
            hop.Object.Active = index < trail.Hops;
            hop.Width = (int)(line.length / steps);
            counts[index].Object.Active = hop.Object.Active && isRoomy;
            MoveOver(hop.Object, x);
            MoveOver(counts[index].Object, x);
        }
        MoveOver(flag, line.XOf(trail.Start - from));
        MoveOver(gem, line.XOf(trail.Result - from));
        sign_UiLabel.Text = $"{trail.Result}";
        sign.LocalScale = default;
    }

    public Tween RaiseSign() => sign.ScaleTo(1, RaiseTime, Ease.BackOut);

    private static void MoveOver(SceneObject thing, float x) => thing.X = x;
}
