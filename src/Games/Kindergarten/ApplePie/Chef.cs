using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.ApplePie;

/// <summary>A baker who comes for one pie.</summary>
public sealed class Chef : Behaviour
{
    public const string WalkIn = "Char_WalkIn", Idle = "Char_Idle1", WalkOutWin = "Char_WalkOutWin", WalkOutLose = "Char_WalkOutLose";

    public Hero hero;
    public Animator legs;

    public void Come()
    {
        Object.Show();
        legs.Play(WalkIn, 0);
    }

    public void Taste(bool isGood)
    {
        hero.Answer(isGood);
        Feel.Hear(Resources.Sound(isGood ? PieSounds.Yay : PieSounds.Nay));
    }

    public void Leave(bool isGlad) => legs.Play(isGlad ? WalkOutWin : WalkOutLose);
}
