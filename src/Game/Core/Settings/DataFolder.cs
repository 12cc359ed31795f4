using Tolvik.Engine;

namespace Tolvik.Game.Core;

/// <summary>What a program does with its data folder before game or service look into it.</summary>
public static class DataFolder
{
    /// <summary>They hold the player's code, and what was signed or enciphered. The database keeps its stars under any keys.</summary>
    private static readonly string[] BoundToKeys = [StoredSettings.FileName, EncryptedStore.FileName, GameSetting.PendingFile];

    /// <summary>
    /// Makes it its owner's alone and finds the secrets. Where they are gone for good, what only they could use is kept aside:
    /// left in place, it would have the game play under a code that nobody knows and send results that nobody takes.
    /// </summary>
    public static Secrets Open(string folder, Action<StorageTrouble> report)
    {
        OwnerOnly.MakeFolder(folder);
        return Secrets.LoadOrCreate(Path.Combine(folder, Secrets.FileName), report, beforeNewOnes: () =>
        {
            var bound = BoundToKeys.Select(name => new SafeFile(Path.Join(folder, name), report)).Where(file => file.Exists).ToList();
            foreach (var file in bound)
                file.Retire("Its keys are lost.");
            if (bound.Count > 0)
                report(StorageTrouble.KeysLost);
        });
    }
}
