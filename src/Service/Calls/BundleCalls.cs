using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using Microsoft.Extensions.FileProviders;
using Tolvik.Service.Http;

namespace Tolvik.Service.Calls;

/// <summary>
/// Which version of a content bundle is current and how large it is, read off the content folder: a bundle lies in a
/// folder p1, p2 … and the highest number is current. The files themselves are served beside the calls.
/// </summary>
sealed partial class BundleCalls(IFileProvider content)
{
    private const string GradeBundles = "asset_bundle_premium_game_v10";

    private static readonly string[] Grades = ["k", "1", "2", "3", "4", "5", "6"];

    private static readonly Reply NoSuchBundle = Reply.Refused("invalid asset path");

    public void AddTo(CallTable calls)
    {
        calls.Add("game/premium-assets", Latest);
        calls.Add("game/premium-assets/size", call => Size(call.Field("game_version"), call.Field("asset_path")));
        calls.Add("announcement/version", _ => Reply.With(new JsonObject { ["version"] = NoticeVersion() }));
    }

    /// <summary>Empty without a notice; the hub then asks for no pictures.</summary>
    private string NoticeVersion() => Newest("hub_announcement", "content_image.jpg") is { } notice ? $"v{notice.Number}" : "";

    private Reply Latest(Call call)
    {
        var version = call.Field("game_version");
        if (version == "" || call.Field("bundle_type") == "")
            return Reply.Refused("missing parameter");
        if (version == GradeBundles)
            return GradeVersions() is { } versions ? Found(0, versions) : Reply.Refused("invalid version number");
        if (call.Field("bundle_type") == "animated_lesson")
            return Newest("animated_lesson/com.tvk.grade/asset_bundle_animated_lesson", "animated_lesson.dlc") is { } lessons
                ? Found(lessons.File.Length, lessons.Number.ToString())
                : Reply.Refused("invalid version number");

        // A voice pack is asked for by the address of its first version.
        var path = call.Field("asset_path");
        if (NumberedFolder().Match(path) is { Success: true } folder)
            return Newest(path[..folder.Index], path[(folder.Index + folder.Length)..]) is { } newest
                ? Found(newest.File.Length, newest.Number.ToString())
                : NoSuchBundle;
        return Size(version, path);
    }

    private Reply Size(string version, string path)
    {
        if (version == "" || path == "")
            return Reply.Refused("missing parameter");
        // Never leads out of the content folder.
        var file = content.GetFileInfo(path);
        if (!file.Exists || file.IsDirectory)
            return NoSuchBundle;
        var number = NumberedFolder().Match(path) is { Success: true } folder ? folder.Groups["number"].Value : "1";
        return Found(file.Length, version == GradeBundles ? GradeVersions() ?? "" : number);
    }

    private static Reply Found(long size, string version) =>
        Reply.With(new JsonObject { ["file_size"] = size.ToString(), ["file_version"] = version });

    /// <summary>Each grade's number, as text inside the text. Null when there is no grade bundle at all.</summary>
    private string? GradeVersions()
    {
        var versions = new JsonObject();
        foreach (var grade in Grades)
            versions["grade_" + grade] = Newest($"premium_content_v2/com.brisko.tolvik/{GradeBundles}", $"grade_{grade}_games_al.dlc")?.Number ?? 0;
        return versions.Any(version => (int)version.Value! > 0) ? versions.ToJsonString() : null;
    }

    /// <summary>The highest numbered folder that holds the file, in it or in a system's folder below.</summary>
    private (int Number, IFileInfo File)? Newest(string folder, string file)
    {
        (int Number, IFileInfo File)? newest = null;
        foreach (var entry in content.GetDirectoryContents(folder))
            if (entry.IsDirectory && NumberedFolder().Match($"/{entry.Name}/") is { Success: true } match &&
                int.Parse(match.Groups["number"].Value) is var number && number > (newest?.Number ?? 0) &&
                Locate($"{folder}/{entry.Name}", file) is { } found)
                newest = (number, found);
        return newest;
    }

    private IFileInfo? Locate(string folder, string file)
    {
        if (content.GetFileInfo($"{folder}/{file}") is { Exists: true } here)
            return here;
        return content.GetDirectoryContents(folder).Where(entry => entry.IsDirectory)
            .Select(system => content.GetFileInfo($"{folder}/{system.Name}/{file}")).FirstOrDefault(found => found.Exists);
    }

    [GeneratedRegex("/[pv](?<number>[0-9]{1,6})/")]
    private static partial Regex NumberedFolder();
}
