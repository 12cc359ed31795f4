using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.CakeShares;

/// <summary>A guest of the party, and the board on which it shows its wish.</summary>
public sealed class P31_ChildScript_207 : Behaviour
{
    public const float Height = 380;
    public const string Waiting = "Idle", Glad = "Happy", Disappointed = "Sad";

    public Sprite figure, toppingIcon, swatch, share;
    public Animator motion;
    public SceneObject board, correctIcon, wrongIcon;
    public Sprite[] paws = [];
    public Label label;

    private Cast.Creature who = CakeArt.Guests[0];

    public ToppingType Topping { get; private set; }

    /// <summary>It comes with its board still down.</summary>
    public void ResetChild(Cast.Creature guest, float x, ToppingType topping, string request)
    {
        (who, Topping, toppingIcon.Picture, label.Text) = (guest, topping, CakeArt.Fruit(topping), request);
        swatch.Color = CakeArt.Icing(topping);
        share.Object.Hide();
        swatch.Object.Show();
        toppingIcon.At(swatch.Object.X, 2).Scaled(1);
        foreach (var paw in paws)
            paw.Picture = CakeArt.Paw(guest);
        correctIcon.Hide();
        wrongIcon.Hide();
        board.LocalScale = default;
        this.At(x, 0).Object.Show();
        Feel(Mood.Happy, Waiting);
    }

    /// <summary>What the words meant, as a cake beside them.</summary>
    public void ShowShare((int Parts, int Wanted) wish)
    {
        share.Picture = CakeArt.Share(wish.Parts, wish.Wanted, Topping);
        share.Object.Show();
        swatch.Object.Hide();
        share.Object.Pop();
        toppingIcon.At(-140, -46).Scaled(0.7f);
    }

    public void OffChild() => Object.Hide();

    public void OnHappyState() => Feel(Mood.Cheering, Glad);

    public void OnSadState() => Feel(Mood.Sad, Disappointed);

    private void Feel(Mood mood, string state)
    {
        figure.Become(who.Feeling(mood, Height));
        motion.Play(state);
    }
}
