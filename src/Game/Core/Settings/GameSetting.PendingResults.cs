using Tolvik.Engine;

namespace Tolvik.Game.Core;

/// <summary>The file of results that wait for the service; <see cref="PendingResults"/> knows what stands in it.</summary>
public sealed partial class GameSetting
{
    internal const string PendingFile = "/PendingPost.txt";

    public static string ReadPendingPost()
    {
        GameLog.Debug("Application.persistentDataPath : " + DataFiles.Folder);
        return DataFiles.Read(PendingFile) ?? "";
    }

    /// <summary>Replaces the whole file; false when the old one still stands.</summary>
    public static bool WritePendingPost(string text)
    {
        GameLog.Debug("WriteLine : " + Private.Shown(text));
        return DataFiles.Write(PendingFile, text + "\n");
    }

    /// <summary>One more waiting result, given as its JSON text; the file stays one record that can be read.</summary>
    public static void AddNewPendingItem(string item) => PendingResults.Add(GameJson.Read<JsonOfflineResult>(item)!);

    public static void Reset() => DataFiles.Write(PendingFile, "\n");

    public static void ClearPendingPost() => DataFiles.Write(PendingFile, "");

    /// <summary>Only where there is none: results may be waiting in it.</summary>
    public static void CreateEmptyPendingPostTXT()
    {
        if (!DataFiles.Exists(PendingFile))
            ClearPendingPost();
    }
}
