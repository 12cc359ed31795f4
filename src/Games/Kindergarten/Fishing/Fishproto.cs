using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.Fishing;

/// <summary>A fish that is tapped swells and says its number.</summary>
public sealed class Fishproto : Behaviour, IPressed
{
    public GameManager_P279_Proto manager;
    public Fish fish;

    void IPressed.OnPress(bool isPressed)
    {
        if (isPressed)
            return;
        manager.OnClickFish(fish.Number);
        this.Scaled(1.2f).Object.ScaleTo(1, 0.35f, Ease.Out);
    }
}
