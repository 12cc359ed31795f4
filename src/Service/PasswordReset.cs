using System.Text;
using Microsoft.Data.Sqlite;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Service.Data;

namespace Tolvik.Service;

/// <summary>
/// Sets a new password for a parent or a child who has lost theirs. No mail is sent, so they ask whoever has the data
/// folder. The service may be running meanwhile.
/// </summary>
public static class PasswordReset
{
    /// <param name="name">A parent's address or a child's login name.</param>
    /// <param name="read">The next line that is typed; null at the end.</param>
    /// <returns>The program's exit code.</returns>
    public static int Run(string? name, string folder, Func<string?> read, TextWriter output)
    {
        string? flaw;
        try
        {
            flaw = Reset(name?.Trim(), folder, prompt =>
            {
                output.Write(prompt);
                var line = read() ?? "";
                output.WriteLine();
                return line;
            }, output);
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
    private static string? Reset(string? name, string folder, Func<string, string> ask, TextWriter output)
    {
        var (file, copy) = (Path.Combine(folder, DatabaseFile.Name), Path.Combine(folder, DatabaseFile.CopyName));
        if (name == null)
            return "Usage: reset-password EMAIL_OR_LOGIN_NAME [FOLDER]";
        if (!File.Exists(file))
            return $"There is no {file}.";
        using var data = new Database();
        data.Open(file, SchemaStep.All.Count);
        data.EmptyJournal();
        var isParent = data.Number($"select count(*) from account where email = {name}") > 0;
        if (!isParent && data.Number($"select count(*) from player where username = {name}") == 0)
            return "No account has that address, and no child that login name.";
        var password = ask("New password: ");
        if ((isParent ? Accounts.FlawOfPassword(password) : Players.FlawOfPassword(password)) is { } flaw)
            return flaw;
        if (ask("Once more: ") != password)
            return "The two are not the same. Nothing was changed.";
        Schema.Prepare(data, SchemaStep.All, fill: () => { });
        if (isParent)
        {
            var hash = Passwords.Hash(password);
            data.Do(() => Accounts.Reset(data, name, hash));
        }
        else
        {
            var players = new Players(data, DataFolder.Open(folder, static _ => { }));
            data.Do(() => players.Reset(name, password));
            // Whoever knew the old password may have claimed the child.
            if (data.First($"select email from account where id = (select account from player where username = {name})", row => row.GetValue(0)) is string parent)
                output.WriteLine($"{parent} is this child's parent and sees the new password. If you don't know that address, reset its password too.");
        }
        try
        {
            // Else a mending would bring the old password back.
            data.CopyTo(copy, ".reset.draft");
        }
        catch (Exception failure) when (failure is SqliteException || SafeFile.IsRefusal(failure))
        {
            output.WriteLine($"The old password is still in {copy}, until the service can write a new copy: {failure.Message}");
        }
        return null;
    }
}
