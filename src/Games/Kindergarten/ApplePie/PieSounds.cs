namespace Tolvik.Games.Kindergarten.ApplePie;

static class PieSounds
{
    public const string ContainerMove = "slide", DispenserCharge = "pie/rumble", PieLeaves = "whoosh";
    public const string TolvpleSpawned = "jump", TolvplePressed = "pick-up", TolvpleLands = "drop", TolvpleDisappear = "pop";
    public const string Yay = "pie/yay", Nay = "pie/nay";
    public const string OvenFall = "whoosh-back", OvenLand = "land", OvenShake = "pie/baking", OvenDing = "pie/ding";
}
