using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.DevTools.Probes;

/// <summary>
/// Two scenes that try out pooling. In the first the test registers its samples itself, in the second the pool lists them.
/// </summary>
[Tool("Tool.Pool", "Pooling", "Hold the left or the right button and move")]
[Tool("Tool.Pool2", "Pooling by list", "Hold the left or the right button and move")]
sealed class PoolingScene : ToolScene
{
    protected override void BuildTrial()
    {
        var (star, ball) = (Sample("star", Look.Star(110)), Sample("ball", Look.Dot(90)));
        var pool = Part<PoolingSystem>("pool");
        TestPoolingSystem2 test;
        if (Attribute.Name == "Tool.Pool")
        {
            var maker = Part<TestPoolingSystem>("test");
            (maker.initialSpawningAmount, maker.sampleObjectOneRef, maker.sampleObjectTwoRef) = (20, star, ball);
            test = maker;
        }
        else
        {
            test = Part<TestPoolingSystem2>("test");
            pool.poolingObjectDataList =
            [
                new() { groupID = TestPoolingSystem2.SAMPLE_OBJECT_ONE, originalObject = star, initialAmount = 20 },
                new() { groupID = TestPoolingSystem2.SAMPLE_OBJECT_TWO, originalObject = ball, initialAmount = 20 },
            ];
        }
        test.container = new("container");
        test.displayTextOne = Text("stars", "", -260, 620, Letters.Number, 480);
        test.displayTextTwo = Text("balls", "", 260, 620, Letters.Number, 480);
        Control("Restart", test.ClickToRestartScene, Look.Orange);
    }

    private SceneObject Sample(string name, Picture picture)
    {
        // Copies stand in the world, not in the interface.
        var sample = Sprite(name, picture).Scaled(1 / Camera.UnitsPerWorld).Hidden().Object;
        sample.Add<SampleObject>();
        sample.Add<Body>().Bounce = 0.6f;
        return sample;
    }
}

/// <summary>Sprays pooled objects from the pointer and counts how many of them are in use.</summary>
class TestPoolingSystem2 : Behaviour
{
    public const string SAMPLE_OBJECT_ONE = "SampleObject_1", SAMPLE_OBJECT_TWO = "SampleObject_2";

    /// <summary>The least time between two of them.</summary>
    public float spawnTime = 0.1f;

    public Label displayTextOne, displayTextTwo;
    public SceneObject container;

    private float lastSpawnedTime;

    public void ClickToRestartScene() => SceneLoader.Reload();

    protected override void Update()
    {
        var group = Pointer.Held() ? SAMPLE_OBJECT_ONE : Pointer.Held(MouseButton.Right) ? SAMPLE_OBJECT_TWO : null;
        if (group is not null && GameClock.Time - lastSpawnedTime > spawnTime)
        {
            PoolingSystem.Instance.Spawn(group, Pointer.World)?.SetParent(container, Keep.Local);
            lastSpawnedTime = GameClock.Time;
        }
        displayTextOne.Text = Count("A", SAMPLE_OBJECT_ONE);
        displayTextTwo.Text = Count("B", SAMPLE_OBJECT_TWO);
    }

    private static string Count(string name, string group)
    {
        var made = PoolingSystem.Instance.GetGroupTotalAmount(group);
        return $"{name}: {made - PoolingSystem.Instance.GetGroupRemainingAmount(group)} / {made}";
    }
}

/// <summary>Registers its samples with the pool itself.</summary>
sealed class TestPoolingSystem : TestPoolingSystem2
{
    public int initialSpawningAmount;
    public SceneObject sampleObjectOneRef, sampleObjectTwoRef;

    protected override void Start()
    {
        foreach (var (group, sample) in (ReadOnlySpan<(string, SceneObject)>)[(SAMPLE_OBJECT_ONE, sampleObjectOneRef), (SAMPLE_OBJECT_TWO, sampleObjectTwoRef)])
            if (initialSpawningAmount < 1)
                PoolingSystem.Instance.Register(group, sample, null);
            else
                PoolingSystem.Instance.Create(group, sample, initialSpawningAmount, null);
    }
}

/// <summary>Goes back to its pool once it has fallen out of sight.</summary>
sealed class SampleObject : Behaviour
{
    private bool wasSeen;

    protected override void OnEnabled() => wasSeen = false;

    protected override void LateUpdate()
    {
        var isSeen = Object.Get<Sprite>().CanBeSeen;
        if (wasSeen && !isSeen)
            PoolingSystem.Instance?.Destroy(Object);
        wasSeen = isSeen;
    }
}

[Tool("Tool.Scenes", "Hide and leave", "Hide the star, or go to another scene behind the curtain")]
sealed class ButtonsScene : ToolScene
{
    protected override void BuildTrial()
    {
        var star = Sprite("star", Look.Star(560), 0, 240).Object.Add<TestDestroy>();
        var loader = Part<TestLoadingManager>("loader");
        loader.sceneStr = "Gallery";
        Control("Delete", star.DestroyC, Look.Red);
        Control("Show again", star.Object.Show);
        Control("To the gallery", loader.load, Look.Go);
    }
}

sealed class TestDestroy : Behaviour
{
    /// <summary>The object is only hidden.</summary>
    public void DestroyC()
    {
        GameLog.Debug("Delete");
        Object.Hide();
    }
}

sealed class TestLoadingManager : Behaviour
{
    public string sceneStr;

    public void load() => SceneTransition.Instance.LoadScene(sceneStr);
}
