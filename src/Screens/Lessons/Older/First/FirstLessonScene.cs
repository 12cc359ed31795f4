/*
 * Builds the scene that holds both the lesson menu and the lesson player, and wires their buttons
 * to the scripts' handlers. Build makes the player first, then the menu, and then the lesson
 * panels with the films, the control bars and the two dialogs. Nothing here plays a lesson: the
 * methods only fill the player's public fields, which it uses once it starts. The lesson panels
 * begin hidden, and the player swaps them with the menu's group.
 */
using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Lessons;

/// <summary>The first generation of lessons: one for each grade, with their menu and their player in one scene.</summary>
[Scene("AnimatedLesson_First")]
sealed partial class FirstLessonScene : ScreenDesign
{
    /// <summary>
    /// The depths keep the confirmation above the rating, which is still open when an answer brings
    /// the confirmation up.
    /// </summary>
    private const int ButtonSize = 190, ControlsDepth = 10, RatingDepth = 20, ConfirmDepth = 30;
    /// <summary>
    /// The top bar stands at this height and the bottom bar at its negative.
    /// </summary>
    private const float BarY = 840;

    private AnimatedLessonManager player;

    public override Vector2 StageSize => ILessonFilm.Landscape;

    protected override void Build()
    {
        // Made before the rest, because the menu and the controls attach their handlers to it.
        player = Part<AnimatedLessonManager>("player");
        player.menuSceneName = GameSetting.SCENE_OF_PLANET_SELECTION_MENU;
        player.bgmAudioSource = Sound("music", loop: true).Follows(AudioSettingType.BACKGROUND_MUSIC);
        player.bgmAudioSource.Object.Add<GameMusic>();
        player.sfxAudioSource = Sound("effects").Follows(AudioSettingType.SOUND_EFFECT);
        // Stands outside the lesson group opened below, as the player shows one while it hides the
        // other.
        Menu();

        // Stays open to the end of the method, so the films, controls and dialogs vanish together
        // with the lesson.
        using var _ = Inside(player.animatedPanelsParent = Group("lesson panels").Hidden());
        Backdrop(Look.Rectangle(8, 8)).Tinted(Tint.Night.Lower);
        var screen = Panel("screen", 1);
        screen.ClipSize = StageSize;
        using (Inside(screen))
            Films();
        using (Inside(Panel("controls", ControlsDepth)))
            Controls();
        // Has to come after Controls, which creates the top bar.
        screen.Object.Add<RoomForBars>().bar = player.buttonTopPanel;
        Questions();
    }

    /// <summary>
    /// Gives each grade a panel, an animator and its music, in the order of the years 0 to 6.
    /// </summary>
    private void Films()
    {
        (player.gradeKLessonPanel, player.gradeKAnimator, player.gradeKBGMAudio) = Place(0);
        (player.grade1LessonPanel, player.grade1Animator, player.grade1BGMAudio) = Place(1);
        (player.grade2LessonPanel, player.grade2Animator, player.grade2BGMAudio) = Place(2);
        (player.grade3LessonPanel, player.grade3Animator, player.grade3BGMAudio) = Place(3);
        (player.grade4LessonPanel, player.grade4Animator, player.grade4BGMAudio) = Place(4);
        (player.grade5LessonPanel, player.grade5Animator, player.grade5BGMAudio) = Place(5);
        (player.grade6LessonPanel, player.grade6Animator, player.grade6BGMAudio) = Place(6);

        (SceneObject, Animator, AudioClip?) Place(int year)
        {
            // Both are indexed by the same year, so the state and clip names must stand in the
            // order of the grades.
            var (lesson, names) = (LessonList.FirstOfEachGrade[year], player.Sets[year]);
            var panel = Group(lesson.Name).Hidden();
            // The animator gets the names listed in the player's Sets, so that the player can
            // start the film by its state name.
            Animator animator = lesson.PlaceIn(panel).Animate(names.State, names.Clip);
            return (panel, animator, Resources.Sound("music/calm"));
        }
    }

    private void Controls()
    {
        player.screenTouchedWidget = Blocker("anywhere").Object.Add<EventTrigger>().Calls(player.OnClickScreenTouchedWidget).Object;
        player.largePlayButton = IconButton("start", 0, 60, Icon.Play, 460, Tint.Green).Calls(player.OnClickPlayButton).Object;
        player.fastForwardIconObject = Sprite("winding", Look.Sign(Icon.FastForward, 200), 1500, 500).Object;
        using (Inside(player.buttonTopPanel = Group("top bar", 0, BarY)))
        {
            Key("back", -1540, Icon.Back, Tint.Blue, player.OnClickBackVideoMenuButton);
            player.topicLabelClass = Text("title", "", 0, 0, Letters.Title with { Size = 110 }, 2600);
            Key("sound", 1540, Icon.Sound, Tint.Blue, player.OnClickIsOnAudio);
            // Lies exactly over the sound key and starts hidden, which matches isOnAudio being
            // true below.
            player.mutedSign = Sprite("muted", Look.Round(Icon.SoundOff, Tint.Red).Up(ButtonSize, ButtonSize), 1540).Hidden().Object;
            player.isOnAudio = true;
        }

        using var _ = Inside(player.buttonBottomPanel = Group("bottom bar", 0, -BarY));
        Key("home", -1540, Icon.Home, Tint.Blue, player.OnClickBackToSystemMenuButton);
        player.replayButton = Key("replay", -300, Icon.Replay, Tint.Purple, player.OnClickReplayButton);
        // Play and pause share one spot, as do the two fast-forward keys; the player shows the one
        // that fits its state.
        player.playButton = Key("play", 0, Icon.Play, Tint.Green, player.OnClickPlayButton);
        player.pauseButton = Key("pause", 0, Icon.Pause, Tint.Blue, player.OnClickPauseButton);
        player.fastForwardNormalStateButton = Key("fast-forward", 300, Icon.FastForward, Tint.Blue, player.OnClickFastForward);
        // Calls the play handler, because that is what returns a winding lesson to normal speed.
        player.fastForwardPressedStateButton = Key("fast-forwarding", 300, Icon.FastForward, Tint.Orange, player.OnClickPlayButton);
        var hold = Button("hold", 1480, 0, Look.Purple, "× 2", 300, 170);
        // Winds only while held, so it needs press and release apart, where the other keys act on
        // a click.
        hold.Pressed.Add(player.OnPressingFastForward);
        hold.Released.Add(player.OnReleasingFastForward);
        player.fastForwardButton = hold.Object;

        SceneObject Key(string name, float x, Icon icon, Tint tint, Action does) => IconButton(name, x, 0, icon, ButtonSize, tint).Calls(does).Object;
    }

    /// <summary>
    /// Builds the rating shown at the end of a first viewing, and the confirmation before leaving.
    /// </summary>
    private void Questions()
    {
        // NO is named first, so it is Buttons[0] and its handler comes first too; a new order has
        // to change in all three places.
        var rating = Dialog("rating", "The End", "Did you like this lesson?", RatingDepth, ("NO", Look.Blue), ("YES", Look.Go))
            .Calls(player.OnClickRatingNoButton, player.OnClickRatingYesButton);
        player.ratingPanel = rating.Panel.Scaled(MenuScale).Object;
        (player.ratingNoButtonObject, player.ratingYesButtonObject) = (rating.Buttons[0].Object, rating.Buttons[1].Object);
        using (Inside(rating.Panel))
            player.ratingBackVideoMenuButtonObject = IconButton("back", -880, 450, Icon.Back).Calls(player.OnClickBackVideoMenuButton).Object;

        // The player scales this outer group between 0 and 1, which leaves the dialog's own
        // MenuScale alone.
        using var _ = Inside(player.confirmBackMenuPanel = Group("confirm"));
        Dialog("leaving", "Cinema", "Go back to the lessons?", ConfirmDepth, ("NO", Look.Blue), ("YES", Look.Go))
            .Calls(player.OnClickNoBackMenuButton, player.OnClickYesBackMenuButton).Panel.Scaled(MenuScale);
    }
}
