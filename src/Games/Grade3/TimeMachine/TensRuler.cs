using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.TimeMachine;

/// <summary>A number line from one ten to the next, with a pointer over the number between them.</summary>
public sealed class TensRuler : Behaviour
{
    public NumberLine line;

    /// <summary>Over the number's place.</summary>
    public SceneObject pointer;

    /// <summary>Where the answer is told: the short way to the nearer ten, and a tick under it.</summary>
    public Label? number;
    public Sprite? way;
    public SceneObject? tick;

    public void Show(Rounding asked)
    {
        line.Show(new(asked.Lower, asked.Upper), numberEvery: 0);
        var (from, to) = (line.XOf(asked.Number - asked.Lower), line.XOf(asked.Answer - asked.Lower));
        pointer.LocalPosition = pointer.LocalPosition with { X = from };
        if (way is null)
            return;
        number!.ShowSum(asked.Number);
        way.At((from + to) / 2, 0).Width = (int)Math.Abs(to - from);
        tick!.LocalPosition = tick.LocalPosition with { X = to };
    }
}
