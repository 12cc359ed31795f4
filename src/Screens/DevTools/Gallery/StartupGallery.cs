using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Screens.DevTools.Gallery;

/// <summary>The transitions, each on its way to the menu, a download and a notice, to be looked at.</summary>
[Scene("Gallery.Curtain"), Scene("Gallery.Ship"), Scene("Gallery.Circle"), Scene("Gallery.Download"), Scene("Gallery.Notice")]
sealed class StartupGallery : ScreenDesign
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
            if (SceneLoader.ActiveName == "Gallery.Curtain")
                SceneTransition.Instance.LoadScene(Menu);
            else if (SceneLoader.ActiveName == "Gallery.Notice")
                StartNotice.Show(StartNotice.BrokenClasses,
                    $"class 1, test 1, question 10, wrong answer 3: \"three tens and four ones.png\" is not a picture in the folder \"pictures\"");
            else if (SceneLoader.ActiveName == "Gallery.Download")
                Download(Templates.Make<LoadingProgressBar>("Prefabs/LoadingProgressBar", Object)!);
            else
                SceneTransitionV4.SceneLoad(Menu, SceneLoader.ActiveName == "Gallery.Circle" ? SceneTransitionV4.CircleType : 0);
        }

        private void Download(LoadingProgressBar bar)
        {
            bar.headerLabel.ShowTerm("Downloading Premium Games");
            bar.descriptionLabel.ShowTerm("Please wait, we are gathering zivoreros...");
            Object.Count(0, 1, 5, bar.SetProgress).Finished.AddOnce(() => SceneTransition.Instance.LoadScene(Menu));
        }
    }
}
