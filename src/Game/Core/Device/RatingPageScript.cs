using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Game.Core;

/// <summary>
/// The card of the planet menu that asks for a rating after every third result shown online. Its store and feedback buttons
/// lead through the parental gate, which opens <see cref="Weblink"/>.
/// </summary>
public sealed class RatingPageScript : Behaviour
{
    private const string CountKey = "SpawnSequence", DisabledKey = "DisableNotification", InstalledKey = "FirstTimeInstall", VersionKey = "CurrentVersion";
    private const float Sliding = 0.3f;

    public SceneObject RatingCard;

    /// <summary>Shows <see cref="UpdateDesc_Text"/> after an update.</summary>
    public Label UpdatedTextLbl;
    public string UpdateDesc_Text = "We've fixed bugs & added new games. Yay! Tell us what you think.";
    public Vector3 RatingCard_DefPos;
    public Vector3 RatingCard_OffScreenPos = new(0, -2700, 0);

    /// <summary>The count at which the card is shown.</summary>
    public int PlanetSpawnCounterMax = 3;

    /// <summary>Hidden while the card is shown.</summary>
    public SceneObject?[] ObjectDisables = [];
    public UnlockNewGameScript? unlockNewGameScript;

    /// <summary>What the parental gate opens next.</summary>
    public string Weblink = " ";
    public bool EnableSendLink;

    private static bool IsDisabled => StoredSettings.GetInt(DisabledKey) != 0;

    /// <summary>Counts one result that was shown.</summary>
    public static void AddRatingPageCounter()
    {
        if (IsDisabled || !GameSetting.isOnline)
            return;
        StoredSettings.SetInt(CountKey, StoredSettings.GetInt(CountKey) + 1);
        GameLog.Debug(StoredSettings.GetInt(CountKey).ToString());
    }

    protected override void Start() => RatingCard.Hide();

    public void SpawnRatingPage() => StartRoutine(RunShowing());

    /// <summary>Shows the card whatever was counted.</summary>
    public void DirectSpawnRatingPage()
    {
        RatingCard.LocalPosition = RatingCard_OffScreenPos;
        StartRoutine(RunSlidingIn(Vector3.Zero));
    }

    public void StoreRedirectLink() => LeadTo(Installation.StorePage);

    public void FeedbackRedirectLink()
    {
        GameLog.Debug("Feedback link");
        LeadTo(Installation.FeedbackPage);
    }

    /// <summary>Never asks again, until an update.</summary>
    public void NoThanksDisable()
    {
        Disable();
        StoredSettings.SetInt(CountKey, 0);
        RatingCard.MoveTo(RatingCard_OffScreenPos, Sliding, Ease.Out);
        SetOthers(shown: true);
        After(Sliding, RatingCard.Hide);
    }

    public void GenericHideRatingCard()
    {
        StoredSettings.SetInt(CountKey, 0);
        SetOthers(shown: true);
        RatingCard.Hide();
        if (unlockNewGameScript.Exists())
            unlockNewGameScript.OnClickCancelButton();
    }

    /// <summary>After an update the card asks anew and says what is new.</summary>
    public void VersionCompare()
    {
        var isFirst = StoredSettings.GetInt(InstalledKey) == 0;
        if (!isFirst && StoredSettings.GetText(VersionKey) == GameSetting.GAMEVERSION)
            return;
        StoredSettings.SetInt(InstalledKey, 1);
        StoredSettings.SetText(VersionKey, GameSetting.GAMEVERSION);
        // Past its number the card never comes, and results were counted long before there was a card.
        if (!isFirst || StoredSettings.GetInt(CountKey) > PlanetSpawnCounterMax)
            StoredSettings.SetInt(CountKey, 0);
        if (isFirst)
            return;
        UpdatedTextLbl.Text = GameSetting.GetLocalizedString(UpdateDesc_Text);
        StoredSettings.SetInt(DisabledKey, 0);
    }

    internal static void Disable() => StoredSettings.SetInt(DisabledKey, 1);

    internal static string Describe() => $"Sequence: {StoredSettings.GetInt(CountKey)}\nDisables?: {StoredSettings.GetInt(DisabledKey)}";

    private void LeadTo(string page)
    {
        StoredSettings.SetInt(CountKey, 0);
        Weblink = page;
    }

    private void SetOthers(bool shown)
    {
        foreach (var thing in ObjectDisables)
            if (thing.Exists())
                thing.Active = shown;
    }

    private IEnumerator<Wait> RunShowing()
    {
        if (IsDisabled || StoredSettings.GetInt(CountKey) != PlanetSpawnCounterMax)
            yield break;
        StoredSettings.SetInt(CountKey, 0);
        yield return 1f;
        yield return Wait.For(RunSlidingIn(RatingCard_DefPos));
    }

    private IEnumerator<Wait> RunSlidingIn(Vector3 place)
    {
        RatingCard.Show();
        RatingCard.MoveTo(place, Sliding, Ease.In);
        yield return Sliding;
        SetOthers(shown: false);
    }
}

/// <summary>Lets the card look whether there is something new, or its time has come, whenever the menu opens.</summary>
public sealed class RatingPageTriggerPlanetMenu : Behaviour
{
    public RatingPageScript ratingPageScript;

    protected override void Start()
    {
        ratingPageScript.VersionCompare();
        ratingPageScript.SpawnRatingPage();
    }
}

/// <summary>Counts a result when its scene starts.</summary>
public sealed class CounterTracker : Behaviour
{
    protected override void Start()
    {
        RatingPageScript.AddRatingPageCounter();
        GameLog.Debug(RatingPageScript.Describe());
    }
}
