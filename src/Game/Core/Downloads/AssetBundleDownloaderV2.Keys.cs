using Tolvik.Engine;
using static Tolvik.Game.Core.GameSetup;

namespace Tolvik.Game.Core;

// Where bundles lie, and what the stored settings remember of the last one.
public sealed partial class AssetBundleDownloaderV2
{
    private const string LessonVersion = "asset_bundle_animated_lesson", LessonApp = "com.tvk.grade", LessonFile = "animated_lesson.dlc";

    private string VersionName => GameSetting.GetAssetBundleVersionForPremiumGameByGrade(currentSelectedGrade);

    public static string GetPremiumContentAssetBundleFileName(GameGrade grade) =>
        GradeContent.NameOf(grade) is { Length: > 0 } name ? $"grade_{name.ToLowerInvariant()}_games_al.dlc" : "";

    public string GetPremiumContentAssetBundleFilePath(string assetBundleVersion, int assetBundlePatchNumber, string assetBundleFileName) =>
        Address("premium_content_v2", GameSetting.PREMIUM_CONTENT_BUNDLE_ID, assetBundleVersion, assetBundlePatchNumber, assetBundleFileName);

    public string GetAnimatedLessonAssetBundlePath(string assetBundleVersion, int assetBundlePatchNumber, string assetBundleFileName) =>
        Address("animated_lesson", LessonApp, assetBundleVersion, assetBundlePatchNumber, assetBundleFileName);

    public string GetVoiceOverAssetBundleFilePath(string assetBundleVersion, int assetBundlePatchNumber, string assetBundleFileName) =>
        Address("voice_over_v2", GameSetting.PREMIUM_CONTENT_BUNDLE_ID, assetBundleVersion, assetBundlePatchNumber, assetBundleFileName);

    public override string GetVoiceOverAssetBundlePath(int version) => GetVoiceOverAssetBundleFilePath(VoiceOverVersion, version, VoicePackName);

    public override string GetVoiceOverURL() => GetAssetBundleServerURL() + "voice_over_v2/";

    public string GetCurrentPremiumContentVersionKeyName() => "PremiumContentAssetBundleVersion_" + currentPremiumContentAssetBundleName;

    public string GetCurrentCachedPremiumContentAssetBundleFilePathKeyName() => "CachedPremiumContentAssetBundleFilePath_" + currentPremiumContentAssetBundleName;

    public string GetCurrentCachedPremiumContentAssetBundlePatchNumberKeyName(string filePath) => "CachedPremiumContentAssetBundlePatchNumber_" + WithoutHost(filePath);

    protected override bool HasDownloadedPremiumContent => StoredSettings.GetText(GetCurrentPremiumContentVersionKeyName()) is { Length: > 0 } stored && stored == VersionName;

    protected override BundleKey StoredBundle => StoredSettings.GetText(GetCurrentCachedPremiumContentAssetBundleFilePathKeyName()) is var address
        ? new(address, StoredSettings.GetInt(GetCurrentCachedPremiumContentAssetBundlePatchNumberKeyName(address))) : default;

    protected override int StoredVersionOf(BundleKey bundle) =>
        StoredSettings.GetInt(GetCurrentCachedPremiumContentAssetBundlePatchNumberKeyName(bundle.Address), -1);

    private void Remember(BundleKey bundle)
    {
        StoredSettings.SetText(GetCurrentCachedPremiumContentAssetBundleFilePathKeyName(), bundle.Address);
        StoredSettings.SetInt(GetCurrentCachedPremiumContentAssetBundlePatchNumberKeyName(bundle.Address), bundle.Version);
        StoredSettings.SetText(GetCurrentPremiumContentVersionKeyName(), VersionName);
        StoredSettings.Commit();
    }

    private string Address(string folder, string app, string version, int patch, string file) =>
        $"{GetAssetBundleServerURL()}{folder}/{app}/{version}/p{Text(patch)}/{PlatformFolder}/{file}";
}
