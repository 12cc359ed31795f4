using Tolvik.Engine;

namespace Tolvik.Games.Grade3.FenceBuilder;

/// <summary>One plot: grass or dug ground, a piece of fence on each side, and who moves in.</summary>
public sealed class FenceBuilder_Point : Behaviour
{
    public Sprite grass, ground, guest;

    /// <summary>By their <see cref="FenceSide"/>.</summary>
    public SceneObject[] container_Lines = [];

    /// <param name="fence">The sides on which it stands.</param>
    public void Show(bool isDug, IEnumerable<FenceSide> fence)
    {
        (grass.Object.Active, ground.Object.Active) = (!isDug, isDug);
        var sides = fence.ToHashSet();
        foreach (var (side, line) in container_Lines.Index())
            line.Active = sides.Contains((FenceSide)side);
    }

    public void MoveIn(Picture? who)
    {
        guest.Picture = who;
        guest.Object.Show();
        guest.Object.LocalScale = default;
        guest.Object.ScaleTo(1, Farmland.MovingIn, Ease.BackOut);
    }
}
