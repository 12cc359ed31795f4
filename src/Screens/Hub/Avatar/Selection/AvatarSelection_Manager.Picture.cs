using Tolvik.Engine;
using Tolvik.Game.Contract;

namespace Tolvik.Screens.Hub;

// The second step: a row of portraits, and below it the Zivorero of the one in the middle.
public sealed partial class AvatarSelection_Manager
{
    public const float PictureGap = 500, RowY = -200;

    /// <summary>Its children are the pictures in their order, the last one at x 0.</summary>
    public Panel panelAvatarDisplay;
    public TolvikMulti_ZivoreroParts preview;

    private int previewed;

    /// <summary>The one whose picture is nearest the middle.</summary>
    public int CurrentAvatar
    {
        get
        {
            var (row, nearest) = (panelAvatarDisplay.Object, 0);
            for (var i = 1; i < row.ChildCount; i++)
                if (Math.Abs(row.Child(i).Position.X) < Math.Abs(row.Child(nearest).Position.X))
                    nearest = i;
            return nearest + 1;
        }
    }

    public void CenterOn(int avatar) => panelAvatarDisplay.Object.Get<CenterOnChild>().CenterOn(panelAvatarDisplay.Object.Child(avatar - 1));

    private IEnumerator<Wait> RunAvatarStep()
    {
        const string step = "Avatar Selection";
        yield return 0;
        Enter(groupAvatarSelection);
        yield return 0.1f;
        panelAvatarDisplay.Object.SpringTo(new(PictureGap * GameRandom.Range(0, AvatarPictures.Count), RowY, 0), 16);
        yield return 0.4f;
        ClearTaps();
        while (!Takes(ref tappedButtonBack, Key.Escape))
        {
            if (Takes(ref tappedButton1, Key.Enter))
            {
                // A row that still moves stays with what was seen.
                CenterOn(CurrentAvatar);
                ReportPush("next", step);
                Report($"AVATAR MENU: Selected avatar {CurrentAvatar}.");
                if (AsksForNickname)
                {
                    Leave(groupAvatarSelection, RunNicknameStep());
                    yield break;
                }
                yield return Wait.For(RunConfirmation());
            }
            else if (Takes(ref tappedButton2, Key.Left))
                StartRoutine(RunSliding(PictureGap));
            else if (Takes(ref tappedButton3, Key.Right))
                StartRoutine(RunSliding(-PictureGap));
            yield return 0;
        }
        ReportPush("back", step);
        if (AsksForGrade)
            Leave(groupAvatarSelection, RunGradeStep());
        else
            GoToLogin();
    }

    /// <summary>
    /// Slides the row by a distance, and then brings the nearest picture to the middle. So the
    /// row also comes back from beyond its ends.
    /// </summary>
    private IEnumerator<Wait> RunSliding(float distance)
    {
        panelAvatarDisplay.Object.SpringTo(new(panelAvatarDisplay.Object.X + distance, RowY, 0), 32);
        yield return 0.14f;
        CenterOn(CurrentAvatar);
    }

    private void DressPreview()
    {
        if (!groupAvatarSelection.Active || previewed == CurrentAvatar)
            return;
        previewed = CurrentAvatar;
        preview.Wear(ZivoreroOutfit.OfAvatar(previewed));
        preview.figure.Play(TolvikMulti_ZivoreroParts.Joy, 0);
    }
}
