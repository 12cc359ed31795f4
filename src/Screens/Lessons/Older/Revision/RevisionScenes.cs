using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Lessons;

/// <summary>The scenes of a revision lie on each other, all turned like a film.</summary>
abstract class RevisionDesign : ScreenDesign
{
    protected const int ModuleDepth = 10, CloseDepth = 20, LoadingDepth = 30;

    protected static readonly Lesson Revised = LessonList.All.First(lesson => lesson.Grade == "1");

    public sealed override Vector2 StageSize => ILessonFilm.Landscape;
}

/// <summary>Offers a lesson of grade 1 as a module that is downloaded.</summary>
[Scene("RevisionHost")]
sealed class RevisionHostScene : RevisionDesign
{
    protected override void Build()
    {
        Backdrop(Backdrops.Space(7));
        Sprite("curtains", CinemaArt.Curtains((int)StageSize.X));
        SoundManager<SoundManager_Tolvik>();
        var music = Here.Child(Here.Children.Count - 1).Get<SoundManager_Tolvik>().backgroundMusic;
        (music.Clip, music.PlayOnEnabled) = (Resources.Sound("music/calm"), true);

        var loader = Part<LoadSceneAdditive>("loader");
        (loader.scene_url, loader.bundleVersion) = ("revision/equal_sign.dlc", 1);
        IconButton("back", -1540, 800, Icon.Back, 190).Calls(() => SceneLoader.Load(GameSetting.SCENE_OF_PLANET_SELECTION_MENU));
        IconButton("clean cache", 1540, -800, Icon.Trash, 190, Tint.Grey).Calls(loader.CleanCache);
        Card("card", 0, 0, 2300, 1240);
        Sprite("poster", LessonPosters.Of(Revised), -620).Scaled(1.5f);
        Text("topic", Revised.Title, 450, 220, Letters.Heading with { Size = 140 }, 1150, 460);
        IconButton("play", 450, -260, Icon.Play, 340, Tint.Green).Calls(loader.LoadToSceneAdditive);

        using (Inside(Panel("over the module", CloseDepth)))
        {
            Here.Add<ShownWithModule>().thing = IconButton("close", 1540, 800, Icon.Close, 190, Tint.Red).Calls(loader.UnloadScene).Hidden().Object;
            var cover = Sprite("cover", Look.Rectangle(8, 8), 0, 0, (int)StageSize.X, (int)StageSize.Y).Tinted(Tint.Night.Lower).Scaled(0);
            Touchable(cover);
            loader.background = cover.Object.Add(new ScaleTween { From = new(0), To = new(1), Duration = 0.3f, Enabled = false });
        }
    }

    private sealed class ShownWithModule : Behaviour
    {
        public SceneObject thing;

        protected override void Update() => thing.Active = SceneLoader.IsOpen(LoadSceneAdditive.DefaultModule);
    }
}

[Scene(LoadSceneAdditive.LoadingScene)]
[Meant("calls nothing", "the loader that failed says what the close button does")]
sealed class RevisionLoadingScene : RevisionDesign
{
    protected override void Build()
    {
        var root = Here.Get<InterfaceRoot>();
        root.ManualWidth = (int)StageSize.X;
        using var _ = Inside(Panel("loading", LoadingDepth));
        Blocker("blocker");
        var screen = Part<LoadingBackground>("screen");
        screen.Object.Add<Widget>().Height = (int)StageSize.Y;
        screen.canvasScaler = root;
        screen.darkBackground = Sprite("dark", Look.Rectangle(8, 8)).Tinted(Tint.Night.Lower);
        Sprite("curtains", CinemaArt.Curtains((int)StageSize.X));
        Sprite("robot", Cast.Robot(Mood.Thinking, 560), 0, 380);
        screen.progressionText = Text("progress", "", 0, -120, Letters.Title, 2900, 400);
        screen.closeButton = IconButton("give up", 0, -500, Icon.Close, 240, Tint.Red);
    }
}

/// <summary>The lesson alone, which starts by itself. Its host closes it.</summary>
[Scene(LoadSceneAdditive.DefaultModule)]
sealed class RevisionModuleScene : RevisionDesign
{
    protected override void Build()
    {
        using var _ = Inside(Panel("module", ModuleDepth));
        Blocker("blocker");
        var reel = Revised.PlaceIn(Here);
        reel.Animate("Play");
        reel.Narration.PlayOnEnabled = true;
    }
}
