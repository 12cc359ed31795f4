using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Kindergarten.FortuneTen;

// The cards: on the table, held up, in the instruction and on the answer panel.
sealed partial class FortuneScene
{
    private void Table(FortuneGame game)
    {
        var show = game.pairShow = Part<PairShow>("pair show");
        using (Inside(show.table = Group("cards")))
            game.cards = [.. Enumerable.Range(1, Deal.Slots).Select(slot => TableCard(game, slot))];
        Props(game);
        show.darkbackdrop = Sprite("dark", TentArt.TableShade, 0, -420 - TableY).Faded(0).Object;
        show.held = Group("held");
        using (Inside(show.signs = Group("signs").Hidden()))
        {
            using (Inside(PopsIn(Sprite("plus", Look.Round(Tint.White).Up(150, 150), 0, PairShow.CardY))))
                Sum("sign", "+", 0, 6, Letters.Heading with { Size = 120 }, 100, 134);
            using (Inside(PopsIn(Card("board", 0, -700, 900, 420))))
            {
                show.sum = Sum("sum", "", 0, 118, Letters.Heading with { Size = 130 }, 660, 150);
                show.beads = Sprite("beads", CardArt.Together(0, 0), 0, -70);
                show.tick = PopsIn(Tick(340, -70, 130)).Hidden().Object;
            }
            show.sparks = Part<ParticleSystem>("sparks", 0, PairShow.CardY).StarBurst().Hidden().Object;
        }
    }

    private void Props(FortuneGame game)
    {
        Prop(1, PropArt.Candle, -380, -150);
        Prop(4, PropArt.Potion, 380, -160);
        Prop(9, PropArt.Tea, -380, -680);
        Prop(10, PropArt.Book, 0, -730);
        Prop(12, PropArt.Wand, 380, -680);

        void Prop(int slot, Picture picture, float x, float y) => game.cards[slot - 1].prop = Sprite("prop", picture, x, y).Object;
    }

    private FortuneCards TableCard(FortuneGame game, int slot)
    {
        const float flight = FortuneCards.FlightTime;
        var place = Deal.PlaceOf(slot);
        var card = Part<FortuneCards>($"card {slot}", place.X, place.Y).Hidden();
        (card.manager, card.slot) = (game, slot);
        card.Object.Add<Widget>();
        card.Object.Add(new BoxCollider { TouchOnly = true, Size = new(CardArt.Width, CardArt.Height) });
        card.Object.Add<ChosenByDrag>();
        using var _ = Inside(card);
        card.shadow = Sprite("shadow", Look.Rounded(CardArt.Width, CardArt.Height, 30), 4, -12).Tinted(Tint.Night.Lip).Faded(0.341f).Object;
        using (Inside(card.body = Group("body")))
        {
            card.ring = Sprite("ring", Look.Rounded(CardArt.Width + 20, CardArt.Height + 20, 38)).Tinted(Tint.Yellow.Upper).Hidden().Object;
            card.back = Sprite("back", CardArt.Back).Hidden().Object;
            card.face = Face(0, 0);
            card.spin = Sprite("swirl", CardArt.Swirl).Animated();
        }
        card.spin.State(FortuneCards.Resting)
            .State(FortuneCards.Calling, clip => clip.Pulse(0, 0.9f, 1.3f)).Loop()
            .State(FortuneCards.Bursting, clip => clip.Scale((0, 1), (0.8f, 6)).FadeOut(0, 0.6f));
        card.motion = card.Animated();
        card.motion.State(FortuneCards.Lying)
            .State(FortuneCards.Flying, clip => clip.Offset((0, HeroX + 130 - place.X, 140 - place.Y), (flight, 0, 0)).Eased(Ease.Out)
                .Scale((0, 0.15f), (flight, 1)).Spin(0, flight).At(flight, () => game.PlaySound("drop"))).Then(FortuneCards.Lying)
            .State(FortuneCards.Wrong, clip => clip.ShakeNo()).Then(FortuneCards.Lying);
        return card;
    }

    private CardFace Face(float x, float y, int first = 0, int second = 0)
    {
        var face = Part<CardFace>("face", x, y);
        using var _ = Inside(face);
        face.picture = Sprite("front", CardArt.Front(first, second));
        face.label = Sum("number", $"{first + second}", 0, 48, Letters.Heading with { Size = 136 }, 180, 160);
        return face;
    }

    /// <summary>The hand looks at three cards, they close, and it finds the two that belong together.</summary>
    private Gesture TurningAPair()
    {
        const int first = 3, other = 6, second = 7, gap = 250, y = 130;
        SceneObject[] backs = [Back(-gap), Back(0), Back(gap)];
        SceneObject[] seen = [Face(-gap, y, first).Object, Face(0, y, other).Object, Face(gap, y, second).Object];
        var turned = Face(gap, y, second: second).Hidden().Object;
        var (asked, begun) = (Equation("?+?=10", 0, 0), Equation($"{first}+?=10", first, 0).Hidden());
        var solved = Equation($"{first}+{second}=10", first, second).Hidden();
        using (Inside(solved))
            Tick(300, -80, 100);
        return Gesture.Choose(backs).Hides(seen)
            .Then(Gesture.Tap(backs[0])).Hides(asked).Shows(seen[0], begun)
            .Then(Gesture.Tap(backs[2])).Hides(begun).Shows(turned, solved);

        SceneObject Back(float x)
        {
            using var _ = Inside(Sprite("back", CardArt.Back, x, y));
            Sprite("swirl", CardArt.Swirl);
            return Here;
        }

        SceneObject Equation(string text, int firstBeads, int secondBeads)
        {
            using var _ = Inside(Group("equation"));
            Sum("sum", text, 0, -80, Letters.Heading with { Size = 110 }, 480, 130);
            Sprite("beads", CardArt.Together(firstBeads, secondBeads), 0, -225).Scaled(0.75f);
            return Here;
        }
    }

    private SolvedPairs Solved()
    {
        const float small = 0.55f, pitch = 152;
        var solved = Part<SolvedPairs>("solved");
        using var _ = Inside(solved);
        solved.ShowCorrectgroups = [.. Enumerable.Range(0, Deal.MostPairs).Select(_ => Group("pair"))];
        foreach (var group in solved.ShowCorrectgroups)
            using (Inside(group))
            {
                Sprite("plate", Look.Rounded(440, 170, 28)).Tinted(0xB4E6E6);
                solved.faces = [.. solved.faces, .. new[] { -pitch, 0, pitch }.Select(x => Face(x, 0).Scaled(small))];
                Sum("plus", "+", -pitch / 2, 0, Letters.Heading with { Size = 56 }, 40, 80);
                Sum("equals", "=", pitch / 2, 0, Letters.Heading with { Size = 56 }, 40, 80);
            }
        return solved;
    }
}
