using System.Text;
using Microsoft.Data.Sqlite;
using Tolvik.Engine;
using Tolvik.Service.Data;

namespace Tolvik.Service;

/// <summary>No mail is sent, so a parent who forgot the password asks whoever has the data folder. The service may be running meanwhile.</summary>
public static class PasswordReset
{
    /// <param name="read">The next line that is typed; null at the end.</param>
    /// <returns>The program's exit code.</returns>
    public static int Run(string? email, string folder, Func<string?> read, TextWriter output)
    {
        string? flaw;
        try
        {
            flaw = Reset(email?.Trim(), folder, prompt =>
            {
                output.Write(prompt);
                var line = read() ?? "";
                output.WriteLine();
                return line;
            });
        }
        catch (Exception failure) when (failure is SqliteException or LaterDatabaseException || SafeFile.IsRefusal(failure))
        {
            flaw = failure.Message;
        }
        output.WriteLine(flaw ?? "The password is set. Every device has to sign in again.");
        return flaw == null ? 0 : 1;
    }

    /// <summary>A line from the terminal that doesn't appear on it.</summary>
    public static string? ReadUnseen()
    {
        if (Console.IsInputRedirected)
            return Console.ReadLine();
        var line = new StringBuilder();
        while (Console.ReadKey(intercept: true) is { Key: not ConsoleKey.Enter } key)
            if (key.Key == ConsoleKey.Backspace)
                line.Length = Math.Max(0, line.Length - 1);
            else if (!char.IsControl(key.KeyChar))
                line.Append(key.KeyChar);
        return line.ToString();
    }

    /// <summary>Why not; null when it is done.</summary>
    private static string? Reset(string? email, string folder, Func<string, string> ask)
    {
        var (file, copy) = (Path.Combine(folder, DatabaseFile.Name), Path.Combine(folder, DatabaseFile.CopyName));
        if (email == null)
            return "Usage: reset-password EMAIL [FOLDER]";
        if (!File.Exists(file))
            return $"There is no {file}.";
        using var data = new Database(file, SchemaStep.All.Count);
        if (data.Number($"select count(*) from account where email = {email}") == 0)
            return "No account has that address.";
        var password = ask("New password: ");
        if (Accounts.FlawOfPassword(password) is { } flaw)
            return flaw;
        if (ask("Once more: ") != password)
            return "The two are not the same. Nothing was changed.";
        Schema.Prepare(data, SchemaStep.All, fill: () => { });
        var hash = Passwords.Hash(password);
        data.Do(() => Accounts.Reset(data, new(data, TimeProvider.System), email, hash));
        // Else a mending would bring the old password back. Under a name of its own first: the service may be copying too.
        data.CopyTo(copy + ".new");
        File.Move(copy + ".new", copy, overwrite: true);
        return null;
    }
}
