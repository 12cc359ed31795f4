using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade1.BreakingTens;

// The tray: two rows of five. Nine places are for lingos, and the last one shows what they are worth.
sealed partial class LingosScene
{
    private const int PerRow = 5, Pitch = 194, TrayWidth = 1000, TrayHeight = 424, TrayY = -468;

    private static readonly Vector2 TrayMiddle = new(0, TrayY);

    private static IEnumerable<Vector2> Places => Enumerable.Range(0, BreakingTensRules.Pieces).Select(PlaceOnTray);

    private static Vector2 PlaceOnTray(int index) => Pitch * new Vector2(index % PerRow - 2, 0.54f - index / PerRow);

    /// <returns>The counter's number.</returns>
    private Label Tray()
    {
        Sprite("tray", Look.Tile(Tint.Purple).Up(TrayWidth, TrayHeight));
        foreach (var place in Places)
            Sprite("dent", Look.Circle(LingosArt.Size - 24), place.X, place.Y).Tinted(0x404C2B82);
        var last = PlaceOnTray(BreakingTensRules.Pieces);
        using (Inside(Sprite("counter", Look.Display(width: 186, height: 156), last.X, last.Y)))
            return Text("number", "0", 0, 4, Letters.Number with { Size = 110 }, width: 166, height: 136);
    }

    private void TrayOfLingos(GameManager_P218_2 game)
    {
        using (Inside(Panel("lingos", depth: 2, TrayMiddle.X, TrayMiddle.Y)))
        {
            game.countlabel = Tray();
            game.lingos = [.. Places.Select((place, i) => Lingo(game, $"lingo {i}", place))];
            game.lingoparentanim = Here.Animated().State("New State").State("SuckInLingo", GameManager_P218_2.Suction, SuckIn);
        }

        void SuckIn(AnimationClip clip)
        {
            const float apart = 0.04f, flight = 0.5f, shrinking = 0.15f;
            foreach (var (i, lingo) in game.lingos.Index())
            {
                var (start, end, way) = (i * apart, i * apart + flight, MonsterMouth - TrayMiddle - lingo.place);
                clip.On(lingo).Offset((start, 0, 0), (end, way.X, way.Y)).Eased(Ease.BackIn).Scale((end - shrinking, 1), (end, 0));
            }
        }
    }

    private Lingo Lingo(GameManager_P218_2 game, string name, Vector2 place)
    {
        var crumbs = Part<ParticleSystem>("crumbs").StarBurst().Deep(3).Hidden();
        (crumbs.Size, crumbs.Speed) = ((26, 50), (300, 600));
        var (taken, left) = (Sprite("taken", LingosArt.Eaten, place.X, place.Y).Deep(1).Hidden(), Biscuit("left", place).Hidden());
        using var _ = Inside(Part<Widget>(name, place.X, place.Y).Deep(2).Hidden());
        Here.Add(new BoxCollider { Size = new(LingosArt.Size) });
        var lingo = Here.Add(new Lingo { manager = game, place = place, lingoparticle = crumbs.Object, taken = taken.Object, left = left });
        lingo.liftSound = Resources.Sound("pick-up");
        using (Inside(Group("flight")))
        {
            const float landing = GameManager_P218_2.Flight, rest = GameManager_P218_2.Settling;
            var (biscuit, pipe) = (Biscuit("biscuit", Vector2.Zero), PipeMouth - TrayMiddle - place);
            Here.Animated().State("LingoIn", rest, clip => clip
                .Offset((0, pipe.X, pipe.Y), (landing, 0, 0)).Eased(Ease.Linear)
                .On(biscuit).PopIn(seconds: 0.15f).Jump(height: 330, seconds: landing).Spin(seconds: landing)
                .Squash((landing, 1, 1), (landing + 0.1f, 1.2f, 0.75f), (landing + 0.3f, 0.92f, 1.1f), (rest, 1, 1)));
        }
        return lingo;
    }

    private SceneObject Biscuit(string name, Vector2 place)
    {
        using var _ = Inside(Sprite(name, LingosArt.Lingo, place.X, place.Y).Deep(1));
        Text("number", "10", 0, 4, Look.Tile(Tint.Pink).Letters(80), width: 126, height: 104).Deep(1);
        return Here;
    }

    /// <summary>The same tray, solved: what is left lies on it, and what the monster should have had is crossed out.</summary>
    private void RightAnswer(GameManager_P218_2 game)
    {
        const int sumY = 250;
        using (AnswerPictures())
        using (Inside(Part<Widget>("tray", 0, -20).Scaled(0.86f)))
        {
            game.showcorrectcount = Tray();
            game.showcorrectlingo = [.. Places.Select(place => Biscuit("lingo", place))];
            game.showeatenlingo = [.. Places.Select(place => Sprite("eaten", LingosArt.Eaten, place.X, place.Y).Object)];
            Tick(TrayWidth / 2 - 30, -TrayHeight / 2 + 10);
        }
        game.showcorrectquestion = game.panelAnswerDisplay!.corrAnsUi_qLabel().At(0, sumY);
        (game.showcorrectquestion.FontSize, game.showcorrectquestion.Height) = (130, 170);
    }
}
