/*
 * Lays out a gallery scene in which menu pieces run together. Build puts the flag, the moving box
 * and the development piece into one group, then passes that group to the tutorial, which lies
 * outside it and gets it as the thing to hide meanwhile.
 */
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Menus;

/// <summary>Pieces for menus, each at work: the tutorial of a row of buttons, the language flag and the box that grows in the middle.</summary>
[Scene("Gallery.MenuPieces")]
sealed class MenuPiecesGallery : ScreenDesign
{
    private const int RowY = -700;

    protected override void Build()
    {
        Backdrop();
        var pieces = Group("pieces");
        using (Inside(pieces))
        {
            Flag();
            var box = Image("box", "gift", 0, 100, 320).Object;
            // SignUpBoxTweening plays the AudioSource of its own object, so the source and its
            // clip are set up here.
            box.Add<AudioSource>().Follows(AudioSettingType.SOUND_EFFECT).Clip = Resources.Sound("pop");
            box.Add<SignUpBoxTweening>();
            // Carries the box back and forth between -600 and 600, so it keeps crossing the
            // middle, where it grows.
            var passing = box.Add<PositionTween>();
            (passing.From, passing.To, passing.Duration) = (new(-600, 100, 0), new(600, 100, 0), 4);
            (passing.Style, passing.Enabled) = (TweenStyle.PingPong, true);
            Image("tools", "toolbox", 400, 780, 150).Object.Add<DevOnlyObject>();
        }
        Tutorial(pieces);
    }

    private void Flag()
    {
        using var _ = Inside(Group("corner", -300, 780));
        var flag = Part<LocalizationFlagIconScript>("flag");
        // The flag plays audio_Tween as a one-shot on this source, which therefore needs no clip
        // of its own.
        flag.Object.Add<AudioSource>().Follows(AudioSettingType.SOUND_EFFECT);
        (flag.flagIconObject, flag.audio_Tween) = (flag.Object, Resources.Sound("slide"));
        IconButton("fold", 0, 0, Icon.Globe, 150).Calls(flag.OnClickLanguageMenuButton);
        // Unfolding moves a button to the corner's x of -300, which in this group at 300 comes out
        // right below the flag.
        using var __ = Inside(Group("buttons", 300));
        flag.languangeButtonObjectArray =
        [
            Button("English", 50, -180, Look.Blue, "English", 340).Calls(() => GameUtilTolv.SetSelectedLanguageCode(Localiser.TermLanguage)).Object,
        ];
    }

    private void Tutorial(SceneObject rest)
    {
        (string Picture, string Words)[] steps = [("planet", "Pick a planet"), ("rocket", "Play and learn"), ("star", "Collect stars")];
        // Made outside the group of pieces, so hiding that leaves them in sight. i - 1 sets them
        // at -300, 0 and 300.
        Widget[] buttons = [.. steps.Select((step, i) => Image(step.Picture, step.Picture, (i - 1) * 300, RowY, 170))];
        var tutorial = Part<Tutorial_ForMenu>("tutorial").Hidden();
        (tutorial.arr_Button, tutorial.hiddenMeanwhile) = (buttons, [rest]);
        Part<Starter>("opener").Then = tutorial.Object.Show;
        using var _ = Inside(tutorial);
        tutorial.highlight = Sprite("highlight", Look.Ring(256, 16)).Tinted(Tint.Yellow.Lower).Hidden();
        Touchable(tutorial.highlight);
        // Taps alternate: one on the ring calls for the text box, one on a text box for the
        // highlight.
        tutorial.highlight.Object.Add<EventTrigger>().Calls(tutorial.Tutorial_ButtonTextbox);
        tutorial.textbox_Arrow = Sprite("arrow", Look.Rectangle(12, 12)).Hidden();
        tutorial.textbox_Arrow.Pivot = new(0.5f, 0);
        tutorial.arr_Textbox =
        [
            .. steps.Select(step =>
                PopsIn(Button("text box", 0, RowY + 380, Look.Blue, step.Words, 880, 220).Calls(tutorial.Tutorial_ButtonHighlight)).Hidden().Object),
        ];
    }
}
