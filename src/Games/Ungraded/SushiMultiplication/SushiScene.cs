using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Ungraded.SushiMultiplication;

[Planet(Planet, GameBuild.First, typeof(ZizovidodeManager))]
sealed class SushiScene : GameScene<ZizovidodeManager>
{
    public const string Planet = "345";

    public const int SheetY = 242, MoneyY = -392;

    private const int SheetWidth = 1000, SheetHeight = 700, CounterTop = -420, CounterHeight = 560;
    private const int TrayY = -712, StepY = 680;

    /// <summary>The height of the feet of those behind the counter.</summary>
    private const int CastFeet = CounterTop - 104;

    protected override void Build(ZizovidodeManager game)
    {
        Backdrop(SushiArt.Bar);
        game.customer = Guest();
        Hero(SushiArt.Chef, 330, CastFeet, SushiArt.CastHeight);
        Sprite("counter", SushiArt.Counter(CounterHeight), 0, CounterTop - CounterHeight / 2f);
        game.particleSakuraFlower = Blossoms();
        Task("Serve the missing digits", height: 150);
        game.board = SnapBoard();
        game.sheet = DigitSheet("order", 0, SheetY, SheetWidth, SheetHeight, game.board);
        // Who draws a digit onto a filled plate doesn't mean the free one beside it.
        game.sheet.template.slot!.takes = roll => game.Missing.MinBy(cell => cell.slot!.DistanceTo(roll)) is { Digit: "" };
        Tray(game);
        game.Money = Money();
        using (Inside(game.bubble = PopsIn(Sprite("bubble", Look.Bubble(940, 250, tail: 0.2f), 0, 40)).Hidden().Object))
            game.said = Sum("sum", "", 0, 24, Letters.Heading with { Size = 120 }, 860, 150);
        OnlyWhileOpen(game, game.board, game.sheet);
        Teach(game);
    }

    private Customer Guest()
    {
        const int x = -330, barHeight = 254, barX = 200, barY = CounterTop - CastFeet + 14;
        var customer = Part<Customer>("customer", x, CastFeet);
        using var _ = Inside(customer);
        customer.guests = SushiArt.Guests;
        customer.face = Sprite("face", customer.guests[0].Feeling(Mood.Happy, SushiArt.CastHeight));
        customer.face.Pivot = new(0.5f, Cast.Soles);
        customer.motion = customer.face.Animated()
            .State("Idle", clip => clip.Breathe(3)).Loop()
            .State(Customer.Arriving, clip => clip.Offset((0, 0, -330), (0.5f, 0, 0)).Eased(Ease.BackOut)).Then("Idle")
            .State(Customer.Grumbling, clip => clip.ShakeNo()).Then("Idle")
            .State(Customer.Enjoying, clip => clip.Joy()).Then("Idle");
        Sprite("patience", Look.Rounded(64, barHeight + 24, 32), barX, barY + barHeight / 2f).Tinted(0x3A3F6E);
        customer.bar = Sprite("left", Look.Rounded(40, barHeight, 20), barX, barY);
        customer.bar.Pivot = new(0.5f, 0);
        customer.bar.Color = 0xFF6E8E;
        Sprite("heart", Look.Heart(84), barX, barY + barHeight - 14);
        return customer;
    }

    private SceneObject Money()
    {
        var note = Cash.FiveDollars;
        return Sprite("money", note.Picture, 0, MoneyY).Hidden().Object;
    }

    private SceneObject Blossoms()
    {
        var petals = Part<ParticleSystem>("blossoms", 0, 960).Hidden();
        (petals.Loops, petals.Rate, petals.Lifetime, petals.Speed, petals.Size) = (true, 3, (7, 10), (110, 190), (30, 50));
        (petals.Area, petals.Direction, petals.Spread, petals.Spin) = (new(1080, 0), 270, 40, (-60, 60));
        petals.Pictures = [Resources.Picture("blossom")!];
        return petals.Object;
    }

    /// <summary>The rice that falls from a roll that is carried.</summary>
    private SceneObject Rice()
    {
        var rice = Part<ParticleSystem>("rice", 0, -40).Hidden();
        (rice.Loops, rice.Rate, rice.Lifetime, rice.Speed, rice.Size) = (true, 14, (0.4f, 0.7f), (60, 160), (16, 22));
        (rice.Area, rice.Direction, rice.Gravity, rice.StaysInWorld) = (new(110, 0), 270, new(0, -900), true);
        rice.Pictures = [SushiArt.Rice];
        return rice.Object;
    }

    private void Tray(ZizovidodeManager game)
    {
        const int width = 960, height = 452, across = 300, down = 212;
        using var _ = Inside(Sprite("tray", SushiArt.Tray(width, height), 0, TrayY));
        game.pieces = [.. Enumerable.Range(0, SushiSum.Pieces).Select(i =>
        {
            var roll = Sprite($"digit {i + 1}", SushiArt.Piece, (i % 3 - 1) * across, (0.5f - i / 3) * down + 6).Deep(1);
            var piece = SnapPiece(game.board, roll);
            using (Inside(piece))
            {
                piece.label = Text("value", $"{i + 1}", 0, 6, Letters.Heading with { Size = 104 }, 130, 130).Deep(1);
                piece.Object.Add(new MultiplicatorDrag { piece = piece, RiceDropParticle = Rice() });
            }
            return piece;
        })];
    }

    private void Teach(ZizovidodeManager game)
    {
        game.idleHint = IdleHint(() => game.NextMove);
        game.tutorialSteps = TutorialSteps(TutorialStep("Drag each missing digit onto its plate.", RightMove, StepY));
        game.tutorialSteps.retryStep = TutorialStep("Not quite. Try once more!", StepY);
    }
}
