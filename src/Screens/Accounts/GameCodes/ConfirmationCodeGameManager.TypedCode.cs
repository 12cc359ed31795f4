using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;

namespace Tolvik.Screens.Accounts;

// A code is typed in: the service checks it, the guest's stars go along, and the device switches to it.
public sealed partial class ConfirmationCodeGameManager
{
    public InputField txtCode;
    public SceneObject panelReplace, panelWarning, panelError;
    public Label lblSuccessMsg, lblErrorMsg;

    /// <summary>Move form and rocket away when the device switches to another code.</summary>
    public Tween[] departure;
    public JsonResponseVerifyGameCode? jVerifyGameCodeResponse;
    public JsonResponseProfileTransfer? jProfileTransferResponse;

    private string? VerifiedCode =>
        jVerifyGameCodeResponse is { status: "success", data.enter_game_code.code: { Length: > 0 } code } ? code : null;

    public void verifyGameCode() => Ask(GameCodeRequests.Verify(txtCode.Value), answer =>
    {
        jVerifyGameCodeResponse = answer.Reply;
        switch (VerifiedCode is null ? null : answer.Reply.data?.status?.action)
        {
            case "warning":
                panelWarning.Show();
                break;
            case "new+claim":
                Transfer(thenChoosesAvatar: true);
                break;
            case "n/a":
                OfferToSwitch(GameSetting.GetLocalizedString("Welcome back!"));
                break;
            default:
                ShowError(answer.WasRefused ? AccountRules.UnknownPlayer : null);
                break;
        }
    });

    public void profileTransfer() => Transfer(thenChoosesAvatar: false);

    public void replaceGameCode()
    {
        if (VerifiedCode is not { } code)
            return;
        foreach (var tween in departure)
            tween.Forward();
        GameCodeRequests.PlayAs(code);
        panelWarning.Hide();
        panelReplace.FadeTo(0, 0.5f);
        LoginScreens.LeaveBehind(panelLoading, levelLoad);
    }

    private void Transfer(bool thenChoosesAvatar) => Ask(GameCodeRequests.Transfer(txtCode.Value), answer =>
    {
        jProfileTransferResponse = answer.Reply;
        panelWarning.Hide();
        if (!answer.Succeeded)
        {
            ShowError(null);
            return;
        }
        if (thenChoosesAvatar)
            levelLoad = GameUtilTolv.SceneAvatar;
        OfferToSwitch(GameSetting.GetLocalizedString("Congrats ! We've saved your record. "));
    });

    private void OfferToSwitch(string greeting)
    {
        lblSuccessMsg.Text = greeting + "\n" + VerifiedCode;
        panelReplace.Show();
    }

    private void ShowError(string? reason)
    {
        lblErrorMsg.ShowTerm(reason ?? "That didn't work. Your stars are safe. Please try again.");
        panelError.Show();
    }

    /// <summary>Sends a request. The loading panel keeps the code from being changed or sent twice meanwhile.</summary>
    private void Ask<T>(AccountRequest<T> request, Action<Answer<T>> done) where T : WWWProcessor.ServerResponse, new()
    {
        panelLoading.Show();
        StartRoutine(request.RunPlainly(answer =>
        {
            panelLoading.Hide();
            done(answer);
        }));
    }
}
