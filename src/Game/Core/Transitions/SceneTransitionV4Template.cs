using Tolvik.Engine;
using Tolvik.Game.Adaptive;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Core;

[Template("SceneTransitionV4")]
sealed class SceneTransitionV4Template : GameDesign
{
    private const string Layer = "TransitionV4";

    /// <summary>As long as the pause that each of the ship's states is given.</summary>
    private const float Flight = 3;

    private static readonly Color Night = 0x171350;

    protected override void Build()
    {
        Here.Layer = Layer;
        Here.LocalScale = new(1 / Camera.UnitsPerWorld);
        var transition = Here.Add<SceneTransitionV4>();
        transition.cameraTransition = Part<Camera>("camera");
        // Over the other transition, whose curtain leaves after every load.
        (transition.cameraTransition.Layers, transition.cameraTransition.Order) = ([Layer], 2100);
        using (Inside(Panel("ship", 31000)))
            Ship(transition);
        using (Inside(Panel("circle", 31000)))
            Circle(transition);
    }

    /// <summary>The ship climbs into the middle of the screen, stars stream past it, and it flies on.</summary>
    private void Ship(SceneTransitionV4 transition)
    {
        Blocker("blocker");
        var sky = Panel("sky", 31000);
        SceneObject stars, flyer;
        using (Inside(sky))
        {
            Backdrop();
            using (Inside(stars = Group("stars")))
                for (var i = 0; i < 60; i++)
                    Sprite($"streak {i}", Look.Rounded(8, 120, 4), (i % 20 * 397 + 60) % 1040 - 520, i * 96 - 960).Faded(i % 20 % 3 == 0 ? 0.55f : 0.2f);
            using (Inside(flyer = Group("flyer")))
            {
                Sprite("trail", Look.Glow(460), 0, -330, 380, 760).Tinted(0xA0FFC070);
                transition.objectShipType = [.. Enumerable.Range(0, Spaceships.Types).Select(type => Sprite($"ship {type}", Spaceships.OfPlayer(type, 560)).Hidden().Object)];
            }
        }
        transition.stringAnimationClipName = ["Arrive", "Depart"];
        // The streaks repeat every 1920 units, so both states begin with the same sky.
        transition.animatorTransitionShip = Here.Animated()
            .State("Idle", clip => clip.On(sky).Alpha((0, 0)))
            .State("Arrive", Flight, clip => clip.On(sky).FadeIn(0, 0.4f)
                .On(stars).Offset((0, 0, 0), (Flight, 0, -3840)).Eased(Ease.Linear)
                .On(flyer).Offset((0.2f, 0, -1400), (1.8f, 0, 0)).Eased(Ease.OutQuart).Wobble(1.4f, 1.6f, 5))
            .State("Depart", Flight, clip => clip.On(sky).FadeOut(Flight - 0.5f, 0.45f)
                .On(stars).Offset((0, 0, 0), (Flight, 0, -3840)).Eased(Ease.Linear)
                .On(flyer).Wobble(0, 1.2f, 5).FlyAway(1.2f, 1.3f));
    }

    private void Circle(SceneTransitionV4 transition)
    {
        Blocker("blocker");
        var iris = Part<Iris>("iris");
        using (Inside(iris))
        {
            iris.hole = Sprite("hole", Look.Paint("iris", 1024, 1024, canvas =>
            {
                using var clear = Brush.Fill(Color.White);
                clear.BlendMode = SkiaSharp.SKBlendMode.Clear;
                canvas.DrawColor(SkiaSharp.SKColors.White);
                canvas.DrawCircle(512, 512, 500, clear);
            })).Tinted(Night);
            iris.sides = [.. Enumerable.Range(0, 4).Select(i => Sprite($"side {i}", Look.Rectangle(8, 8), 0, 0, Iris.Reach, Iris.Reach).Tinted(Night))];
        }
        transition.animatorTransitionCircle = Here.Animated()
            .State("Idle", clip => clip.Value(iris.Open, (0, 1)))
            .State("IntoScene_Close", clip => clip.Value(iris.Open, (0, 1), (0.9f, 0)))
            .State("IntoScene_Open", clip => clip.Value(iris.Open, (0, 0), (0.9f, 1)));
    }

    /// <summary>A round hole in a screen of one colour: a square picture with the hole, and a wall on each of its sides.</summary>
    private sealed class Iris : Behaviour
    {
        public const int Reach = 4400;

        public Sprite hole;
        public Sprite[] sides;

        /// <param name="part">0 is shut, 1 clears the stage's corners.</param>
        public void Open(float part)
        {
            hole.Width = hole.Height = (int)(Screen.Size.Length() * 1.04f * part);
            // The walls reach a little over the picture's edge, so that no seam shows.
            var away = (Reach + hole.Width) / 2f - 4;
            sides[0].At(-away, 0);
            sides[1].At(away, 0);
            sides[2].At(0, -away);
            sides[3].At(0, away);
        }
    }
}
