using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.FortuneTen;

/// <summary>Holds two cards up over the darkened table, and pours their beads into one frame: it fills, has gaps or runs over.</summary>
public sealed class PairShow : Behaviour
{
    public const float FlyTime = 0.3f;
    public const int CardX = 230, CardY = -273;

    private const float Darkness = 0.529f, HeldScale = 1.4f;

    public SceneObject darkbackdrop;

    /// <summary>The cards' parents: below the dark, and above it.</summary>
    public SceneObject table, held;

    /// <summary>The plus between the cards, and the board below them.</summary>
    public SceneObject signs;
    public Label sum;
    public Sprite beads;
    public SceneObject tick, sparks;

    private FortuneCards left, right;

    private int Total => left.Number + right.Number;

    /// <summary>The card that lay further left stays left; of two in one column, the one that was turned first.</summary>
    public IEnumerator<Wait> HoldUp(FortuneCards first, FortuneCards second)
    {
        (left, right) = Deal.PlaceOf(first.slot).X > Deal.PlaceOf(second.slot).X ? (second, first) : (first, second);
        foreach (var (card, x) in new[] { (left, -CardX), (right, CardX) })
        {
            card.Object.SetParent(held, Keep.Local);
            card.Object.MoveTo(x, CardY, FlyTime, Ease.Out);
            card.Object.ScaleTo(HeldScale, FlyTime, Ease.Out);
        }
        right.face.Show(second: right.Number);
        yield return darkbackdrop.FadeTo(Darkness, FlyTime);
        sum.ShowSum($"{left.Number}+{right.Number}=?");
        beads.Picture = CardArt.Together(left.Number, 0);
        tick.Hide();
        sparks.Hide();
        signs.Show();
    }

    public void AddUp()
    {
        sum.ShowSum($"{left.Number}+{right.Number}=?", $"{Total}");
        sum.Object.Pop();
        beads.Picture = CardArt.Together(left.Number, right.Number);
        tick.Active = sparks.Active = Total == Deal.Ten;
        if (Total != Deal.Ten)
            foreach (var card in new[] { left, right })
                card.motion.Play(FortuneCards.Wrong, 0);
    }

    /// <summary>A pair flies into the ball; two other cards go back face down.</summary>
    public IEnumerator<Wait> PutAway(SceneObject ball)
    {
        signs.Hide();
        right.face.Show(right.Number);
        foreach (var card in new[] { left, right })
            if (Total == Deal.Ten)
            {
                card.Object.MoveToWorld(ball.Position, FlyTime, Ease.In);
                card.Object.ScaleTo(0.2f, FlyTime, Ease.In);
            }
            else
                card.GoHome(FlyTime);
        yield return darkbackdrop.FadeTo(0, FlyTime);
        foreach (var card in new[] { left, right })
        {
            card.Object.Active = Total != Deal.Ten;
            card.Object.SetParent(table, Keep.Local);
        }
    }
}
