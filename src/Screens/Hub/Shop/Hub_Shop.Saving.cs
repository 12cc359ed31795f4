using Tolvik.Engine;
using static Tolvik.Screens.Hub.Hub_SceneManager;

namespace Tolvik.Screens.Hub;

// The question whether to keep what is tried on.
public sealed partial class Hub_Shop
{
    public ScaleTween confirmSelect_TweenScale;

    /// <summary>On the dialog's panel, which is hidden while it is closed.</summary>
    public AlphaTween confirmSelect_TweenAlpha;

    private SceneObject? buttonPressedToSubmit;

    private bool IsUnchanged => genderToSet == oldGender && CheckIfArraysSame(oldCurrClothes, arr_CurrClothes);

    /// <summary>Order and repeats don't matter. An empty array is like no other.</summary>
    public static bool CheckIfArraysSame(string[] arr1, string[] arr2) => arr1.Length > 0 && arr1.All(arr2.Contains);

    public void ConfirmSelect_Open(SceneObject button)
    {
        if (button == closeButton && IsUnchanged)
            Shop_Close();
        else
            RunLocked(Ask());

        IEnumerator<Wait> Ask()
        {
            buttonPressedToSubmit = button;
            yield return Raise(confirmSelect_TweenAlpha, confirmSelect_TweenScale);
        }
    }

    public void ConfirmSelect_Close()
    {
        if (TryLock())
            StartRoutine(Decline());

        IEnumerator<Wait> Decline()
        {
            yield return Wait.For(CloseDialog());
            UnlockAndLeaveIfAsked();
        }
    }

    public void Submit_Char()
    {
        if (TryLock())
            StartRoutine(Submit());
    }

    private static Tween Raise(AlphaTween panel, ScaleTween sheet)
    {
        PlaySound("open");
        panel.Object.Show();
        panel.Forward();
        return sheet.Forward();
    }

    private IEnumerator<Wait> Submit()
    {
        GameLog.Debug($"Lock Status: [{string.Join(", ", Rows.Select(row => row.centerObj_Lock.Active ? "true" : "false"))}]");
        var locked = Rows.FindAll(row => row.centerObj_Lock.Active);
        if (locked.Count == 0 && !IsUnchanged)
        {
            GameLog.Debug("Posting new char current clothes!");
            GetPanelLoading.Show();
            Hub_GetAPI.SaveProfile(genderToSet, arr_CurrClothes);
            yield return Hub_GetAPI.UntilReady();
            yield return Wait.For(PostAvatar());
            GetPanelLoading.Hide();
            Cheer("great");
        }

        yield return Wait.For(CloseDialog());
        if (locked.Count == 0)
        {
            UnlockAndLeaveIfAsked();
            yield break;
        }

        list_ItemIdsToBuy.AddRange(locked.Select(row => row.list_SelectionParts[row.currInt]));
        yield return Wait.For(OpenPurchase());
        isAnimating = false;
    }

    /// <summary>The service keeps the worn part in place of each that isn't owned. What it answers is the saved state.</summary>
    private IEnumerator<Wait> PostAvatar()
    {
        Hub_GetAPI.SubmitAvatar(genderToSet, arr_CurrClothes, zivoreroParts);
        yield return Hub_GetAPI.UntilReady();
        SaveCurrZivoreroClothes();
    }

    private IEnumerator<Wait> CloseDialog()
    {
        confirmSelect_TweenScale.Reverse();
        yield return confirmSelect_TweenAlpha.Reverse();
        confirmSelect_TweenAlpha.Object.Hide();
    }

    private void UnlockAndLeaveIfAsked()
    {
        isAnimating = false;
        if (buttonPressedToSubmit == closeButton)
            Shop_Close();
    }
}
