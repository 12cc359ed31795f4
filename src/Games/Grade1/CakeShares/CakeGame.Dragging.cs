using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.CakeShares;

// A topping on its way from a bowl to the cake.
public abstract partial class CakeGame
{
    private const int PutSounds = 5;

    public Sprite draggedToppingSprite;

    private ToppingType currentActivatedToppingType;
    private Vector2 mousePosition;

    /// <summary>The last piece that the topping touched. Leaving it doesn't clear it, so a near miss still lands.</summary>
    private PartitionCakeScript? collidedCakePieces;

    private PartitionCakeScript? raised, pressed;

    private PartitionCakeScript? Target =>
        cake is { IsServed: false, Object.Active: true } && mousePosition is { X: > -470 and < 470, Y: > -410 and < 340 }
            ? collidedCakePieces
            : null;

    private Vector2 Finger => Pointer.In(draggedToppingSprite.Object.Parent!);

    public void OnPressingIngredientButton(ToppingBowl bowl)
    {
        (currentActivatedToppingType, mousePosition, collidedCakePieces) = (bowl.buttonToppyingType, Finger, null);
        draggedToppingSprite.Picture = CakeArt.Fruit(currentActivatedToppingType);
        draggedToppingSprite.Object.Show();
        ShowTaken(bowl);
        MoveTopping();
    }

    public void MoveTopping()
    {
        foreach (var place in Strokes.Along(mousePosition, Finger, gap: 30))
            collidedCakePieces = cake.PieceAt(place - cake.Object.LocalPosition.AsVector2()) ?? collidedCakePieces;
        mousePosition = Finger;
        draggedToppingSprite.At(mousePosition.X, mousePosition.Y);
        Raise(Target);
    }

    public void OnReleaseIngredientButton()
    {
        if (Target is not { } piece)
        {
            RandomTScaleScript.ShowHandNow();
            return;
        }
        piece.SetUpTopping(currentActivatedToppingType);
        PlayPutSound();
    }

    public void EndDrag()
    {
        draggedToppingSprite.Object.Hide();
        Raise(null);
    }

    /// <summary>A tap on a piece sounds, and tops nothing: the hand shows what does.</summary>
    public void OnClickPieces()
    {
        if (!IsOpen || cake.PieceAt(Pointer.In(cake.Object)) is not { } piece)
            return;
        piece.Object.Pop(Feel.SlightlySwollen);
        PlayPutSound();
        RandomTScaleScript.ShowHandNow();
    }

    /// <summary>
    /// A topping can be drawn down again, to the bowls. Who draws a piece elsewhere, such as up to its child, is shown what to touch.
    /// </summary>
    public void OnPressPieces(bool isPressed)
    {
        var at = Pointer.In(cake.Object);
        if (isPressed)
            pressed = cake.PieceAt(at);
        else if (!IsOpen || Pointer.IsOutplayed || cake.PieceAt(at) is not null)
            return;
        else if (at.Y < -Cake.Radius && pressed is { isOccupied: true })
        {
            PlaySound("whoosh-back");
            pressed.InitializeGrid();
        }
        else
            RandomTScaleScript.ShowHandNow();
    }

    protected virtual void ShowTaken(ToppingBowl bowl) => draggedToppingSprite.Scaled(0).Object.ScaleTo(0.6f, 0.2f, Ease.BounceIn);

    private void PlayPutSound() => PlaySound($"cake/put-{GameRandom.Range(0, PutSounds) + 1}");

    private void Raise(PartitionCakeScript? piece)
    {
        if (piece == raised)
            return;
        raised?.Raise(false);
        piece?.Raise(true);
        raised = piece;
    }
}
