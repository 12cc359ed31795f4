using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.GemOrder;

/// <summary>The jeweller wants it full: it has a place for the gem of each card, in the order of the taps.</summary>
public sealed class Crown : Behaviour
{
    public const string Joy = "Joy";

    public Sprite[] gems = [];
    public Animator body;
    public SceneObject stars;

    public void Set(int place, Tint tint)
    {
        gems[place].Picture = FlashArt.Gem(tint);
        gems[place].Object.Show();
        gems[place].Object.Pop(1.5f);
    }

    public void Clear()
    {
        foreach (var gem in gems)
            gem.Object.Hide();
    }

    public void Shine()
    {
        body.Play(Joy);
        stars.Replay();
    }
}
