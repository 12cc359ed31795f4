using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Menus.Older.Ring;

/// <summary>Stands between a menu and a game for a moment.</summary>
[Scene(Name)]
sealed class LoadingPageScene : ScreenDesign
{
    public const string Name = "LoadingPageUI2";

    public static void LeadTo(string scene)
    {
        StoredSettings.SetText(RingRoad.SceneToLoadKey, scene);
        SceneLoader.Load(Name);
    }

    protected override void Build()
    {
        const int dots = 3;
        Backdrop(Backdrops.Evening(seed: 4));
        Part<LoadingPageUI2>("page");
        var row = Part<LoadingDots>("dots", 0, -330);
        row.loadingImage = Image("rocket", "rocket", 0, 130, 420).Object;
        row.loadingText = Text("words", "Loading...", 0, -210, Letters.Title).Object;
        using (Inside(row))
            row.dotsArr = [.. Enumerable.Range(0, dots).Select(i => Sprite("dot", Look.Dot(44), (i - 1) * 80).Hidden().Object)];
    }
}

/// <summary>Opens the scene that the menu has named, a while after this one. Where it can't be opened, the child is led back to the ring.</summary>
public sealed class LoadingPageUI2 : Behaviour
{
    public float minDelayTime = 1;

    /// <summary>Out of sight meanwhile.</summary>
    public SceneObject? ui;

    protected override void Start()
    {
        ui?.Hide();
        After(minDelayTime, () =>
        {
            var scene = StoredSettings.GetText(RingRoad.SceneToLoadKey);
            if (SceneLoader.Load(scene).Failed)
                SceneTransition.Instance.GoBack(PlanetRingScene.Name);
        });
    }
}

/// <summary>One dot at a time travels along the row.</summary>
public sealed class LoadingDots : Behaviour
{
    public SceneObject[] dotsArr;
    public SceneObject loadingImage, loadingText;

    /// <summary>Seconds that each dot is shown.</summary>
    public float timer = 0.2f;

    /// <summary>The dot shown; the first is 1.</summary>
    public int i = 1;

    protected override void OnCreated()
    {
        loadingImage.Show();
        loadingText.Show();
    }

    protected override void Start()
    {
        dotsArr[i - 1].Show();
        Every(timer, timer, () =>
        {
            dotsArr[i - 1].Hide();
            i = i % dotsArr.Length + 1;
            dotsArr[i - 1].Show();
        });
    }
}

/// <summary>Takes away a loading panel that was left open when its menu comes back.</summary>
public sealed class LoadingPanelFix : Behaviour
{
    public SceneObject loadingPanel;

    protected override void OnEnabled()
    {
        GameLog.Debug(Name);
        loadingPanel.Hide();
    }
}
