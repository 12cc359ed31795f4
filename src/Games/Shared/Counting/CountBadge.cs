using Tolvik.Engine;

namespace Tolvik.Games.Shared;

/// <summary>The number that a thing got when it was counted. It is out of sight while it has none.</summary>
public sealed class CountBadge : Behaviour
{
    public SceneObject disc;
    public Label label;

    /// <summary>0 is none. A new number pops.</summary>
    [NotCopied]
    public int Number
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            disc.Active = value > 0;
            label.Text = $"{value}";
            if (disc.ActiveInHierarchy)
                disc.Pop(1.4f);
        }
    }
}
