using Tolvik.Engine;

namespace Tolvik.Games.Shared;

#pragma warning disable CS8981 // Its name is all in small letters.
/// <summary>
/// Moves a layer of a backdrop to the left by a step each frame, in a pause too, and puts it back when it has gone far enough.
/// For speeds in game time there is <see cref="ScrollingLayer"/>.
/// </summary>
public sealed class parallax : Behaviour
#pragma warning restore CS8981
{
    /// <summary>At the first, or left of it, the layer jumps to the second.</summary>
    public float minimumXpos, maximimXpos;

    public float speed, boostspeed;
    public bool boost, moveL;

    protected override void Update()
    {
        if (!moveL)
            return;
        var x = Object.X - (boost ? boostspeed : speed);
        Object.LocalPosition = new(x <= minimumXpos ? maximimXpos : x, Object.Y, 0);
    }
}
