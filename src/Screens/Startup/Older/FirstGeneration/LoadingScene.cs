/*
 * Carries the name of a wanted scene through an in-between scene. A clicked button stores the name
 * in a static value and opens the loading scene; the manager built there starts, waits briefly and
 * opens the stored scene. The name must be stored before the loading scene opens, and nothing here
 * clears it afterwards.
 */
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Startup.Older.FirstGeneration;

/// <summary>Stays on the screen until the scene that a <see cref="LoadingTheLevelOnClick"/> has named is open.</summary>
[Scene(Name)]
[Meant("There is no scene", "opened by itself, it has no name to go on with and leads back")]
sealed class LoadingScene : ScreenDesign
{
    public const string Name = "LoadingScene";

    protected override void Build()
    {
        Backdrop();
        var manager = Part<LoadingManager>("manager");
        // Both pictures must be assigned here, because the manager's start hides one and shows the
        // other without a null check.
        manager.santanClauseSpriteObject = Image("santa", "santa", 0, 150, 480).Object;
        manager.alienSpriteObject = Sprite("alien", Cast.Alien(height: 560), 0, 150).Object;
        Text("loading", "Loading...", 0, -280, Letters.Title);
    }
}

public sealed class LoadingManager : Behaviour
{
    private static readonly Shared<string> Level = new(() => "");

    public SceneObject santanClauseSpriteObject, alienSpriteObject;
    public int dataIsSharedForChristmas;

    public static string levelToLoad
    {
        get => Level.Value;
        set => Level.Value = value;
    }

    protected override void Start()
    {
        dataIsSharedForChristmas = 0;
        santanClauseSpriteObject.Hide();
        alienSpriteObject.Show();
        // The name is read when the delay ends, not when it begins.
        After(0.01f, () => SceneTransition.LoadOrGoBack(levelToLoad));
    }
}

/// <summary>On a button: opens a scene by way of the loading scene.</summary>
public sealed class LoadingTheLevelOnClick : Behaviour, IClicked
{
    public string loadingLevelName = LoadingScene.Name, lvlToLoad = "";

    public void OnClick()
    {
        // With either name empty the click does nothing, and the name stored earlier stays.
        if (loadingLevelName.Length == 0 || lvlToLoad.Length == 0)
            return;
        LoadingManager.levelToLoad = lvlToLoad;
        SceneLoader.Load(loadingLevelName);
    }
}
