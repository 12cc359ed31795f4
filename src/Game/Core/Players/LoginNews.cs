using Tolvik.Engine;

namespace Tolvik.Game.Core;

/// <summary>Game codes that the login must see to at its next start. They outlast a restart once the stored settings are committed.</summary>
public readonly record struct LoginNews(string Key)
{
    /// <summary>Who has played here by a long code alone, and may have no other way back to their stars.</summary>
    public static LoginNews Guests => new("GuestsWithoutLogin");

    /// <summary>Who was deleted on another device, by login name and by long code.</summary>
    public static LoginNews Deleted => new("DeletedGameCodes");

    public string[] Codes => StoredSettings.GetText(Key).Split('\n', StringSplitOptions.RemoveEmptyEntries);

    public void Add(string code) => StoredSettings.SetText(Key, string.Join('\n', Codes.Union([code])));

    public void Remove(string code) => StoredSettings.SetText(Key, string.Join('\n', Codes.Except([code])));
}
