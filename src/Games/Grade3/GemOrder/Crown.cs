using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.GemOrder;

/// <summary>The jeweller wants it full: it has a place for the gem and the number of each card, in the order of the taps.</summary>
public sealed class Crown : Behaviour
{
    public const string Joy = "Joy";

    public Sprite[] gems = [];
    public Label[] numbers = [];
    public Animator body;

    /// <summary>The cushion on which the crown lies.</summary>
    public SceneObject cushion;
    public SceneObject stars;

    public void Set(int place, P22_OptionScript_343 card)
    {
        gems[place].Picture = FlashArt.Gem(card.Tint);
        numbers[place].Text = $"{card.Number}";
        gems[place].Object.Show();
        Show(place);
    }

    public void Show(int place) => gems[place].Object.Pop(1.5f);

    /// <summary>It sits on the jeweller's head, and moves with it, until it is cleared.</summary>
    public void PutOn(Hero wearer)
    {
        const float seconds = 0.5f, size = 0.56f;
        Object.SetParent(wearer.figure.Object, Keep.World);
        Object.MoveTo(6, 425, seconds, Ease.InOut);
        Object.ScaleTo(size, seconds, Ease.InOut);
    }

    public void Clear()
    {
        Object.SetParent(cushion, Keep.Local);
        Object.MoveTo(0, 0, 0);
        Object.ScaleTo(1, 0);
        foreach (var gem in gems)
            gem.Object.Hide();
    }

    public void Shine()
    {
        body.Play(Joy);
        stars.Replay();
    }
}
