namespace Tolvik.Games.Grade3.FriendlyMuncher;

static class MuncherSounds
{
    public const string Intro = "question", Eat = "bite", Evolve = "muncher/grow", Success = "muncher/yay", Fail = "muncher/nay";
}
