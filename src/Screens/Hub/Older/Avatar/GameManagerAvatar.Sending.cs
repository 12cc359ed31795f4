/*
 * Asks for a last confirmation and sends the choice. OpenConfirmation copies the chosen picture,
 * age and name onto the sheet, and submitAvatar stores the choice, posts it and updates the
 * profile. Answered then loads the menu, or shows the failure and leads back to the sheet. The
 * flag isSending locks closing, going back and sending again in the meantime.
 */
using Tolvik.Engine;
using Tolvik.Game.Core;
using static Tolvik.Game.Core.WWWProcessor;

namespace Tolvik.Screens.Hub;

// The last question, and the way of the choice to the service.
public sealed partial class GameManagerAvatar
{
    private const int KindergartenAge = 5, LastGrade = 6;

    /// <summary>Hidden behind the confirmation, the wheels stand still: the name that is asked about is the one that is sent.</summary>
    public SceneObject nameWheels;
    public Sprite spriteChosenAvatar;
    public Label labelChosenAge, labelChosenNickname;

    private bool isSending;

    /// <summary>
    /// Ages up to 5 give "K", 6 gives "1", 11 gives "6", and 12 gives "6+". The age must be a plain
    /// number, which is why the zone cuts the "&lt;" off "&lt;5" before it reports.
    /// </summary>
    private string Grade => (int.Parse(ageStr) - KindergartenAge) switch { <= 0 => "K", > LastGrade => "6+", var grade => $"{grade}" };

    public void OpenConfirmation()
    {
        nameWheels.Hide();
        spriteChosenAvatar.Picture = PictureOf(avatarId, spriteChosenAvatar.Width);
        (labelChosenAge.Text, labelChosenNickname.Text) = (ageStr, Nickname);
        panelConfirmation.Show();
        panelConfirmation.FindInChildren<ScaleTween>()!.Restart();
    }

    public void CloseConfirmation()
    {
        if (isSending)
            return;
        panelConfirmation.Hide();
        nameWheels.Show();
    }

    public void submitAvatar()
    {
        if (isSending)
            return;
        // Stays set after a success, so that nothing can be tapped twice while the menu loads.
        // Only the callback of a failure clears it.
        isSending = true;
        GameLog.Debug("nickname1Id " + nickname1Id);
        GameLog.Debug("nickname2Id " + nickname2Id);
        GameLog.Debug("avatar_id " + avatarId);
        GameLog.Debug("Grade " + Grade);
        AvatarChoice.Store(avatarId, nickname1Id, nickname2Id, Grade);
        AvatarChoice.Post(new() { ["nickname1"] = nickname1Id, ["nickname2"] = nickname2Id, ["avatar_id"] = avatarId, ["grade"] = Grade }, Answered);
        GameUtilTolv.updatePlayerProfile(
            UserProfileManager.GetCurrentLoggedInGameCode(), grade: Grade, nickname1: firstNameDetector.detectedString,
            nickname2: lastNameDetector.detectedString, avatarID: avatarId);
    }

    private void Answered(ResponseStatusType status, string _)
    {
        GameLog.Debug((status == ResponseStatusType.SUCCESS ? "post Ok!: " : "post NOT Ok!: ") + status);
        if (status == ResponseStatusType.SUCCESS)
        {
            SceneLoader.Load(GameUtilTolv.SceneSystemMenu);
            return;
        }
        // CloseConfirmation would return at once here, as isSending is still set, and it would
        // also bring the wheels back.
        panelConfirmation.Hide();
        AvatarChoice.ShowFailure(status, () =>
        {
            isSending = false;
            OpenConfirmation();
        });
    }
}
