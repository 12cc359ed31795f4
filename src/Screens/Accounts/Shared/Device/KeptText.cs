using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Screens.Accounts;

/// <summary>A text that the device keeps under a key, in the stored settings or the encrypted ones. A change is on the disk at once.</summary>
public readonly record struct KeptText(string Key, bool IsSecret = false)
{
    public static KeptText Secret(string key) => new(key, IsSecret: true);

    public bool IsSet => InOpenStore ? EncryptedStore.Has(Key) : StoredSettings.Has(Key);

    /// <summary>Empty while it isn't set.</summary>
    public string Value => InOpenStore ? EncryptedStore.GetText(Key) : StoredSettings.GetText(Key);

    /// <summary>
    /// Whether the text lies in the encrypted store, which this opens first: a scene that is
    /// opened directly has had no splash to do so.
    /// </summary>
    private bool InOpenStore
    {
        get
        {
            if (IsSecret)
                GameSetup.OpenEncryptedStore();
            return IsSecret;
        }
    }

    public void Set(string value)
    {
        if (InOpenStore)
            EncryptedStore.SetText(Key, value);
        else
            StoredSettings.SetText(Key, value);
        Commit();
    }

    public void Delete()
    {
        if (InOpenStore)
            EncryptedStore.Delete(Key);
        else
            StoredSettings.Delete(Key);
        Commit();
    }

    private void Commit()
    {
        if (IsSecret)
            EncryptedStore.Commit();
        else
            StoredSettings.Commit();
    }
}
