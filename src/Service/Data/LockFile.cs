using System.Diagnostics;
using Tolvik.Engine;

namespace Tolvik.Service.Data;

/// <summary>
/// A file beside the database that a program holds, alone or together with others, until it lets go or ends, even if it is killed.
/// So nobody makes or mends the database under another program, which would write on into the old one.
/// </summary>
static class LockFile
{
    /// <summary>Each start holds it alone until the database is open: the next one finds what this one has made or mended.</summary>
    public const string OfStart = "start.lock";

    /// <summary>All who have the database open hold it together.</summary>
    public const string OfUse = "service.lock";

    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(5), BetweenTries = TimeSpan.FromSeconds(0.05);

    /// <returns>Null where it can't be made or opened, on a full or write-protected disk for example: that stops nobody.</returns>
    /// <exception cref="IOException">Another program doesn't let go of it.</exception>
    public static FileStream? Hold(string database, string name, bool alone)
    {
        var path = Path.Combine(Path.GetDirectoryName(database)!, name);
        var start = Stopwatch.GetTimestamp();
        FileStream? held;
        while (!TryHold(path, alone, out held))
            if (Stopwatch.GetElapsedTime(start) < Patience)
                SpinWait.SpinUntil(static () => false, BetweenTries);
            else
                throw new IOException("Another program has the players open. Please end it, and then try again.");
        return held;
    }

    /// <summary>False while another program holds it.</summary>
    private static bool TryHold(string path, bool alone, out FileStream? held)
    {
        held = null;
        try
        {
            OwnerOnly.MakeFile(path);
            held = new(path, FileMode.Open, alone ? FileAccess.ReadWrite : FileAccess.Read, alone ? FileShare.None : FileShare.Read);
            return true;
        }
        catch (Exception refused) when (SafeFile.IsRefusal(refused))
        {
            return !SafeFile.IsHeld(refused);
        }
    }
}
