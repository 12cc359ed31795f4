using Tolvik.Engine;

namespace Tolvik.Game.Core;

/// <summary>What a program does with its data folder before game or service look into it.</summary>
public static class DataFolder
{
    /// <summary>Files that are of no use without the keys they were written with. The database isn't one of them.</summary>
    private static readonly string[] BoundToKeys = [StoredSettings.FileName, EncryptedStore.FileName, GameSetting.PendingFile];

    /// <summary>Also where the system has no such place yet: it would otherwise name none, and all would lie wherever the program was started.</summary>
    public static string Usual => Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Tolvik");

    /// <summary>
    /// Closes the folder to other users and loads the secrets. If these are lost for good, the files that need them are
    /// moved aside: otherwise the game would play under a code that nobody knows, and send results that no service takes.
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
