namespace Tolvik.Games.Grade3.ShapeSuspects;

static class SuspectSounds
{
    public const string Booth = "suspects/booth", Shock = "suspects/shock", Laugh = "suspects/laugh", Smirk = "suspects/smirk";
}
