using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Ungraded.NumberTrick;

[Scene("NumberTrick")]
sealed class TrickScene : GameDesign
{
    /// <summary>The boxes shrink, so that there is room for the signs between them.</summary>
    public const float SizeInSum = 0.78f;

    public const float YearOnLastPage = 2.3f;

    /// <summary>Boxes and signs have units of their own, in which the sum is as wide as the stage.</summary>
    private const float TableScale = 0.49f;

    private const int BoxSize = 430, BoxPitch = 470, TableY = -290;

    private static readonly Cast.Creature Dog = Animals.Dog with { Name = "new year dog", Suit = 0xE8352E, Gloves = 0xFFC93D };

    protected override Daylight Daylight => Daylight.Sunset;

    protected override void Build()
    {
        const int dogX = 300, dogFeet = 166, dogHeight = 410;
        Backdrop(Backdrops.Fair(seed: 8));
        Sound("music", Resources.Sound("music/playful"), loop: true).Follows(AudioSettingType.BACKGROUND_MUSIC).PlayOnEnabled = true;
        IconButton("back", -440, 850, Icon.Back).Calls(() => PanelPauseMenuScript.LeaveToMenu(""));
        foreach (var x in (int[])[-180, 20, 420])
            Image("lantern", "lantern", x, 800, 190).Animated().State("Swing", clip => clip.Turn((0, -5), (1.4f, 5), (2.8f, -5))).Loop();
        var game = Part<CNY_Dog_Manager>("trick");
        game.dog = Hero(Dog, dogX, dogFeet, dogHeight);
        game.audiosource = Sound("sounds").Follows(AudioSettingType.SOUND_EFFECT);
        (game.picksound, game.bouncesound) = (Resources.Sound("pop"), Resources.Sound("bounce"));
        using (Inside(Sprite("title", Look.Bubble(600, 300, tail: 0.9f), -200, 440)))
        {
            game.choose4box = Here;
            Text("text", "Choose 4 boxes!", 0, 24, Letters.Heading with { Size = 84 }, 520, 210);
        }
        using (Inside(Group("table", 0, TableY)))
        {
            Here.LocalScale = new(TableScale);
            Boxes(game);
            Signs(game);
        }
        LastPage(game);
    }

    private void Boxes(CNY_Dog_Manager game)
    {
        const float middle = (NumberGrid.Size - 1) / 2f;
        var boxes = Enumerable.Range(0, NumberGrid.Size * NumberGrid.Size).Select(i =>
        {
            var (row, column) = (i / NumberGrid.Size, i % NumberGrid.Size);
            var tint = (row + column) % 2 == 0 ? Tint.Red : Tint.Orange;
            var (x, y) = ((column - middle) * BoxPitch, (middle - row) * BoxPitch);
            var button = Button($"box {i + 1}", x, y, Look.Tile(tint).Up(BoxSize, BoxSize));
            button.Calls(() => game.OnClick(i));
            using var _ = Inside(button);
            var number = Text("number", "", 0, 20, Look.Tile(tint).Letters(190), BoxSize - 40, 260);
            var shutter = Sprite("shutter", Look.Rounded(BoxSize, BoxSize, 100)).Tinted(0xC03A2540).Hidden().Object;
            var ring = Sprite("ring", Look.Frame(BoxSize + 40, BoxSize + 40)).Hidden().Object;
            Here.Animated().State("BoxOpen")
                .State("BoxChosen", clip => clip.Pulse(0, 0.3f).On(ring).Shown((0, true)))
                .State("BoxClose", clip => clip.Scale((0, 1), (0.25f, 0.86f)).On(shutter).Shown((0, true)));
            return (Box: Here, Number: number);
        }).ToArray();
        (game.box, game.label) = ([.. boxes.Select(each => each.Box)], [.. boxes.Select(each => each.Number)]);
    }

    private void Signs(CNY_Dog_Manager game)
    {
        const int rowY = -350;
        game.firstPLus = Sign("+", -675);
        game.SecondPlus = Sign("+", -225);
        game.ThirdPlus = Sign("+", 225);
        game.equal = Sign("=", 675);
        game.year2018 = Sign($"{NumberGrid.Year}", 905, 330, 150);

        SceneObject Sign(string text, float x, int width = 130, int size = 170)
        {
            var sign = Text("sign", "", x, rowY, Letters.Title with { Size = size }, width, 260).Deep(10);
            sign.Text = text;
            return sign.Object;
        }
    }

    private void LastPage(CNY_Dog_Manager game)
    {
        using var _ = Inside(Sprite("end", Look.Dialog(960, 1080, Tint.Red), 0, TableY).Hidden());
        game.End = Here;
        Here.Animated().State("Come", clip => clip.PopIn());
        var (front, secret) = (Group("front"), Group("secret"));
        using (Inside(front))
        {
            Text("text", "It is always 2018!", 0, 280, Letters.Heading with { Size = 100 }, 820, 150);
            Button("how", 0, -250, Look.Blue, "HOW?", 520, 140).Calls(() => game.On1Off2(secret, front));
        }
        using (Inside(secret))
            Text("text", "Each box is a row number plus a column number. Your four boxes use each of them once!", 0, 240,
                Letters.Heading with { Size = 62 }, 820, 380);
        secret.Hide();
        Button("again", 0, -415, Look.Go, "PLAY AGAIN", 520, 150).Calls(game.restartscene);
    }
}
