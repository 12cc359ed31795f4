namespace Tolvik.Games.Grade3.ShapeSuspects;

static class SuspectSounds
{
    public const string Jail = "suspects/jail", Shock = "suspects/shock", Cry = "suspects/cry", Smirk = "suspects/smirk";
}
