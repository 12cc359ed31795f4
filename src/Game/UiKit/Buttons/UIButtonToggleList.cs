/*
 * Keeps one button of a group down. SetUp waits a frame and chooses the default button; after
 * that, a press handler calls SelectButton, which releases the last button and holds the new one
 * down. lastSelectedButton carries the choice from one call to the next.
 */
using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

/// <summary>A group of buttons of which exactly one is chosen: that one stays down and can't be pressed.</summary>
public sealed class UIButtonToggleList : Behaviour
{
    public Button defaultSelectedButton;
    public Color selectedButtonColor = Color.White, deselectedButtonColor = Color.White;

    [NotCopied] public bool isSetUp;
    [NotCopied] public Button? lastSelectedButton;

    /// <summary>Only the first call counts.</summary>
    public void SetUp()
    {
        if (isSetUp)
            return;
        isSetUp = true;
        StartRoutine(RunSettingUp());
    }

    public void SelectButton(Button targetButton)
    {
        // The release comes first, so choosing the same button twice still leaves it down.
        if (lastSelectedButton.Exists())
        {
            lastSelectedButton.Enabled = true;
            lastSelectedButton.NormalColor = deselectedButtonColor;
            lastSelectedButton.Object.Find<ButtonBehaviourForSpriteAsset>()?.SetToReleasedState();
        }
        lastSelectedButton = targetButton;
        // A chosen button is disabled, so its colour has to come from DisabledColor.
        targetButton.DisabledColor = selectedButtonColor;
        targetButton.Enabled = false;
        targetButton.Object.Find<ButtonBehaviourForSpriteAsset>()?.SetToPressedState();
    }

    private IEnumerator<Wait> RunSettingUp()
    {
        yield return Wait.Frame;
        SelectButton(defaultSelectedButton);
    }
}
