using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.ExpressionTiles;

/// <summary>What happens at the gate. The clips call its methods when they get there.</summary>
public sealed class P324_StageAnimator : Behaviour
{
    public const string Intro = "Intro", Opened = "Submit, correct", Shut = "Submit, wrong";

    public Animator anim;
    public Hero hero;
    public P324_Ui ui;

    /// <summary>What is seen through the open gate.</summary>
    public Sprite world, somebody;

    private int visited;

    public void PlayIntro()
    {
        var next = GateArt.Worlds[visited++ % GateArt.Worlds.Length];
        (world.Picture, somebody.Picture) = (GateArt.Behind(next), Resources.Picture(next.Somebody)!);
        anim.Play(Intro, 0);
    }

    public void PlaySubmit(bool isCorrect) => anim.Play(isCorrect ? Opened : Shut, 0);

    public void IntroFadeInGameplay()
    {
        Hear("question");
        ui.PostIntro();
    }

    public void KeySlotted() => Hear("snap");

    public void StepOnButton() => Hear("press");

    public void PortalOpened() => Hear("power-up");

    public void PortalClosed() => Hear("door-close");

    public void Smacked()
    {
        Hear("bounce");
        hero.Answer(false);
    }

    public void CorrectResult()
    {
        Hear("cheer");
        hero.Answer(true);
    }

    public void WrongResult() => Hear("power-down");

    private static void Hear(string sound) => Feel.Hear(Resources.Sound(sound));
}
