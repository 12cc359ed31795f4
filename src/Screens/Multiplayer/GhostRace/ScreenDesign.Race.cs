using Tolvik.Screens.Multiplayer;

namespace Tolvik.Screens;

public abstract partial class ScreenDesign
{
    /// <summary>On the button that chooses them: so many heads on each side.</summary>
    protected void RaceHeads(int teamSize)
    {
        const int nearest = 230, smaller = 34;
        foreach (var isRed in (bool[])[true, false])
            for (var i = teamSize - 1; i >= 0; i--)
            {
                var size = nearest - i * smaller;
                Sprite("head", GhostRaceArt.Head(isRed, size), (isRed ? -1 : 1) * (180 + i * 105), 12 - size * 0.14f);
            }
    }
}
