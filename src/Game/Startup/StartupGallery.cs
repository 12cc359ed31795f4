/*
 * Serves four scene names with one build, and its Opener decides by the active scene's name what
 * to play. That is a load through SceneTransition, one through SceneTransitionV4, or a progress
 * bar that counts up first. Each ends in the planet selection menu.
 */
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Startup;

/// <summary>The transitions, each on its way to the menu, and a download, to be looked at.</summary>
[Scene("Gallery.Curtain"), Scene("Gallery.Ship"), Scene("Gallery.Circle"), Scene("Gallery.Download")]
sealed class StartupGallery : GameDesign
{
    protected override void Build()
    {
        Backdrop(Backdrops.Meadow());
        Part<Menus.DemoPlayer>("player");
        Part<Opener>("opener");
    }

    private sealed class Opener : Behaviour
    {
        private const string Menu = GameSetting.SCENE_OF_PLANET_SELECTION_MENU;

        protected override void Start()
        {
            // Gallery.Ship isn't named in these branches: it falls to the last one and passes 0 as
            // its type.
            if (SceneLoader.ActiveName == "Gallery.Curtain")
                SceneTransition.Instance.LoadScene(Menu);
            else if (SceneLoader.ActiveName == "Gallery.Download")
                Download(Templates.Make<LoadingProgressBar>("Prefabs/LoadingProgressBar", Object)!);
            else
                SceneTransitionV4.SceneLoad(Menu, SceneLoader.ActiveName == "Gallery.Circle" ? SceneTransitionV4.CircleType : 0);
        }

        private void Download(LoadingProgressBar bar)
        {
            bar.headerLabel.ShowTerm("Downloading Premium Games");
            bar.descriptionLabel.ShowTerm("Please wait, we are gathering zivoreros...");
            // The menu is loaded only when the count has finished, so the bar is seen to fill.
            Object.Count(0, 1, 5, bar.SetProgress).Finished.AddOnce(() => SceneTransition.Instance.LoadScene(Menu));
        }
    }
}
