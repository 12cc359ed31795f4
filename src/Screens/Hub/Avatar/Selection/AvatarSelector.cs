using Tolvik.Engine;
using Tolvik.Game.Contract;

namespace Tolvik.Screens.Hub;

/// <summary>On a sprite: shows the picture of whoever plays on this device.</summary>
public sealed class AvatarSelector : Behaviour
{
    protected override void Start()
    {
        var sprite = Object.Get<Sprite>();
        sprite.Picture = AvatarPictures.Stored(sprite.Width);
    }
}

/// <summary>On a picture of the row: lights it up while it is in the middle.</summary>
public sealed class AvatarSelection_AvatarAlter : Behaviour
{
    /// <summary>In world units.</summary>
    private const float SPRITE_CHANGE_THRESHOLD = 0.01f;

    public Picture spriteSelected;

    private Picture? spriteOriginal;

    protected override void Start() => spriteOriginal = Object.Get<Sprite>().Picture;

    protected override void Update() =>
        Object.Get<Sprite>().Picture = Math.Abs(Object.Position.X) <= SPRITE_CHANGE_THRESHOLD ? spriteSelected : spriteOriginal;
}
