using Tolvik.Engine;

namespace Tolvik.Games.Shared;

public abstract partial class GameScene<T>
{
    /// <summary>A round room of this size for a solid of cubes, empty until it is told <see cref="Shared.CubePile.Show"/>.</summary>
    protected CubePile CubePile(string name, float x, float y, int size)
    {
        var pile = Control<CubePile>(name, x, y, size, size);
        pile.room = size;
        using (Inside(pile))
        using (Inside(Part<SolidGroup>("cubes")))
        using (Inside(pile.pivot = Group("pivot")))
            pile.template = Part<SolidView>("cube").Hidden();
        return pile;
    }
}
