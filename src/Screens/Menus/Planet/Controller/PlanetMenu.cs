using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Menus;

/// <summary>What every planet menu does alike: it loads the player's map, sees to letters and content, and opens games and other scenes.</summary>
public abstract partial class PlanetMenu : Behaviour
{
    protected const string SeenIntroductionKey = "seenIntroduction";

    /// <summary>The planets that can be opened, with their scenes. Others are not listed, whatever the map says.</summary>
    public PlanetListing[] planetList = PlanetCatalog.Listings;

    /// <summary>Takes all touches while it is shown.</summary>
    public SceneObject loadingPage;

    public AudioSource audioSourceBGM, audioSourceSFX;
    public WorldPercentilePopUpPage? worldPercentilePopUpPageRef;

    public SceneObject groupStarsObject, practiceModeBadgeObject;

    /// <summary>They come in with the map, and go again on the way to the hub.</summary>
    public SceneObject[] listObjectEnableOnLoadUsermap;

    /// <inheritdoc cref="listObjectEnableOnLoadUsermap"/>
    public Tween[] listTweenerPlayOnLoadUsermap;

    /// <inheritdoc cref="PlanetTree.Shortcuts"/>
    public List<string> listTableOfContentsShortcut = [];

    /// <summary>The grade shown, 0 for kindergarten; −1 for none.</summary>
    public int intLastGrade = -1;

    public static bool seenIntroduction => StoredSettings.GetInt(SeenIntroductionKey) > 0;

    /// <summary>The player's map; null until this visit has one that is complete.</summary>
    protected UserMap.MainSystemDataAPI? Map { get; private set; }

    protected static bool IsPractising => UserProfileManager.currentPlayerLoginMode == UserProfileManager.PlayerLoginMode.PRACTISE_MODE;

    protected static AssetBundleDownloaderV2 Downloader => AssetBundleDownloaderV2.Instance!;

    /// <summary>Turns the map into what the child sees.</summary>
    public abstract IEnumerator<Wait> GetUserInformation();

    /// <summary>Stores where the child is, to come back to.</summary>
    public abstract void SaveLastNavigationInfo(bool rememberLastUserType = false);

    public void PlaySound(AudioClip? clip)
    {
        if (clip is not null)
            audioSourceSFX.PlayOneShot(clip);
    }

    public void DisplayMessage(string body, string header, bool needToRestartScene) =>
        ShowMessage(body, header, needToRestartScene ? ResetScene : null);

    public static void EventTrack(string text)
    {
        SocialSdkManager.Instance?.LogEvent(text);
        MobileServicesManager.Instance?.LogEvent(text);
    }

    protected void BringIn()
    {
        foreach (var thing in listObjectEnableOnLoadUsermap)
            thing.Show();
        foreach (var tween in listTweenerPlayOnLoadUsermap)
            tween.Forward();
    }

    protected void ShowStarsAndCoins(Label stars)
    {
        stars.Text = IsPractising ? "_" : Thousands.Write($"{Map!.profile!.total_best_stars}");
        ShowCoins();
        (groupStarsObject.Active, practiceModeBadgeObject.Active) = (!IsPractising, IsPractising);
    }

    /// <summary>A player's own key among the stored settings.</summary>
    protected string Key(string name) => Map?.profile?.username + name;

    /// <summary>The text may be the service's, so none of it is taken for markup.</summary>
    private static void ShowMessage(string body, string header, Action? closed)
    {
        var box = TolvikGameUtility.ShowGameMessageBox(header, body, needToLocalize: true, _ => closed?.Invoke());
        foreach (var label in box.Object.AllInChildren<Label>())
            label.Style = label.Style with { Markup = false };
    }
}
