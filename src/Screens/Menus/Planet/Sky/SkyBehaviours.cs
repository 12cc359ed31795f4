using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Screens.Menus;

/// <summary>Fades its sprite to one of the sky's two colours.</summary>
public sealed class BackgroundColorChange : Behaviour
{
    private static readonly Shared<Color[]> Colors = new(() => new Color[2]);

    public Color colorInit = new(0, 0.01f, 0.18f);
    public float colorChangeRate = 4;
    public int backgroundID;

    private Sprite sRend;

    public static Color[] displayColor => Colors.Value;

    protected override void OnCreated() => (sRend = Object.Get<Sprite>()).Color = displayColor[backgroundID] = colorInit;

    protected override void Update() => sRend.Color = Color.Lerp(sRend.Color, displayColor[backgroundID], colorChangeRate * GameClock.FrameTime);
}

/// <summary>Something in the sky that appears anywhere in a box. It begins nothing new while the menu is at rest.</summary>
public abstract class SkyThing : Behaviour
{
    public Area spawnBox;

    protected static Vector3 AnywhereIn(Area box) => new(GameRandom.Range(box.Left, box.Right), GameRandom.Range(box.Bottom, box.Top), 0);

    protected static IEnumerator<Wait> RunPause(float shortest, float longest)
    {
        yield return GameRandom.Range(shortest, longest);
        while (UserInformationWindow.IsAtRest)
            yield return Wait.Frame;
    }
}

/// <summary>A star that turns slowly and sends out a glow.</summary>
public sealed class StarRotatingSprite : SkyThing
{
    public float rotateSpeed = 10, minScale = 0.015f, maxScale = 0.025f;
    public float duplicateExpandRate = 10, duplicateOpacityDecrementRate = 1, delayBeforeStart = 3, delayBetweenEffect = 0.5f;
    public Sprite spriteDuplicate;

    /// <summary>Seconds into the glow; below 0 before it.</summary>
    private float glowing;

    protected override void Start()
    {
        (Object.LocalScale, Object.LocalPosition) = (new(GameRandom.Range(minScale, maxScale)), AnywhereIn(spawnBox));
        (Object.Angle, glowing) = (GameRandom.Range(0f, 360), -GameRandom.Range(0, delayBeforeStart));
    }

    protected override void Update()
    {
        if (!UserInformationWindow.IsAtRest)
            Object.Angle += rotateSpeed * GameClock.FrameTime;
        else if (glowing < 0)
            return;
        glowing += GameClock.FrameTime;
        if (glowing * duplicateOpacityDecrementRate >= 1)
            glowing = -delayBetweenEffect;
        spriteDuplicate.Scaled(1 + Math.Max(0, glowing) * duplicateExpandRate).Alpha = glowing < 0 ? 0 : 1 - glowing * duplicateOpacityDecrementRate;
    }
}

/// <summary>Now and then it falls through the sky, head first.</summary>
public sealed class MovingComet : SkyThing
{
    private const float Lowest = -1250;

    public float minRandomRotationZ = 10, maxRandomRotationZ = 100, moveSpeed = 960;

    protected override void Start() => StartRoutine(RunFalling());

    private IEnumerator<Wait> RunFalling()
    {
        while (true)
        {
            yield return Wait.For(RunPause(3, 10));
            (Object.LocalPosition, Object.Angle) = (AnywhereIn(spawnBox), GameRandom.Range(minRandomRotationZ, maxRandomRotationZ));
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(Object.Angle));
            while (Object.Y > Lowest)
            {
                Object.LocalPosition += new Vector3(sin, -cos, 0) * moveSpeed * GameClock.FrameTime;
                yield return Wait.Frame;
            }
            yield return GameRandom.Range(5f, 13);
        }
    }
}

/// <summary>Now and then it tumbles across the sky; it is seen only on its way.</summary>
public sealed class MovingRotatingSprite : SkyThing
{
    private const float FadeSeconds = 0.4f;

    /// <summary>It flies to somewhere in here.</summary>
    public Area moveDirection;

    public float spawnStartTimerMin = 2, spawnStartTimerMax = 5, spawnEndTimerMin = 8, spawnEndTimerMax = 10;
    public float minRandomRotationRateZ = 10, maxRandomRotationRateZ = 100, moveSpeed = 960;

    protected override void OnCreated() => Object.Alpha = 0;

    protected override void Start() => StartRoutine(RunFlying());

    private IEnumerator<Wait> RunFlying()
    {
        while (true)
        {
            yield return Wait.For(RunPause(spawnStartTimerMin, spawnStartTimerMax));
            (Object.LocalPosition, Object.Angle) = (AnywhereIn(spawnBox), GameRandom.Range(0f, 360));
            var (goal, spin) = (AnywhereIn(moveDirection), GameRandom.Range(minRandomRotationRateZ, maxRandomRotationRateZ));
            do
            {
                Object.LocalPosition = Kit.MoveTowards(Object.LocalPosition, goal, moveSpeed * GameClock.FrameTime);
                Object.Angle += spin * GameClock.FrameTime;
                var isOver = Object.LocalPosition == goal || UserInformationWindow.IsAtRest;
                Object.Alpha = Kit.MoveTowards(Object.Alpha, isOver ? 0 : 1, GameClock.FrameTime / FadeSeconds);
                yield return Wait.Frame;
            }
            while (Object.Alpha > 0);
            yield return GameRandom.Range(spawnEndTimerMin, spawnEndTimerMax);
        }
    }
}
