namespace Tolvik.Games.Kindergarten.StarCounting;

static class StarSounds
{
    public const string PutJar = "stars/jar", Absorb = "stars/absorb", StarsCollect = "star", StarSpawn = "stars/spawn", Pop = "pop";
    public const string Hohoho = "stars/hoot", Scream = "stars/whoops";

    private const int Notes = 10;

    /// <summary>Counting climbs a scale, which begins again after ten.</summary>
    public static string Note(int count) => $"stars/note-{(count + Notes - 1) % Notes + 1}";
}
