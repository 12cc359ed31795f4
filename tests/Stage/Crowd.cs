using Tolvik.Engine;

namespace Tolvik.Stage;

/// <summary>A busy screen to measure by: 300 widgets in ten panels, 50 running tweens and 20 running routines.</summary>
[Scene("Stage.Crowd")]
public sealed class CrowdScene : SceneDesign
{
    protected override void Build()
    {
        for (var row = 0; row < 10; row++)
            using (Inside(Panel($"row {row}", row, 0, 810 - row * 180)))
                for (var column = 0; column < 10; column++)
                {
                    var tile = Sprite("tile", Look.Tile(column).Up(100, 100), column * 105 - 472);
                    tile.Object.Add<BoxCollider>().Fit(tile);
                    using (Inside(tile))
                    {
                        Sprite("star", Look.Star(40), 30, 30);
                        Label("number", $"{row * 10 + column}", 0, 0, new() { Size = 40 });
                    }
                    if (column % 2 == 0)
                        Swing(tile);
                    if (column % 5 == 0)
                        tile.Object.Add<Hopper>();
                }
    }

    private static void Swing(Sprite tile)
    {
        var tween = tile.Object.Add<RotationTween>();
        (tween.From, tween.To, tween.Style, tween.Enabled) = (new(0, 0, -10), new(0, 0, 10), TweenStyle.PingPong, true);
    }

    private sealed class Hopper : Behaviour
    {
        protected internal override void Start() => StartRoutine(RunHops());

        private IEnumerator<Wait> RunHops()
        {
            var up = true;
            while (true)
            {
                Object.LocalPosition += new System.Numerics.Vector3(0, up ? 4 : -4, 0);
                up = !up;
                yield return 0.1f;
            }
        }
    }
}
