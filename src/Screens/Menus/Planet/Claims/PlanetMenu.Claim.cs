using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;
using Tolvik.Screens.Accounts;
using static Tolvik.Game.Core.UserProfileManager;
using static Tolvik.Game.Core.WWWProcessor;

namespace Tolvik.Screens.Menus;

// The claim of what was earned in practice mode. The device forgets a result only when the service has confirmed or refused it,
// and the service counts each once, so a claim that broke off anywhere can be made again.
public abstract partial class PlanetMenu
{
    public sealed record OfflineCoinClaimRequestParameter(List<GameResultInPracticeMode> all_game_results);

    public sealed class ResponseResultForOfflineMode : ServerResponse
    {
        public ResponseResultForOfflineMode_Data? data { get; set; }
    }

    public sealed record ResponseResultForOfflineMode_Data(ResponseResultForOfflineMode_Profile? profile);

    /// <param name="coins">The player's total after the claim.</param>
    public sealed record ResponseResultForOfflineMode_Profile(string? username, int coins);

    internal const string CollectedCoins = "You have collected 0000 coins earned during Practice Mode.", MissingCoins = "{0} coins could not be collected.";

    /// <summary>
    /// Claims the coins by one call that only counts the passed games, in place of one for each planet.
    /// No stars come that way.
    /// </summary>
    public bool useOptimisedOfflineCoinClaimingApi;

    public Button claimCoinButton, reconnectButton;
    public Label claimCoinButtonLabel, panelCollectCoinPopUpLabel;
    public PopUpMessageBox panelCollectCoinPopUp;

    /// <summary>Where either button comes to rest; it has their parent.</summary>
    public SceneObject claimCoinButtonPos;

    /// <summary>From the place of rest to one off the stage.</summary>
    public Vector3 claimCoinButtonWayOut = new(250, 0, 0);

    public float claimCoinButtonComingInDelay = 0.5f, claimCoinButtonComingInDuration = 0.3f, claimCoinButtonMovingOutDuration = 0.3f;

    private bool isClaiming, isClaimRepeated;

    /// <summary>The player's total in this claim's last success.</summary>
    private int? claimedTotal;

    /// <summary>Planets that got no clear answer in this claim. They wait for the next one, and hold back no other.</summary>
    private readonly HashSet<string> undecided = [];

    private Vector3 claimCoinButtonStartingPos => claimCoinButtonPos.LocalPosition + claimCoinButtonWayOut;

    /// <summary>Set from a claim's first call to its last reply.</summary>
    private static KeptText UnfinishedClaim => new(GetCurrentLoggedInGameCode() + "_UnfinishedPracticeClaim");

    private static Dictionary<string, List<GameResultInPracticeMode>> WaitingResults =>
        GetPracticeModeAllGameResultsForCurrentPlayer().game_results;

    public void ClickToClaimAccumulatedCoinsInPracticeMode()
    {
        if (IsPractising)
            ShowPracticeNotice(GameSetting.GetLocalizedString("Please connect to the internet to claim the coins from Practice Mode."));
        else if (!isClaiming && !IsLeaving)
        {
            (isClaiming, isClaimRepeated, claimedTotal) = (true, UnfinishedClaim.IsSet, null);
            undecided.Clear();
            UnfinishedClaim.Set("true");
            // An id goes into the address, and what is no number names no planet.
            ForgetPracticeModeGameResultsForCurrentPlayer([.. WaitingResults.Keys.Where(id => id == "" || !id.All(char.IsAsciiDigit))]);
            ProcessClaimingAccumulatedCoinsInPracticeMode();
        }
    }

    private IEnumerator<Wait> RunBringingInClaimOrReconnectButton()
    {
        var coins = GetCoinsInPractiseModeForCurrentPlayer();
        if (!IsPractising && (coins <= 0 || WaitingResults.Count == 0))
            yield break;
        claimCoinButtonLabel.ShowNumber(coins);
        var button = (IsPractising ? reconnectButton : claimCoinButton).Object;
        button.LocalPosition = claimCoinButtonStartingPos;
        button.Show();
        yield return claimCoinButtonComingInDelay;
        button.MoveTo(claimCoinButtonPos.LocalPosition, claimCoinButtonComingInDuration, Ease.BounceIn);
    }

    private IEnumerator<Wait> RunHidingPracticeCoinClaimButton()
    {
        yield return claimCoinButton.Object.MoveTo(claimCoinButtonStartingPos, claimCoinButtonMovingOutDuration, Ease.In);
        claimCoinButton.Object.Hide();
    }

    private void ProcessClaimingAccumulatedCoinsInPracticeMode()
    {
        var results = WaitingResults;
        string[] planets = [.. results.Keys.Except(undecided)];
        if (planets.Length == 0)
        {
            EndClaim(collected: 0, missing: 0, Coins);
            return;
        }
        if (!useOptimisedOfflineCoinClaimingApi)
            planets = planets[..1];
        var (path, form) = useOptimisedOfflineCoinClaimingApi
            ? ("game/play/result-offline", CountOfPasses(results.Values.SelectMany(games => games)))
            : ($"game/play/{planets[0]}/result-offline",
                new() { ["game_result"] = GameJson.Write(new OfflineCoinClaimRequestParameter(results[planets[0]])) });
        loadingPage.Show();
        new AccountRequest<ResponseResultForOfflineMode>(
                path, WWWProcessorManager.GetApiRequestHeadersWithCurrentLoggedInGameCode(RequestMethodType.POST), form)
            .Send(this, answer => OnAccumulatedCoinsInPracticeModeClaimed(answer, planets));
    }

    private static Dictionary<string, string> CountOfPasses(IEnumerable<GameResultInPracticeMode> games)
    {
        var count = $"{games.Count(game => GameJson.Read<Outcome>(game.game_result)?.result_progress?.is_passed == 1)}";
        var random = GameUtilTolv.GetPostResultRandom();
        return new() { ["number_of_game_pass"] = count, ["hash"] = GameUtilTolv.GetPostResultHash($"\"{count}\"", random), ["random"] = random };
    }

    private void OnAccumulatedCoinsInPracticeModeClaimed(Answer<ResponseResultForOfflineMode> answer, string[] planets)
    {
        var waiting = GetCoinsInPractiseModeForCurrentPlayer();
        if (answer.Succeeded)
            claimedTotal = answer.Reply.data?.profile?.coins ?? Coins + waiting;
        // Results that were refused would always be refused. The single call sends none, only their number.
        if (answer.Succeeded || (answer.WasRefused && !useOptimisedOfflineCoinClaimingApi))
            ForgetPracticeModeGameResultsForCurrentPlayer(planets);
        else
            undecided.UnionWith(planets);
        var mayGoOn = !answer.MustWait && answer.Status is not (ResponseStatusType.FAILED_WITH_OFFLINE or ResponseStatusType.FAILED_WITH_TIME_OUT);
        if (mayGoOn && WaitingResults.Keys.Except(undecided).Any())
            ProcessClaimingAccumulatedCoinsInPracticeMode();
        else if (!mayGoOn || (undecided.Count > 0 && claimedTotal is null))
        {
            isClaiming = false;
            loadingPage.Hide();
            FailureMessages.ShowStandardError(answer.Status);
        }
        else
        {
            var total = claimedTotal ?? Coins;
            // After a claim that broke off, the map may hold some of the coins already.
            var collected = Math.Max(total - Coins, isClaimRepeated && claimedTotal is not null ? Math.Min(waiting, total) : 0);
            if (undecided.Count > 0)
                AddCoinsInPractiseModeForCurrentPlayer(-Math.Min(waiting, collected));
            EndClaim(collected, missing: undecided.Count > 0 ? 0 : waiting - collected, total);
        }
    }

    /// <param name="missing">Coins that the button has promised, and that nobody will ever pay.</param>
    private void EndClaim(int collected, int missing, int total)
    {
        UnfinishedClaim.Delete();
        loadingPage.Hide();
        var rest = missing > 0 ? Localiser.Translate(MissingCoins, missing) : "";
        if (collected < 1)
        {
            ShowMessage(rest == "" ? "No coins were earned during Practice Mode." : rest, "Nothing Redeemed", FetchClaimedStars);
            StartRoutine(RunHidingPracticeCoinClaimButton());
            return;
        }
        var told = GameSetting.GetLocalizedString(CollectedCoins).Replace("0000", Thousands.Write(collected), StringComparison.Ordinal);
        if (rest == "")
        {
            panelCollectCoinPopUp.Object.Show();
            panelCollectCoinPopUpLabel.Text = told;
            CountUp();
        }
        else
            // This box grows with its text.
            ShowMessage($"{told}\n{rest}", "Well done!", CountUp);

        void CountUp() => StartRoutine(RunClaimingPracticeCoinComplete(total - collected, total));
    }

    private IEnumerator<Wait> RunClaimingPracticeCoinComplete(int previousCoins, int currentCoins)
    {
        yield return Wait.While(() => panelCollectCoinPopUp.Object.Active);
        yield return 0.1f;
        particleQuizRewardGain.Play();
        CountCoinsUp(previousCoins, currentCoins);
        StartRoutine(RunHidingPracticeCoinClaimButton());
        FetchClaimedStars();
    }

    /// <summary>The child stays at their planet, and new stars are celebrated as after a game.</summary>
    private void FetchClaimedStars()
    {
        if (IsLeaving)
            return;
        StoredSettings.SetInt(NewStarKey, 1);
        GetUserMap();
    }

    /// <summary>All that the count needs of a result.</summary>
    private sealed record Outcome(Progress? result_progress);

    private sealed record Progress(int is_passed);
}
