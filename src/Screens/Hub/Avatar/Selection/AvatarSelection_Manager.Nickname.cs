using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;

namespace Tolvik.Screens.Hub;

// The third step: two wheels of words, and a die that turns both.
public sealed partial class AvatarSelection_Manager
{
    /// <summary>Where a wheel stands when it shows its first word.</summary>
    public const float WheelY = -43;

    public Sprite spriteNicknameInputAvatarIcon;
    public ScrollView scrollViewNicknameInput1, scrollViewNicknameInput2;
    public Label labelNicknameItemSample;
    public Vector3 positionNicknameItemPerOther = new(0, -150, 0);
    public IReadOnlyList<string> nameArr1 = NicknameWords.First, nameArr2 = NicknameWords.Second;

    private string Nickname =>
        PlayerNames.Shown($"{nameArr1[Reading(scrollViewNicknameInput1) - 1]} {nameArr2[Reading(scrollViewNicknameInput2) - 1]}");

    private void FillWheel(ScrollView wheel, IReadOnlyList<string> words)
    {
        for (var i = 0; i < words.Count; i++)
        {
            var entry = labelNicknameItemSample.Object.Copy();
            entry.SetParent(wheel.Object, Keep.Local);
            (entry.Name, entry.LocalPosition, entry.Get<Label>().Text) = ($"{i + 1}", positionNicknameItemPerOther * i, PlayerNames.Word(words[i]));
            entry.Show();
        }
    }

    /// <summary>
    /// The number of the word that a wheel shows, from 1. Between two words it is the upper
    /// one; beyond an end it is the outermost word.
    /// </summary>
    private int Reading(ScrollView wheel) =>
        Math.Clamp((int)MathF.Ceiling(wheel.Object.Get<Panel>().ClipOffset.Y / positionNicknameItemPerOther.Y + 0.5f), 1, wheel.Object.ChildCount);

    private void RandomiseNicknames()
    {
        foreach (var wheel in (SceneObject[])[scrollViewNicknameInput1.Object, scrollViewNicknameInput2.Object])
            wheel.SpringTo(new(wheel.X, WheelY - positionNicknameItemPerOther.Y * GameRandom.Range(0, wheel.ChildCount), 0), 8);
    }

    private IEnumerator<Wait> RunNicknameStep()
    {
        const string step = "Nickname Selection";
        yield return 0;
        Enter(groupNicknameSelection);
        spriteNicknameInputAvatarIcon.Picture = AvatarPictures.Of(CurrentAvatar, spriteNicknameInputAvatarIcon.Width);
        yield return 0.3f;
        ClearTaps();
        RandomiseNicknames();
        while (!Takes(ref tappedButtonBack, Key.Escape))
        {
            if (Takes(ref tappedButton1, Key.Enter))
            {
                ReportPush("next", step);
                // Hidden, they stand still: the name that is asked about is the one that is sent.
                scrollViewNicknameInput1.Object.Active = scrollViewNicknameInput2.Object.Active = false;
                yield return Wait.For(RunConfirmation());
                scrollViewNicknameInput1.Object.Active = scrollViewNicknameInput2.Object.Active = true;
            }
            else if (Takes(ref tappedButton2, Key.Space) || Keys.Pressed(Key.Tab))
            {
                ReportPush("randomize", step);
                RandomiseNicknames();
            }
            yield return 0;
        }
        ReportPush("back", step);
        Leave(groupNicknameSelection, RunAvatarStep());
    }
}
