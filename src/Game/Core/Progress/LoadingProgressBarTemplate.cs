using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Core;

[Template("Prefabs/LoadingProgressBar")]
sealed class LoadingProgressBarTemplate : GameDesign
{
    private const int BoxSize = 330, BoxDepth = 54;

    protected override void Build()
    {
        var bar = Here.Add<LoadingProgressBar>();
        Here.Add<Panel>();
        Blocker("blocker");
        BuildCamera(bar);
        bar.boxColorDataArray = [.. Tint.Tiles.Select(tint => new LoadingProgressBar.BoxColorData(tint.Lower, tint.Lip))];
        (bar.defaultColorIndex, bar.defaultScreenColor) = (3, Tint.Purple.Lower);
        bar.screenOneSprite = Sprite("colour before", Look.Rectangle(8, 8), 0, 0, 4000, 4000).Tinted(bar.defaultScreenColor);
        bar.screenTwoSprite = Sprite("colour of now", Look.Circle(600), 0, 250, 3200, 3200).Tinted(bar.defaultScreenColor);
        Sprite("vignette", Look.Vignette(), 0, 0, 1080, 1920);
        Sprite("light", Look.Glow(900), 0, 250, 1500, 1500).Faded(0.35f);
        Sprite("shadow", Look.SoftShadow(460, 90), 0, 20).Faded(0.5f);
        var box = BuildBox(bar);
        using (Inside(Card("card", 0, -480, 940, 560)))
        {
            bar.headerLabel = Text("header", "", 0, 190, Letters.Heading, 840);
            bar.descriptionLabel = Text("description", "", 0, 90, Letters.Body, 840, 110);
            Sprite("channel", Look.Bar(840, 76), 0, -40);
            bar.progressBarSprite = Sprite("fill", Look.BarFill(820, 56), -410, -40);
            bar.progressBarSprite.Pivot = new(0, 0.5f);
            bar.progressLabel = Text("progress", "", 0, -160, Letters.Body, 840);
        }
        bar.animatorRef = bar.Animated();
        // A paused game still shows that something is going on.
        bar.animatorRef.FollowsRealTime = true;
        bar.animatorRef.State("Progression", 1.6f, clip => clip.At(0, bar.OnAnimationStarted)
            .On(bar.screenTwoSprite).Scale((0, 0.1f), (0.6f, 1))
            .On(box).Jump(150, 0, 0.8f).Squash((0, 1.1f, 0.85f), (0.2f, 0.95f, 1.08f), (0.75f, 1, 1), (0.85f, 1.12f, 0.86f), (1.1f, 1, 1), (1.6f, 1.1f, 0.85f))
            .Turn((0, 0), (0.4f, -9), (0.8f, 0))).Loop();
    }

    private void BuildCamera(LoadingProgressBar bar)
    {
        bar.loadingProgressBarCamera = Part<Camera>("camera").Hidden();
        (bar.loadingProgressBarCamera.Layers, bar.loadingProgressBarCamera.Order) = ([LoadingProgressBar.Layer], 900);
    }

    /// <summary>A box with a friendly face. Side and front are painted white, so that they are lit in whatever colour they take.</summary>
    private SceneObject BuildBox(LoadingProgressBar bar)
    {
        const int round = 64;
        using (Inside(Group("box", 0, 190)))
        {
            bar.boxSideSprite = Sprite("side", Look.Paint("box side", BoxSize + BoxDepth, BoxSize + BoxDepth, canvas =>
            {
                using var paint = Brush.Vertical(0, BoxSize + BoxDepth, Color.White, 0x8C84A8);
                for (var i = 0; i <= BoxDepth; i += 2)
                    canvas.DrawRoundRect(i, BoxDepth - i, BoxSize, BoxSize, round, round, paint);
            }), BoxDepth / 2, BoxDepth / 2).Tinted(Tint.Purple.Lip);
            bar.boxForeSprite = Sprite("front", Look.Paint("box front", BoxSize, BoxSize,
                canvas => canvas.Clay(Brush.Rounded(0, 0, BoxSize, BoxSize, round), Color.White))).Tinted(Tint.Purple.Lower);
            Sprite("light", Look.Paint("box light", BoxSize, BoxSize, canvas =>
            {
                using (var light = Brush.Vertical(0, BoxSize * 0.7f, Color.White.WithAlpha(0.5f), Color.White.WithAlpha(0)))
                    canvas.DrawRoundRect(0, 0, BoxSize, BoxSize, round, round, light);
                canvas.Shine(58, 50, 64, 34);
            }));
            Sprite("face", Look.Paint("box face", 200, 150, canvas =>
            {
                using var ink = Brush.Fill(Color.White);
                canvas.DrawOval(40, 45, 22, 32, ink);
                canvas.DrawOval(160, 45, 22, 32, ink);
                using var mouth = Brush.Stroke(Color.White, 14);
                canvas.Draw("M62 108C80 136 120 136 138 108", mouth);
            }));
            return Here;
        }
    }
}
