using Tolvik.Engine;

namespace Tolvik.Screens.Hub;

/// <summary>The door of a locked floor. Its wheel counts the coins that the child puts in.</summary>
public sealed class SpaceshipFloorGate : SpaceshipDial
{
    public const string Opening = "GateOpen";

    /// <summary>Less than the one turn that the hand shows, or who does the same would see all coins run back.</summary>
    private const float DegreesForFloor = 270;

    /// <summary>The first takes the touch that brings the floor near, the second those of the wheel.</summary>
    public Collider gateCollider, doorVaultCollider;
    public Animator animator;

    private Action? onGateOpeningCompleteCallback;

    public void SetUp(Spaceship spaceshipRef) => rotator.OnReachingLimitedValue = spaceshipRef.GetCoinRewardSystem().ShowNotEnoughCoins;

    /// <param name="onTurned">Hears the coins put in, and whether and how fast they run back.</param>
    public void Arm(int price, int coins, Action<float, bool, float> onTurned)
    {
        rotator.degreeToIncrease = DegreesForFloor / Math.Max(1, price);
        SetCallbackToRotator(onTurned);
        if (coins < price)
            SetRotatorLimitedValue(coins);
        else
            SetRotatorToUnlimitedValue();
        EnableRotator();
    }

    public void SetCallbackToRotator(Action<float, bool, float> callback) => rotator.OnRotatingUpdateWithAnimation = callback;

    public void SetRotatorLimitedValue(float limitedValue) => rotator.SetLimitedValue(limitedValue);

    public void SetRotatorToUnlimitedValue() => rotator.SetToUnlimitedValue();

    public void EnableGateCollider() => gateCollider.Enabled = true;

    public void DisableGateCollider() => gateCollider.Enabled = false;

    public void EnableDoorVaultCollider() => doorVaultCollider.Enabled = true;

    public void DisableDoorVaultCollider() => doorVaultCollider.Enabled = false;

    public void Open(Action onGateOpeningCompleteCallback)
    {
        this.onGateOpeningCompleteCallback = onGateOpeningCompleteCallback;
        animator.Enabled = true;
        animator.Play(Opening, 0);
        Sounds.PlayGateWheelOpeningSound();
    }

    public void OnGateOpeningComplete()
    {
        onGateOpeningCompleteCallback?.Invoke();
        Hide();
    }

    public void Hide() => Object.Hide();
}
