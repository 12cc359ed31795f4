using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;
using static Tolvik.Game.Core.WWWProcessor;

namespace Tolvik.Screens.Accounts;

// What comes before PLAY. A new device gets a guest; who returns passes announcement, version, code and profile, in this order.
public sealed partial class ConfirmationCodeGameManager
{
    public JsonResponseGenerateXGameCode? jGenerateXGameCodeResponse;

    public void getAnonymousCode() => StartRoutine(StudentRequests.NewGuest(withLogin: false).RunPlainly(getGameCode));

    public void getAnonymousCodeAndSaveToPlayerPrefONLY() =>
        StartRoutine(GameCodeRequests.VersionedGuest("game-code/anonymous").RunPlainly(answer =>
        {
            if (answer.NewCode() is { } code)
                UserProfileManager.SetCurrentLoggedInGameCode(code);
            else
                GameLog.Debug("Get Game Code Failed, post Error: " + answer.Status);
        }));

    public void checkGameCodeForMultipleProfile()
    {
        btnStart.Show();
        var gameCode = UserProfileManager.GetCurrentLoggedInGameCode();
        StartRoutine(GameCodeRequests.Profile(gameCode).RunPlainly(answer => ServerCommandHandler.Instance.HandleServerCommand(answer.Text, () =>
        {
            if (answer.KeepProfile())
                StartRoutine(updateSingleProfileUI(UserProfileManager.GetCurrentLoggedInGameCode()));
            else
                GameLog.Debug("No profile: " + answer.Status);
        })));
    }

    private void getGameCode(Answer<JsonResponseGenerateXGameCode> answer)
    {
        jGenerateXGameCodeResponse = answer.Reply;
        if (answer.NewCode() is not { } code)
        {
            GameLog.Debug("Get Game Code Failed, post Error: " + answer.Status);
            WelcomeWithoutService();
            return;
        }
        GameUtilTolv.PlayAsGuest(code);
        StoredSettings.Commit();
        panelMultipleProfile.generateProfileUI();
        ServerCommandHandler.Instance.HandleServerCommand(answer.Text, null);
        btnStart.Show();
    }

    private IEnumerator<Wait> RunGettingAnnouncement() => GameCodeRequests.Announcement().RunPlainly(answer =>
    {
        if (answer is { Succeeded: true, Reply.data.announcements: [{ info: [{ } info, ..] } first, ..] }
            && int.TryParse(first.message_type, out var type))
            TolvikGameUtility.ShowAnnouncementBox(type, info.title ?? "", info.content ?? "", needToLocalize: true, CheckRequirementGameVersion);
        else
            CheckRequirementGameVersion();
    });

    private void CheckRequirementGameVersion(GameMessageBox? closed = null) => StartRoutine(GameCodeRequests.Version().RunPlainly(answer =>
    {
        var isLost = ServerCommandHandler.Instance.HandleServerCommand(answer.Text, null);
        if (isLost || !answer.Succeeded || !ForceUpdateVersionChecker.HoldsUp(answer.Text))
            checkGameCodeAvailability();
    }));

    private void checkGameCodeAvailability() => StartRoutine(GameCodeRequests.Check().RunPlainly(answer =>
    {
        if (answer.Status is ResponseStatusType.FAILED_WITH_TIME_OUT or ResponseStatusType.FAILED_WITH_OFFLINE)
            WelcomeWithoutService();
        else
            ServerCommandHandler.Instance.HandleServerCommand(answer.Text, answer.Reply.status is null ? btnStart.Show : checkGameCodeForMultipleProfile);
    }));

    private IEnumerator<Wait> updateSingleProfileUI(string gameCode)
    {
        welcomeBackSingleProfile.Show(GameUtilTolv.getPlayerProfile(gameCode));
        var slide = welcomeBackSingleProfile.Object.Get<PositionTween>();
        yield return 0.5f;
        slide.Forward();
        yield return 2f;
        slide.Reverse();
    }
}
