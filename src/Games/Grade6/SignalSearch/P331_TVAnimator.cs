using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.SignalSearch;

/// <summary>The big screen and who waits for the film. Its clips call these methods when they get there.</summary>
public sealed class P331_TVAnimator : Behaviour
{
    public const string Intro = "Intro", Film = "Submit, correct", Snow = "Submit, wrong";

    /// <summary>What the pirate meets: with each right answer the story goes on.</summary>
    private static readonly string[] Episodes =
        ["desert-island", "octopus", "whale", "parrot", "volcano", "t-rex", "crown", "squid", "mammoth", "dragon", "unicorn", "castle"];

    public Animator anim;
    public Sprite met;
    public Hero hero;

    private int episode;

    public void Search() => Feel.Hear("scan");

    public void ShowFilm()
    {
        met.Picture = Resources.Picture(Episodes[episode++ % Episodes.Length])!;
        Feel.Hear("cheer");
        hero.Answer(true);
    }

    public void LoseSignal()
    {
        Feel.Hear("power-down");
        hero.Answer(false);
    }
}
