namespace Tolvik.Engine;

public enum LogLevel { Debug, Warning, Error }

public readonly record struct LogEntry(LogLevel Level, string Text);

/// <summary>
/// What the game says about itself. Lines belong to the running game, so tests can read them. Never log passwords,
/// tokens or whole answers of the service.
/// </summary>
public static class GameLog
{
    private const int Kept = 2000;

    public static void Debug(string text) => Add(LogLevel.Debug, text);

    public static void Warning(string text) => Add(LogLevel.Warning, text);

    public static void Error(string text) => Add(LogLevel.Error, text);

    public static void Error(Exception exception) => Add(LogLevel.Error, exception.ToString());

    public static IReadOnlyList<LogEntry> Entries => RunningGame.Current.LogEntries;

    /// <summary>How many lines there have been: whoever shows them sees by it whether there are new ones.</summary>
    public static int Written => RunningGame.Current.LinesLogged;

    /// <summary>Switches plain lines off and on; warnings and errors are always kept.</summary>
    public static bool DebugEnabled
    {
        get => RunningGame.Current.LogsDebug;
        set => RunningGame.Current.LogsDebug = value;
    }

    private static void Add(LogLevel level, string text)
    {
        if (RunningGame.CurrentOrNone is not { } game)
        {
            Console.Error.WriteLine(text);
            return;
        }
        if (level == LogLevel.Debug && !game.LogsDebug)
            return;
        lock (game.Log)
        {
            if (game.Log.Count == Kept)
                game.Log.RemoveRange(0, Kept / 2);
            game.Log.Add(new(level, text));
            game.LinesLogged++;
        }
        game.Options.Logged?.Invoke(new(level, text));
    }
}
