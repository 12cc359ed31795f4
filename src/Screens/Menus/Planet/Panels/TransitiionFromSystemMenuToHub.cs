using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Screens.Menus;

/// <summary>The curtain between the planet menu and the hub. It outlives the menu, opens on the hub and then goes.</summary>
public sealed class TransitiionFromSystemMenuToHub : Behaviour
{
    public const string Template = "Prefabs/HubCurtain";

    public Tween mTweener;
    public bool isLoading;

    public void Execute() => mTweener.Restart();

    public void Load()
    {
        if (!isLoading)
            StartRoutine(RunLoading());
    }

    protected override void OnCreated() => SceneLoader.KeepAcrossScenes(Object);

    private IEnumerator<Wait> RunLoading()
    {
        isLoading = true;
        Hub.Hub_SceneChecker.SeeToIt();
        yield return Wait.Frame;
        yield return SceneLoader.Load(GameSetting.SCENE_OF_HUB);
        yield return mTweener.Reverse();
        Object.Destroy();
    }

    [Template(Template)]
    private sealed class Design : ScreenDesign
    {
        private const string Layer = "HubCurtain";

        protected override void Build()
        {
            (Here.Layer, Here.LocalScale) = (Layer, new(1 / Camera.UnitsPerWorld));
            var curtain = Here.Add<TransitiionFromSystemMenuToHub>();
            var camera = Part<Camera>("camera");
            (camera.Layers, camera.Order) = ([Layer], 2000);
            using var _ = Inside(Panel("curtain", 30000));
            var fade = Here.Add<AlphaTween>();
            (fade.From, fade.To, fade.Duration, fade.Enabled, curtain.mTweener) = (0, 1, 0.35f, false, fade);
            fade.Finished.Add(curtain.Load);
            Veil(1);
            Image("home", "earth", 0, 0, 360);
        }
    }
}
