/*
 * Sells a draw for a turn of the handle. Show writes the price, resets the wheel and enables the
 * handle only if the coins suffice. OnRotatingValueUpdated watches the turn; at targetValue it
 * changes the mode and hides the machine, and the purchase callback runs when the machine has slid
 * away. Closing by hand goes through Spaceship instead.
 */
using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Hub;

/// <summary>The capsule machine: three quarters of a turn buy one draw.</summary>
public sealed class SpaceshipGachapon : SpaceshipDial
{
    private static readonly Color Greyed = 0x9094A8, Lit = 0x7CFF6A;

    public Spaceship spaceshipRef;
    public SceneObject moveToPoint, darkLayer;
    public float moveDuration = 0.2f, targetValue = 270;
    public Label priceLabel;
    public Collider twisterCollider;
    public Sprite twisterSprite;

    /// <summary>Two lamps, which are lit while the handle can be turned.</summary>
    public Sprite twisterSpriteGraphicOne, twisterSpriteGraphicTwo;

    private Action? OnPurchaseCompleteCallback;
    private Vector3 originalPosition;

    protected override void OnCreated()
    {
        base.OnCreated();
        // A world position, because Hide moves the machine back in world space.
        originalPosition = Object.Position;
    }

    public void Show(int playerCoin, int purchasePrice, Action OnPurchaseCompleteCallback)
    {
        (this.OnPurchaseCompleteCallback, priceLabel.Text) = (OnPurchaseCompleteCallback, Thousands.Write(purchasePrice));
        darkLayer.Show();
        rotator.Reset();
        // Coins equal to the price are enough. With fewer, the machine still slides in, but with a
        // grey handle and a message.
        if (playerCoin < purchasePrice)
        {
            spaceshipRef.GetCoinRewardSystem().ShowNotEnoughCoins();
            DisableTwister();
        }
        else
            EnableTwister();
        Object.MoveToWorld(moveToPoint.Position, moveDuration, Ease.Out);
        Sounds.PlayGachaponShowingSound();
    }

    public void Hide(Action? onCompleteCallback)
    {
        DisableRotator();
        // The dark layer and the callback wait for the end of the slide, so what follows a
        // purchase starts only when the machine is back in its place.
        Object.MoveToWorld(originalPosition, moveDuration).Finished.AddOnce(() =>
        {
            darkLayer.Hide();
            onCompleteCallback?.Invoke();
        });
    }

    public void ClickToClose()
    {
        // Once the turn is complete the mode is no longer PURCHASING_ITEM, so a click during the
        // slide doesn't also go back.
        if (spaceshipRef.GetCurrentTransitionMode() == Spaceship.TransitionModes.PURCHASING_ITEM)
            spaceshipRef.GoBackToPreviousMode();
    }

    public void EnableTwister()
    {
        (twisterCollider.Enabled, twisterSprite.Color) = (true, Color.White);
        twisterSpriteGraphicOne.Color = twisterSpriteGraphicTwo.Color = Lit;
        EnableRotator();
    }

    public void DisableTwister()
    {
        twisterCollider.Enabled = false;
        twisterSprite.Color = twisterSpriteGraphicOne.Color = twisterSpriteGraphicTwo.Color = Greyed;
    }

    protected override void OnRotatingValueUpdated(float value)
    {
        // With the target at 270, a value of 269 goes on to the base class, while 270 or more
        // completes the purchase.
        if (value < targetValue)
        {
            base.OnRotatingValueUpdated(value);
            return;
        }
        Sounds.PlayRotatingCompleteSound();
        spaceshipRef.SetCurrentTransitionMode(Spaceship.TransitionModes.TRANSITION_ANIMATION);
        Hide(OnPurchaseCompleteCallback);
    }
}
