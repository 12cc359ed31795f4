using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.TreasureDigger;

[Planet(Planet, GameBuild.Adaptive, typeof(GameManager_P196_Proto))]
[Planet(Planet, GameBuild.Plain, typeof(GameManager_P196))]
[Meant("a double tap", "the arrows count each tap", InPlay = true)]
sealed partial class DiggerScene : GameScene<DiggerGame>
{
    public const string Planet = "196";

    private const float SurfaceY = -150, LineY = -272, ArrowsY = -583;

    /// <summary>From the line down to the middle of a sign.</summary>
    private const float SignDrop = -104;

    protected override string GoCaption => "DIG!";

    protected override void Build(DiggerGame game)
    {
        game.gameTitle = "Treasure Digger";
        Sounds(game);
        Backdrop(Backdrops.Dig(seed: 3));
        var wish = Wish(game);
        game.row = Ground(signScale: game is GameManager_P196 ? 0.7f : 1);
        Sprite("pointer", DiggerArt.Pointer, 0, SurfaceY - 56);
        Hole(game, wish);
        Digger(game);
        Arrows(game);
        game.button_Submit = Go(game.Button_Submit, () => true, isOpen: () => game.MayDig);
        game.q_Label = Task("");
        game.q_Label.FontSize = 110;
        game.idleHint = IdleHint(game.NextGesture);
        if (game is GameManager_P196_Proto adaptive)
            Coaching(adaptive);
        else
            Tutorial(game);
    }

    private static void Sounds(DiggerGame game)
    {
        game.backgroundMusicClip = Resources.Sound("music/playful");
        game.audio_PlayerMove = Resources.Sound("jump");
        game.audio_Flag = Resources.Sound("snap");
        game.audio_Digging = Resources.Sound("dig");
        game.audio_Yay = Resources.Sound("cheer");
        game.audio_Explode = Resources.Sound("explode");
    }

    private Sprite Wish(DiggerGame game)
    {
        var wish = Sprite("wish", DiggerArt.Wish, 250, 395);
        using var _ = Inside(wish);
        Sprite("gem", DiggerArt.Gem(DiggerArt.FinestGem), 40, 22, 170, 170).Animated().State("Hover", clip => clip.Hover()).Loop();
        game.particles = Part<ParticleSystem>("glitter", 40, 22).Sparkle().Hidden().Object;
        return wish;
    }

    private SignRow Ground(float signScale)
    {
        const float apart = SignRow.signOffsetX, length = apart * TreasureTrail.LastSign;
        var row = Part<SignRow>("ground", 0, LineY);
        using var _ = Inside(row);
        for (var tile = -1; (tile - 1) * DiggerArt.SoilWidth <= length; tile++)
            Sprite($"bg ({tile})", DiggerArt.Soil, tile * DiggerArt.SoilWidth, SurfaceY - LineY + DiggerArt.SoilRim).Pivot = new(0.5f, 1);
        using var __ = Inside(row.sign_Parent = Group("signs"));
        Sprite("line", Look.Rectangle(8, 8), length / 2, 0, (int)length, 12).Tinted(DiggerArt.Chalk);
        row.hops = [.. Enumerable.Range(0, TreasureTrail.LastSign).Select(sign => Hop((sign + 0.5f) * apart, 0).Hidden().Object)];
        for (var sign = 0; sign <= TreasureTrail.LastSign; sign++)
            using (Inside(Peg(sign * apart, 0, $"{sign}").Scaled(signScale)))
                Here.Name = $"Button ({sign})";
        row.flag = Flag(0, 0).Deep(3).Hidden().Object;
        row.flag.Animated().State("Still").State("Wave", clip => clip.Wobble(0, SignRow.WaveTime, 16)).Then("Still");
        return row;
    }

    /// <summary>A mark of the line with its sign hanging below.</summary>
    private Widget Peg(float x, float y, string number)
    {
        var peg = Part<Widget>("peg", x, y);
        using var _ = Inside(peg);
        Sprite("cord", Look.Rounded(12, 50, 6), 0, -25).Tinted(DiggerArt.Chalk);
        Sprite("mark", Look.Circle(36)).Tinted(DiggerArt.Chalk);
        Sign(0, SignDrop).Text = number;
        return peg;
    }

    private Label Sign(float x, float y)
    {
        using var _ = Inside(Sprite("sign", DiggerArt.Sign, x, y));
        return Text("number", "", 0, 4, Letters.Heading with { Size = 92 }, 136, 116);
    }

    private Sprite Hop(float x, float y) => Sprite("hop", DiggerArt.Hop, x, y + 44);

    private Sprite Flag(float x, float y)
    {
        var flag = Sprite("flag", DiggerArt.Flag, x, y);
        flag.Pivot = new(0.14f, 0);
        return flag;
    }

    private void Arrows(DiggerGame game)
    {
        const int apart = 244;
        Sprite("tray", Look.Tray(1020, 222), 0, ArrowsY);
        (int Signs, Action Press)[] moves =
        [
            (-TreasureTrail.Leap, game.Game_ButtonLeft5Pressed), (-1, game.Game_ButtonLeftPressed),
            (1, game.Game_ButtonRightPressed), (TreasureTrail.Leap, game.Game_ButtonRight5Pressed),
        ];
        foreach (var (place, (signs, press)) in moves.Index())
        {
            var x = (place - 1.5f) * apart;
            Sprite("rest", DiggerArt.Arrow(Math.Abs(signs) > 1), x, ArrowsY).Turned(signs < 0 ? 180 : 0).Faded(0.25f);
            var button = Button($"move {signs}", x, ArrowsY, ArrowLook(signs), "", 216, 180).Calls(press);
            using (Inside(button))
                ArrowFace(signs);
            game.arrows[signs] = button.Object.Hidden();
        }
    }

    private static ButtonLook ArrowLook(int signs) => signs < 0 ? Look.Purple : Look.Blue;

    private void ArrowFace(int signs)
    {
        var side = Math.Sign(signs);
        Sprite("arrow", DiggerArt.Arrow(Math.Abs(signs) > 1), side * 36, 10).Turned(side < 0 ? 180 : 0);
        Text("signs", "", -side * 52, 10, ArrowLook(signs).Letters(92), 80, 120).Text = $"{Math.Abs(signs)}";
    }
}
