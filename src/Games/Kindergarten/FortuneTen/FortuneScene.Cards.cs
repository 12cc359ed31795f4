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
        show.darkbackdrop = Sprite("dark", TentArt.TableShade, 0, -420 - TableY).Faded(0).Object;
        show.held = Group("held");
        using (Inside(show.signs = Group("signs").Hidden()))
        {
            using (Inside(PopsIn(Sprite("plus", Look.Round(Tint.White).Up(150, 150), 0, PairShow.CardY))))
                Sum("sign", "+", 0, 8, Letters.Heading with { Size = 100 }, 90, 110);
            using (Inside(PopsIn(Card("board", 0, -700, 900, 420))))
            {
                show.sum = Sum("sum", "", 0, 118, Letters.Heading with { Size = 130 }, 660, 150);
                show.beads = Sprite("beads", CardArt.Together(0, 0), 0, -70);
                show.tick = PopsIn(Tick(340, -70, 130)).Hidden().Object;
            }
            show.sparks = Part<ParticleSystem>("sparks", 0, PairShow.CardY).StarBurst().Hidden().Object;
        }
    }

    private FortuneCards TableCard(FortuneGame game, int slot)
    {
        const float flight = FortuneCards.FlightTime;
        var place = Deal.PlaceOf(slot);
        var card = Part<FortuneCards>($"card {slot}", place.X, place.Y).Hidden();
        (card.manager, card.slot) = (game, slot);
        card.Object.Add<Widget>();
        card.Object.Add(new BoxCollider { TouchOnly = true, Size = new(CardArt.Width, CardArt.Height) });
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

    private CardFace Face(float x, float y, int number = 1, bool isSecond = false)
    {
        var face = Part<CardFace>("face", x, y);
        using var _ = Inside(face);
        face.picture = Sprite("front", CardArt.Front(number, isSecond));
        face.label = Sum("number", $"{number}", 0, 48, Letters.Heading with { Size = 136 }, 150, 160);
        return face;
    }

    private Gesture TurningAPair()
    {
        int[] numbers = [3, 6, 7];
        var cards = numbers.Select((number, i) =>
        {
            using var _ = Inside(Group("card", (i - 1) * 250, 130));
            Sprite("back", CardArt.Back);
            Sprite("swirl", CardArt.Swirl);
            return (Back: Here, Face: Face(0, 0, number, isSecond: i > 0).Hidden().Object);
        }).ToArray();
        var asked = Group("asked");
        using (Inside(asked))
            Equation("?+?=10", 0, 0);
        var sum = Group("solved").Hidden();
        using (Inside(sum))
        {
            Equation("3+7=10", 3, 7);
            Tick(300, -80, 100);
        }
        return Gesture.Tap(cards[0].Back).Shows(cards[0].Face)
            .Then(Gesture.Tap(cards[2].Back)).Shows(cards[2].Face).Hides(asked).Shows(sum);

        void Equation(string text, int first, int second)
        {
            Sum("sum", text, 0, -80, Letters.Heading with { Size = 110 }, 480, 130);
            Sprite("beads", CardArt.Together(first, second), 0, -225).Scaled(0.75f);
        }
    }

    private SolvedPairs Solved()
    {
        const float small = 0.6f;
        var solved = Part<SolvedPairs>("solved");
        using var _ = Inside(solved);
        solved.ShowCorrectgroups = [.. Enumerable.Range(0, Deal.MostPairs).Select(_ => Group("pair"))];
        foreach (var group in solved.ShowCorrectgroups)
            using (Inside(group))
            {
                Sprite("plate", Look.Rounded(436, 178, 32)).Tinted(0xDDF1FF);
                solved.faces = [.. solved.faces, Face(-146, 0).Scaled(small), Face(22, 0).Scaled(small)];
                Sum("plus", "+", -62, 0, Letters.Heading with { Size = 56 }, 44, 80);
                Sum("ten", $"={Deal.Ten}", 150, 0, Letters.Heading with { Size = 60 }, 120, 80);
                Tick(186, 60, 52);
            }
        return solved;
    }
}
