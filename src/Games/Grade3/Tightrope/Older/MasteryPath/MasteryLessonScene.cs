using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade3.Tightrope;

/// <summary>The film about equal fractions, with a player for who comes from the map.</summary>
[Scene(MasteryScenes.Lesson)]
sealed class MasteryLessonScene : GameDesign
{
    private const int KeysY = -820, KeySize = 190;

    public override Vector2 StageSize => ILessonFilm.Landscape;

    protected override void Build()
    {
        Backdrop(Look.Rectangle(8, 8)).Tinted(Tint.Night.Lower);
        var screen = Panel("screen", 1, 0, 125).Scaled(0.86f);
        screen.ClipSize = StageSize;
        var (film, narration) = ILessonFilm.Place("EquivalentFractions", screen.Object, "Lesson");
        film.SpeedFrom(Animation_QuestionSolver.AnimationSpeed);
        narration.PlayOnEnabled = true;
        var player = Part<Animation_QuestionSolver>("player");
        (player.learningAnimation, player.loopClip, player.voicePack) = (film, film.Clip, narration.Object);
        player.nextSceneName = MasteryScenes.Map;
        using (Inside(Panel("keys", 10)))
        {
            player.resetButton = Key("restart", -1540, Icon.Replay, player.resetAnimation, Tint.Purple);
            player.rewindButton = Key("rewind", -300, Icon.Rewind, player.rewindingAnimation);
            player.playButton = Key("play", 0, Icon.Play, player.resumeNormalAnimation, Tint.Green);
            player.resumeButton = Key("pause", 0, Icon.Pause, player.pauseAnimation);
            player.forwardButton = Key("forward", 300, Icon.FastForward, player.forwardingAnimation);
            Key("leave", 1540, Icon.Home, () => SceneLoader.Load(MasteryScenes.Map), Tint.Orange);
        }
        using var _ = Inside(player.endPanel = Panel("end", 20).Hidden().Object);
        Veil();
        using var __ = Inside(Sheet("sheet", 0, 0, 1500, 900));
        Text("title", "Now you know equal fractions!", 0, 220, Letters.Heading with { Size = 110 }, 1300, 260);
        Button("again", -360, -200, Look.Blue, "WATCH AGAIN", 660, 220).Calls(player.LearnAgain);
        Button("finish", 360, -200, Look.Go, "GO ON", 660, 220).Calls(player.FinishLesson);
    }

    private SceneObject Key(string name, float x, Icon icon, Action does, Tint? tint = null) =>
        IconButton(name, x, KeysY, icon, KeySize, tint).Calls(does).Object;
}
