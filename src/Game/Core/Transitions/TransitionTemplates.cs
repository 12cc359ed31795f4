using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Core;

/// <summary>A rocket draws a curtain of night sky over the screen, and later up and away.</summary>
[Template("TransitionManagerRoot")]
sealed class TransitionTemplate : GameDesign
{
    /// <summary>No scene's own camera shows this layer, so a moving one can't carry the curtain away.</summary>
    private const string Layer = "Transition";

    /// <summary>From the middle of the curtain to where its waves begin.</summary>
    private const int Rim = 980;

    /// <summary>Wide enough for a turned screen.</summary>
    private const int Width = 4320;

    private static readonly Color Top = 0x3D2C8E, Bottom = 0x171350;

    protected override void Build()
    {
        Here.Layer = Layer;
        Here.LocalScale = new(1 / Camera.UnitsPerWorld);
        var transition = Here.Add<SceneTransition>();
        using (Inside(Panel("blocker", 30000).Hidden()))
        {
            transition.blocker = Here;
            Blocker("area");
        }
        using (Inside(Panel("curtain", 30000).Hidden()))
        {
            var curtain = Here;
            var camera = Part<Camera>("camera");
            (camera.Layers, camera.Order) = ([Layer], 2000);
            var sheet = CurtainSheet();
            transition.animator = transition.Animated();
            // In real time: a game that was paused when it was left must not hold the curtain.
            transition.animator.FollowsRealTime = true;
            transition.animator.State("Away")
                .State("PlayTransitionOut", clip => clip.On(curtain).Shown((0, true))
                    .On(sheet).Offset((0, 0, -2700), (0.45f, 0, 0)).At(0.45f, transition.TriggerLoadScene))
                .State("PlayTransitionIn", clip => clip.On(curtain).Shown((0, true), (0.45f, false))
                    .On(sheet).Offset((0, 0, 0), (0.45f, 0, 2250)).At(0.45f, transition.OnTransitionInComplete)).Then("Away");
        }
    }

    private SceneObject CurtainSheet()
    {
        using (Inside(Group("sheet")))
        {
            var sky = Look.Paint("curtain", 8, Rim * 2, canvas =>
            {
                using var paint = Brush.Vertical(0, Rim * 2, Top, Bottom);
                canvas.DrawRect(0, 0, 8, Rim * 2, paint);
            }, sharpest: 0.25f);
            Wave("upper edge", 1).Tinted(Top);
            Wave("lower edge", -1).Tinted(Bottom).Turned(180);
            Sprite("sky", sky, 0, 0, Width, Rim * 2);
            for (var i = 0; i < 16; i++)
                Sprite($"star {i}", Look.Particle(Bit.Star, 40), (i * 277 + 60) % 1080 - 540, i * 118 - 890).Faded(i % 3 == 0 ? 0.9f : 0.4f);
            Sprite("trail", Look.Glow(460), 0, Rim + 60, 420, 700).Tinted(0x90FFC070);
            Image("rocket", "rocket", 0, Rim + 330, 360).Turned(45);
            return Here;
        }
    }

    private Sprite Wave(string name, int side)
    {
        const int length = 540, height = 112;
        var wave = Look.Paint("curtain wave", length, height, canvas =>
        {
            using var paint = Brush.Fill(Color.White);
            canvas.Draw($"M0 4C135 4 135 88 270 88S405 4 540 4V{height}H0Z", paint);
        });
        var edge = Sprite(name, wave, 0, side * (Rim + height / 2 - 8), Width, height);
        edge.Kind = SpriteKind.Tiled;
        return edge;
    }
}

/// <summary>Between two scenes: opens the one whose name the last scene has left in the stored settings.</summary>
[Scene("TransitionScene", Index = SceneTransition.HandOffIndex)]
[Meant("There is no scene", "opened by itself, it has no name to go on with and leads back")]
sealed class TransitionScene : GameDesign
{
    protected override void Build()
    {
        Sprite("sky", Look.Rectangle(8, 8), 0, 0, 4000, 4000).Tinted(0x2A2070);
        var loader = Part<LoadingTransitionScript>("loader");
        loader.isLevelFromStoredSettings = true;
        loader.Object.Add<WayBack>().loader = loader;
    }
}

/// <summary>A scene that can't be opened must not leave the child before an empty screen.</summary>
sealed class WayBack : Behaviour
{
    public LoadingTransitionScript loader;

    protected override void Update()
    {
        if (loader.async is not { Failed: true })
            return;
        Enabled = false;
        SceneTransition.Instance.GoBack(SceneTransition.lastScene);
    }
}
