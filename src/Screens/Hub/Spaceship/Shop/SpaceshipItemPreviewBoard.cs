/*
 * Shows a won item on a board above a dark layer and calls back when the board is gone. Show keeps
 * the callback, and Hide starts the routine that shrinks the board, clears both flags and then
 * calls back. isShowing stays true during the shrinking.
 */
using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Screens.Hub;

/// <summary>Presents what a draw has won.</summary>
public sealed class SpaceshipItemPreviewBoard : SpaceshipPart
{
    public const int PictureSize = 520;

    public SceneObject darkLayerObject, boardObject;
    public Sprite imageUiSprite;
    public Label nameLabel;
    public float boardShowingDuration = 0.3f, boardHidingDuration = 0.3f;

    private Action? onHidingComplete;
    private bool isShowing, isHiding;

    public bool GetIsShowing() => isShowing;

    public void Show(string itemName, Picture? itemImage, Action? onHidingComplete)
    {
        (this.onHidingComplete, isShowing, imageUiSprite.Picture) = (onHidingComplete, true, itemImage);
        // Follows the assignment of the picture, since the size is taken from it.
        imageUiSprite.UseNaturalSize();
        nameLabel.ShowTerm(itemName);
        ShowDarkLayer();
        (boardObject.Active, boardObject.LocalScale) = (true, Vector3.Zero);
        boardObject.ScaleTo(1, boardShowingDuration, Ease.BackOut);
    }

    public void ClickToClose()
    {
        Sounds.PlayBackButtonSound();
        Hide();
    }

    public void Hide()
    {
        // Ignored when no board is showing or one is already shrinking, so a second click doesn't
        // run the callback twice.
        if (isShowing && !isHiding)
            StartRoutine(RunHiding());
    }

    public void ShowDarkLayer() => darkLayerObject.Show();

    public void HideDarkLayer() => darkLayerObject.Hide();

    private IEnumerator<Wait> RunHiding()
    {
        isHiding = true;
        yield return boardObject.ScaleTo(0, boardHidingDuration);
        boardObject.Hide();
        HideDarkLayer();
        // Cleared before the callback, so that it can call Show for another item without having
        // the new state wiped.
        isShowing = isHiding = false;
        onHidingComplete?.Invoke();
    }
}
