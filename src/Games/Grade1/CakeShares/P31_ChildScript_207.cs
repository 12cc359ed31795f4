using Tolvik.Engine;

namespace Tolvik.Games.Grade1.CakeShares;

/// <summary>A guest of the party, and the board on which it shows its wish.</summary>
public sealed class P31_ChildScript_207 : Behaviour
{
    public const float Height = 380;
    public const string Waiting = "Idle", Glad = "Happy", Disappointed = "Sad";

    public Sprite figure, toppingIcon, swatch;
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
        foreach (var paw in paws)
            paw.Picture = CakeArt.Paw(guest);
        correctIcon.Hide();
        wrongIcon.Hide();
        board.LocalScale = default;
        this.At(x, 0).Object.Show();
        Feel(Mood.Happy, Waiting);
    }

    public void OffChild() => Object.Hide();

    public void OnHappyState() => Feel(Mood.Cheering, Glad);

    public void OnSadState() => Feel(Mood.Sad, Disappointed);

    private void Feel(Mood mood, string state)
    {
        figure.Picture = who.Feeling(mood, Height);
        figure.UseNaturalSize();
        motion.Play(state);
    }
}
