namespace Tolvik.Games.Grade3.ShapeSuspects;

static class SuspectSounds
{
    public const string Cage = "suspects/cage", Shock = "suspects/shock", Cry = "suspects/cry", Smirk = "suspects/smirk";
}
