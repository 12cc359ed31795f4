using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using static Tolvik.Game.Core.WWWProcessor;

namespace Tolvik.Screens.Accounts;

/// <summary>
/// What the two pop-up forms share that add the present player to an account. Callers set the callbacks before showing one.
/// </summary>
public abstract class SubmissionForm : Behaviour
{
    public class JsonResponse_SubmissionForm : ServerResponse
    {
        /// <summary>A game code.</summary>
        public string? data { get; set; }
    }

    public const float PROCESSING_TIME_OUT = 30;

    protected const string FillAllFields = "Please Fill In All The Fields.";

    public SceneObject loadingObject, containerObject;
    public AudioClip? toggleChangedAudioClip, inputSelectedAudioClip;

    /// <summary>A field that is typed in is lifted to this height at least.</summary>
    public SceneObject inputFieldMinPosY;
    public float moveDuration = 0.2f;
    public Label headerLabel, submitButtonLabel, cancelButtonLabel;
    public InputField emailInput, passwordInput;
    public ScaleTween containerTweenScale;

    /// <summary>Once for each post. The reply is missing where none could be read.</summary>
    public Action<bool, JsonResponse_SubmissionForm?>? onSubmissionCompleteCallback;
    public Action<string>? onErrorMessageShownCallback;

    /// <summary>Once, when the form has gone.</summary>
    public Action? onCloseCallback;

    private Vector3 containerOriginalPosition;
    private bool isShowing, isHidingInProgress, isCreatingNewProfile, isInputFieldSelected;

    protected abstract InputField[] Inputs { get; }

    private InputField? SelectedInput => Array.Find(Inputs, input => input.IsSelected);

    protected override void OnCreated() => containerOriginalPosition = containerObject.LocalPosition;

    protected override void Update()
    {
        // Nothing moves away under a finger that presses it.
        if (isInputFieldSelected && SelectedInput is null && !Pointer.Held())
            AdjustPositionUponUiInputSelected(null);
    }

    public bool GetIsShowing() => isShowing;

    public string GetEmailInputValue() => emailInput.Value;

    public string GetPasswordInputValue() => passwordInput.Value;

    public void SetHeaderLabel(string header) => headerLabel.ShowTerm(header);

    public void SetSubmitButtonLabel(string buttonLabel) => submitButtonLabel.ShowTerm(buttonLabel);

    public void SetCancelButtonLabel(string buttonLabel) => cancelButtonLabel.ShowTerm(buttonLabel);

    public void SetIsCreatingNewProfile(bool flag) => isCreatingNewProfile = flag;

    public bool GetIsCreatingNewProfile() => isCreatingNewProfile;

    public void ClearAllCallbacks() => (onSubmissionCompleteCallback, onErrorMessageShownCallback) = (null, null);

    public void PlayToggleChangedAudioClip() => Play(toggleChangedAudioClip);

    public void PlayInputSelectedAudioClip() => Play(inputSelectedAudioClip);

    public void ShowErrorMessage(string errorMessage) => TolvikGameUtility.ShowGameMessageBox("ERROR", errorMessage, needToLocalize: true);

    public virtual void OnUiInputSelected() => AdjustPositionUponUiInputSelected(SelectedInput);

    public virtual void Hide()
    {
        if (!isShowing || isHidingInProgress)
            return;
        isHidingInProgress = true;
        containerTweenScale.Finished.AddOnce(OnHidden);
        containerTweenScale.Reverse();
    }

    protected void Show()
    {
        (isShowing, isHidingInProgress) = (true, false);
        containerTweenScale.Finished.Remove(OnHidden);
        Object.Show();
        loadingObject.Hide();
        foreach (var input in Inputs)
            input.Value = "";
        onErrorMessageShownCallback = ShowErrorMessage;
        containerTweenScale.Forward();
    }

    protected void Post(string path, Dictionary<string, string> form, bool addsProfile)
    {
        isCreatingNewProfile = addsProfile;
        loadingObject.Show();
        var headers = WWWProcessorManager.GetApiRequestHeadersWithCurrentLoggedInGameCode(RequestMethodType.POST);
        // The first player may be playing without a sign-in.
        if (StudentSession.OldGameCode is { IsSet: true } firstPlayer)
            headers.TryAdd(UserProfileManager.ProofHeader, firstPlayer.Value);
        StartRoutine(new AccountRequest<JsonResponse_SubmissionForm>(path, headers, form) { TimeOut = PROCESSING_TIME_OUT }.RunPlainly(answer =>
        {
            loadingObject.Hide();
            ServerCommandHandler.Instance.HandleServerCommand(answer.Text, () => OnAnswer(answer));
        }));
    }

    private void OnAnswer(Answer<JsonResponse_SubmissionForm> answer)
    {
        if (!answer.Succeeded)
            onErrorMessageShownCallback?.Invoke(TextFor(answer));
        else if (isCreatingNewProfile && answer.Reply.data is { Length: > 0 } code)
        {
            GameUtilTolv.AddGuestProfile(code, "Tolviens");
            StoredSettings.Commit();
            TolvikGameUtility.ShowGameMessageBox("New Profile Created", "A new profile is created successfully.", needToLocalize: true);
        }
        onSubmissionCompleteCallback?.Invoke(answer.Succeeded, answer.Reply.status is null ? null : answer.Reply);
    }

    private static string TextFor(Answer<JsonResponse_SubmissionForm> answer) => answer switch
    {
        { Status: ResponseStatusType.FAILED_WITH_OFFLINE } => "Failed To Connect To Server. Make Sure You're Connected To The Internet.",
        { Status: ResponseStatusType.FAILED_WITH_TIME_OUT } => TimeOutText(),
        { Message: "invalid username/password" } => "Invalid username or password.",
        { Message: "invalid email format" } => "Invalid Email Format.",
        { Message: "email used" } => "Email Has Been Used. Please Try Another Email.",
        _ => AccountRules.Refusals.Contains(answer.Message) ? answer.Message : "An unexpected error has occurred.",
    };

    private static string TimeOutText() =>
        GameSetting.GetLocalizedString("Unable to connect to a network. Please check your internet connection and try again.")
        + (Installation.SupportEmail is { Length: > 0 } email
            ? " " + Localiser.Translate("If it still doesn't work, please write to us at {0}.", email)
            : "");

    private void OnHidden()
    {
        var callback = onCloseCallback;
        (isShowing, isHidingInProgress, onCloseCallback) = (false, false, null);
        Object.Hide();
        callback?.Invoke();
    }

    private void AdjustPositionUponUiInputSelected(InputField? selectedUiInput)
    {
        isInputFieldSelected = selectedUiInput is not null;
        var lift = selectedUiInput is null ? 0
            : inputFieldMinPosY.Y - containerOriginalPosition.Y - containerObject.ToLocal(selectedUiInput.Object.Position).Y;
        containerObject.MoveTo(containerOriginalPosition + new Vector3(0, lift > 0 ? lift : 0, 0), moveDuration);
    }

    private void Play(AudioClip? clip)
    {
        if (clip is not null && Object.ActiveInHierarchy)
            Object.Get<AudioSource>().PlayOneShot(clip);
    }
}

/// <summary>A mark for a scene whose form adds a profile.</summary>
public sealed class SubmissionFormSettings : Behaviour
{
    public bool isCreatingNewProfile;

    public bool GetIsCreatingNewProfile() => isCreatingNewProfile;
}
