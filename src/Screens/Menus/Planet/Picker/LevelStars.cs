using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Screens.Menus;

/// <summary>A level's star: when it is chosen it leaps with a spin and stays a little raised.</summary>
public sealed class DifficultyStarJump : Behaviour
{
    public float jumpDuration = 0.4f, verticalPositionSelected = 200, verticalPositionInactive = 100, rotationRate = 1080;
    public bool isSelected, isRunning;

    private Vector3 startPos;
    private float timer;

    protected override void OnCreated() => startPos = Object.LocalPosition;

    protected override void OnEnabled() => (Object.LocalPosition, Object.Angle, isRunning) = (startPos, 0, false);

    protected override void Update()
    {
        const float beforeFirstJump = 1;
        timer += GameClock.FrameTime;
        if (isSelected && !isRunning && timer > beforeFirstJump)
            StartRoutine(RunJump());
    }

    private IEnumerator<Wait> RunJump()
    {
        isRunning = true;
        var turn = MathF.Ceiling(jumpDuration * rotationRate / 360) * 360;
        var seconds = turn / rotationRate;
        for (var passed = 0f; passed < seconds; passed += GameClock.FrameTime)
        {
            var height = passed < jumpDuration
                ? verticalPositionSelected * MathF.Sin(passed / jumpDuration * MathF.PI / 2)
                : Kit.Lerp(verticalPositionSelected, verticalPositionInactive, Ease.In((passed - jumpDuration) / (seconds - jumpDuration)));
            (Object.LocalPosition, Object.Angle) = (startPos + Vector3.UnitY * height, passed * rotationRate);
            yield return Wait.Frame;
        }
        (Object.LocalPosition, Object.Angle) = (startPos + Vector3.UnitY * verticalPositionInactive, 0);
        while (isSelected)
            yield return Wait.Frame;
        OnEnabled();
    }
}

/// <summary>Shows its object, and lets it be touched, while the picker's stars or its level meet a condition.</summary>
public sealed class SpriteAdjustWithStarCondition : Behaviour
{
    /// <summary>Read with the condition's value first: "more than" holds when that is more than the stars.</summary>
    public enum CheckStarVariable
    {
        selectedPlanetStarEqual, selectedPlanetStarMoreThan, selectedPlanetStarLessThan, selectedPlanetStarLessThanOrEqual,
        currentStarEqual, currentStarMoreThan, currentStarLessThan, TOTAL,
    }

    public PlanetDisplayAndSelect planetManager;
    public CheckStarVariable starCondition;
    public int conditionValue = 1;
    public bool conditionState = true;

    protected override void LateUpdate()
    {
        var (stars, level) = (planetManager.selectedPlanetStar, planetManager.currentStar);
        conditionState = starCondition switch
        {
            CheckStarVariable.selectedPlanetStarEqual => conditionValue == stars,
            CheckStarVariable.selectedPlanetStarMoreThan => conditionValue > stars,
            CheckStarVariable.selectedPlanetStarLessThan => conditionValue < stars,
            CheckStarVariable.selectedPlanetStarLessThanOrEqual => conditionValue <= stars,
            CheckStarVariable.currentStarEqual => conditionValue == level,
            CheckStarVariable.currentStarMoreThan => conditionValue > level,
            CheckStarVariable.currentStarLessThan => conditionValue < level,
            _ => conditionState,
        };
        Object.Find<Collider>()?.Enabled = conditionState;
        Object.Alpha = conditionState ? 1 : 0;
    }
}
