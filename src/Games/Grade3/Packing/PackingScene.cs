using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.Packing;

[Planet(JuicePlanet, GameBuild.Adaptive, typeof(P48_GameManager_243_AL))]
[Planet(JuicePlanet, GameBuild.Plain, typeof(P48_GameManager_243))]
[Planet(OrangePlanet, GameBuild.Adaptive, typeof(P48_GameManager_246_AL))]
[Planet(OrangePlanet, GameBuild.Plain, typeof(P48_GameManager_246))]
sealed partial class PackingScene : GameScene<PackingGame>
{
    public const string JuicePlanet = "243", OrangePlanet = "246";

    private const int ContainerX = 70, BeltY = -290, DeskY = -572, HeroX = -388, HeroFeet = -462, ResetX = -400, ResetY = -800;
    private const int JuiceBoxWidth = 560, OrangeBoxWidth = 940, BoxHeight = 850;

    private GoButton go;

    protected override void Build(PackingGame game)
    {
        game.totalGameTime = game.build == GameBuild.Adaptive ? 270 : 180;
        var isJuice = game is JuiceGame;
        Backdrop(Backdrops.Factory(seed: isJuice ? 2 : 4));
        game.line = Part<PackingLine>("line");
        game.line.belt = Belt("belt", 0, BeltY);
        if (game is JuiceGame juice)
            JuiceLine(juice);
        else
            OrangeLine((OrangeGame)game);
        game.cover = Shutter(isJuice ? 700 : OrangeBoxWidth);
        game.questionLabel = Order(isJuice ? PackingArt.Package(JuiceBoxWidth, BoxHeight) : PackingArt.Orange);
        // He stands between the belt and the desk.
        game.hero = Hero(isJuice ? PackingArt.Packer : PackingArt.Grower, HeroX, HeroFeet, height: 476);
        Sprite("desk", PackingArt.Desk, 0, DeskY);
        Buttons(game);
        go = Go(game.TrySubmit, () => game.Packed > 0);
        game.resetButtonObject = ResetButton(game.OnClickResetButton, ResetX, ResetY).Scaled(0).Object;
        Teach(game);
    }

    /// <summary>How much, and of what.</summary>
    private Label Order(Picture picture)
    {
        const int height = 156, pictureHeight = 118, pictureRoom = 200;
        var order = Task("", height);
        var card = order.Object.Parent!;
        (order.Style, order.Height, order.Width) = (Letters.Heading with { Size = 120 }, height - 20, card.Get<Widget>().Width - pictureRoom - 40);
        order.Object.X -= pictureRoom / 2 - 20;
        var pictureWidth = (int)(pictureHeight * picture.Width / picture.Height);
        using (Inside(card))
            Sprite("picture", picture, card.Get<Widget>().Width / 2 - 110, 6, pictureWidth, pictureHeight);
        return order;
    }

    private ScreenCover Shutter(int width)
    {
        const int top = 600;
        var cover = Part<ScreenCover>("cover", ContainerX, (top + BeltY) / 2);
        using (Inside(cover))
            cover.cover = Sprite("shutter", PackingArt.Shutter(width, top - BeltY));
        return cover;
    }

    /// <summary>The package covers the container, and the stamps lie on it.</summary>
    private void Package(PackingLine line, int width)
    {
        const int stampSize = 230, height = BoxHeight;
        var isJuice = width == JuiceBoxWidth;
        (line.x, line.y) = (ContainerX, BeltY + height / 2);
        using var _ = Inside(Sprite("package", PackingArt.Package(width, height, hasWindow: isJuice), ContainerX, PackingLine.Above));
        line.package = Here;
        // The grower stands before the left edge.
        var (amountX, amountWidth, stampX) = isJuice ? (-113, 272, -113) : (65, width - 190, 180);
        line.amount = Text("amount", "", amountX, 125 - height / 2, Letters.Heading with { Size = 110 }, amountWidth, 130);
        line.passedLabelObject = Sprite("passed", Look.Right(stampSize), stampX, -100).Turned(-12).Hidden().Object;
        line.rejectedLabelObject = Sprite("rejected", Look.Wrong(stampSize), stampX, -100).Turned(-12).Hidden().Object;
    }

    /// <summary>Beside a mark of the scale.</summary>
    private (SceneObject Display, Label Label) End(string name, float x, float y, int width)
    {
        using var _ = Inside(Sprite(name, Look.Pill(width, 68), x, y));
        return (Here, Text("amount", "", 0, 2, Letters.Light with { Size = 46 }, width - 16, 58));
    }

    private void Buttons(PackingGame game)
    {
        const int width = 452, height = 200;
        Add(game.left, -PackingArt.ButtonX, LeftTint, iconSize: 130);
        Add(game.right, PackingArt.ButtonX, RightTint, iconSize: 92);

        void Add(Source source, float x, Tint tint, int iconSize)
        {
            var look = Look.Button(tint);
            source.button = Button($"{source.Name} button", x, DeskY, look, "", width, height).Scaled(0);
            if (source is JuiceTap tap)
            {
                source.button.Pressed.Add(() => ((JuiceGame)game).OnPressingTapButton(tap));
                source.button.Released.Add(() => ((JuiceGame)game).OnReleasingTapButton(tap));
            }
            else
                source.button.Calls(() => ((OrangeGame)game).OnClickTapButton(source)).Object.Add<ChosenByDrag>();
            using var _ = Inside(source.button);
            var lift = look.Lift(width, height);
            if (source is JuiceTap)
                Sprite("icon", PackingArt.Tap(Tint.Yellow), -150, lift, 118, 90);
            else
                source.fruits = Sprite("icon", PackingArt.Orange, -150, lift, iconSize, iconSize);
            source.label = Text("amount", "", 62, lift, look.Letters(84), 300, 110);
        }
    }
}
