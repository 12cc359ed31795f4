using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Screens.DevTools.Layout;

[Tool("Tool.Spawner", "Grid of copies", "Build a grid, and hide its sprites or its panel")]
sealed class SpawnerScene : ToolScene
{
    protected override void BuildTrial()
    {
        var trial = Part<SpawnerTrial>("trial");
        var panel = Panel("panel", 0);
        using (Inside(panel))
        {
            Sprite("ground", Look.Board(1000, 640), 0, 360);
            trial.place = Group("place", 0, 360);
        }
        using (Inside(Group("template").Hidden()))
        {
            var spawner = trial.template = Part<MRLSpawner>("spawner");
            (spawner.panel, spawner.spawnObj) = (panel, Sprite("ball", Look.Dot(90)).Object);
        }
        trial.fields = [Field("Along x", "6", InputKind.Digits), Field("Along y", "4", InputKind.Digits),
            Field("Distance x", "150", InputKind.Number), Field("Distance y", "140", InputKind.Number)];
        Control("Build", trial.Build, Look.Go);
        Control("Hide the sprites", () => trial.present.HideSprites());
        Control("Show the sprites", () => trial.present.ShowSprites());
        Control("Hide the panel", () => trial.present.HidePanel());
        Control("Show the panel", () => trial.present.ShowPanel());
    }
}

/// <summary>Makes a new spawner for each grid, since a spawner builds only once.</summary>
sealed class SpawnerTrial : Behaviour
{
    public MRLSpawner template;
    public SceneObject place;

    /// <summary>Numbers and distances along x and y.</summary>
    public InputField[] fields;

    [NotCopied]
    public MRLSpawner present;

    public void Build()
    {
        const int most = 30;
        place.DestroyChildren();
        present = template.Object.Copy(place).Get<MRLSpawner>();
        (present.row, present.col) = (Math.Min(most, Value(0)), Math.Min(most, Value(1)));
        (present.rowOffset, present.colOffset) = (Value(2), Value(3));
    }

    protected override void Start() => Build();

    private int Value(int index) => (int)ToolScene.Number(fields[index]);
}

/// <summary>Surrounds itself with a grid of copies when it starts.</summary>
sealed class MRLSpawner : Behaviour
{
    /// <summary>Copies along x and along y, and the distances between them.</summary>
    public int row, col, rowOffset, colOffset;

    public List<Sprite> spriteList = [];
    public Panel panel;
    public SceneObject spawnObj;

    public void HidePanel() => panel.Alpha = 0;

    public void ShowPanel() => panel.Alpha = 1;

    public void HideSprites() => spriteList.ForEach(static sprite => sprite.Alpha = 0);

    public void ShowSprites() => spriteList.ForEach(static sprite => sprite.Alpha = 1);

    protected override void Start()
    {
        for (var a = 0; a < col; a++)
            for (var i = 0; i < row; i++)
            {
                var copy = spawnObj.Copy(Object);
                copy.LocalPosition = new(((1 - row) * 0.5f + i) * rowOffset, ((1 - col) * 0.5f + a) * colOffset, 0);
                spriteList.Add(copy.Get<Sprite>());
            }
    }
}
