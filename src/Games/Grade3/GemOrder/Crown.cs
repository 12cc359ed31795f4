using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.GemOrder;

/// <summary>The jeweller wants it full: it has a place for the gem and the number of each card, in the order of the taps.</summary>
public sealed class Crown : Behaviour
{
    public const string Joy = "Joy";

    public Sprite[] gems = [];
    public Label[] numbers = [];
    public Animator body;
    public SceneObject stars;

    public void Set(int place, P22_OptionScript_343 card)
    {
        gems[place].Picture = FlashArt.Gem(card.Tint);
        numbers[place].Text = $"{card.Number}";
        gems[place].Object.Show();
        Show(place);
    }

    public void Show(int place) => gems[place].Object.Pop(1.5f);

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
