using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Shared;

/// <summary>The two neighbours of a number, and the handle that is drawn to one of them.</summary>
public sealed class SideRail : Behaviour
{
    public Label lower, upper;
    public SideHandle handle;

    /// <param name="isHeard">The handle comes back with a sound.</param>
    public void Show(Rounding asked, bool isHeard)
    {
        (lower.Text, upper.Text) = (asked.Lower.ToDecimal(), asked.Upper.ToDecimal());
        handle.ComeBack(isHeard);
    }
}
