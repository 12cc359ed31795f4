using System.Globalization;

namespace Tolvik.Game.Core;

/// <summary>What the service says of a content bundle.</summary>
public class PremiumContentInfoResponse : WWWProcessor.ServerResponse
{
    public PremiumContentInfoResponseData? data { get; set; }

    /// <summary>Bytes; null when the service gave no number.</summary>
    internal long? FileSize => long.TryParse(data?.file_size, NumberStyles.None, CultureInfo.InvariantCulture, out var size) ? size : null;

    /// <summary>The version of a bundle that has one number; null when the service gave none.</summary>
    internal int? FileVersion => int.TryParse(data?.file_version, NumberStyles.None, CultureInfo.InvariantCulture, out var version) ? version : null;
}

public class PremiumContentInfoResponseData
{
    public string? file_size { get; set; }

    /// <summary>A whole number or, for the games of a grade, the JSON text of a <see cref="PremiumContentFileVersion"/>.</summary>
    public string? file_version { get; set; }
}

/// <summary>The current patch number of each grade's games.</summary>
public class PremiumContentFileVersion
{
    public int grade_k { get; set; }
    public int grade_1 { get; set; }
    public int grade_2 { get; set; }
    public int grade_3 { get; set; }
    public int grade_4 { get; set; }
    public int grade_5 { get; set; }
    public int grade_6 { get; set; }
}

/// <summary>Goes along with a question for a size: what is asked for, as a child reads it, and who wants to know.</summary>
public sealed record GettingAssetFileSizeData(string assetName, Action<bool, PremiumContentInfoResponse?>? onCompleteCallback)
{
    public string GetAssetName() => assetName;

    public Action<bool, PremiumContentInfoResponse?>? GetOnCompleteCallback() => onCompleteCallback;
}
