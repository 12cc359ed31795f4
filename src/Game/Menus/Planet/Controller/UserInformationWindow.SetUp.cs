using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;

namespace Tolvik.Game.Menus;

// From a map to the menu that the child sees.
public sealed partial class UserInformationWindow
{
    private const int CoinsToHighlight = 500;

    /// <summary>The name, the stars and the coins.</summary>
    public Label labelUserName, labelUserInfo3, labelUserInfo4;

    public Sprite[] spriteUserProfile;
    public SceneObject groupStarsObject, practiceModeBadgeObject, noPlanetsNotice;
    public SceneObject[] listObjectEnableOnLoadUsermap;
    public Tween[] listTweenerPlayOnLoadUsermap;

    /// <summary>Shown when a game has taken the coins past a multiple of 500.</summary>
    public SceneObject[] objectButtonSpaceshipHighlight = [];

    /// <summary>Shown until the child has been to a duel.</summary>
    public SceneObject? multiplayerBubble;

    /// <summary>The menu of one grade, which the hub's ship flies to.</summary>
    public bool isSingleGrade;

    /// <summary>For each planet: its id, its system, its subsystem and its place on the ring, with "|" between.</summary>
    public List<string> listTableOfContentsShortcut = [];

    public int userCurrentGrade;

    /// <summary>The hub's tutorial has brought the child here: one topic, and the finger at once.</summary>
    private bool isGuided;

    public override IEnumerator<Wait> GetUserInformation()
    {
        var profile = Map!.profile!;
        userCurrentGrade = int.TryParse(profile.grade?.TrimEnd('+'), out var grade) ? grade : 0;
        isGuided = isSingleGrade && StoredSettings.GetInt(Key("GuidedTutorialInt")) != 1;
        ShowProfile(profile);
        // This id opens nothing. A signed-in parent's key has the same name, but lies in the encrypted store.
        if (profile.user_id is { } account)
            StoredSettings.SetText("X-Parent-Id", account);
        if (profile.avatar?.id is { } avatar)
            StoredSettings.SetText(Hub.AvatarPictures.StoredKey, avatar);
        foreach (var thing in listObjectEnableOnLoadUsermap)
            thing.Show();
        foreach (var tween in listTweenerPlayOnLoadUsermap)
            tween.Forward();
        // A map that is loaded again leaves the child where they are.
        SaveLastNavigationInfo();
        BuildTopics();
        GreetForSeason();
        listTableOfContentsShortcut = [.. Shortcuts()];
        yield return Wait.For(RememberLastSelection());
        noPlanetsNotice.Active = currentSystem < 0;
        SetUpPanels();
        CallToCheckForLatestPremiumContent();
    }

    private void ShowProfile(UserMap.UserProfile profile)
    {
        labelUserName.Text = profile.first_name ?? "";
        labelUserName.Shorten();
        (labelUserInfo3.Text, labelUserInfo4.Text) = IsPractising ? ("_", "_") : ($"{profile.total_best_stars}", $"{Coins}");
        (groupStarsObject.Active, practiceModeBadgeObject.Active) = (!IsPractising, IsPractising);
        foreach (var sprite in spriteUserProfile)
            sprite.Picture = Hub.AvatarPictures.Of(profile.avatar?.id, sprite.Width);
        foreach (var highlight in objectButtonSpaceshipHighlight)
            highlight.Active = previousTotalCoins >= 0 && Coins / CoinsToHighlight > previousTotalCoins / CoinsToHighlight;
        multiplayerBubble?.Active = !IsPractising && StoredSettings.GetInt(Key("_entered_multiplayer")) != 1;
    }

    private IEnumerable<string> Shortcuts() =>
        from system in Systems.Index()
        from subsystem in system.Item.subsystem!.Index()
        let listed = Listed(system.Index, subsystem.Index)
        from planet in subsystem.Item.planet!
        select $"{planet.planet_id}|{system.Index}|{subsystem.Index}|{Math.Max(0, listed.IndexOf(planet))}";
}
