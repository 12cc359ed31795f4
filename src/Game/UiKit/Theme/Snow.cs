using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

/// <summary>Lets the flakes below it fall, in four batches that begin 2 seconds apart.</summary>
public sealed class SnowGenerator : Behaviour
{
    /// <summary>Set by the scene, it lets the snow begin.</summary>
    public bool isActivated;
    [NotCopied] public bool isAlreadyActivated;

    /// <summary>Where flakes appear, in units of this object.</summary>
    public float minGenerateSnowPosX, maxGenerateSnowPosX, minGenerateSnowPosY, maxGenerateSnowPosY;

    /// <summary>The largest is one less.</summary>
    public int minSnowWidth, maxSnowWidth;

    /// <summary>Seconds.</summary>
    public float minSnowTimelife, maxSnowTimelife;
    public SceneObject[] snowflakeObjectArray1 = [], snowflakeObjectArray2 = [], snowflakeObjectArray3 = [], snowflakeObjectArray4 = [];

    private Routine? beginning;

    private SceneObject[][] Batches => [snowflakeObjectArray1, snowflakeObjectArray2, snowflakeObjectArray3, snowflakeObjectArray4];

    protected override void Update()
    {
        if (isActivated != isAlreadyActivated)
            SetupSnowGenerator(isActivated);
    }

    public void SetupSnowGenerator(bool in_isActivated)
    {
        GameLog.Debug("setup snow generator");
        isActivated = isAlreadyActivated = in_isActivated;
        // Batches that are still due must not bring the snow back.
        beginning?.Stop();
        if (in_isActivated)
            beginning = StartRoutine(RunBeginning());
        else
            foreach (var flake in Batches.SelectMany(static batch => batch))
                flake.Hide();
    }

    private IEnumerator<Wait> RunBeginning()
    {
        foreach (var batch in Batches)
        {
            foreach (var flake in batch)
            {
                flake.Show();
                flake.Find<SnowMovement>()?.ActivateSnowOnOff(true);
            }
            yield return 2;
        }
    }
}

/// <summary>A flake: it drifts down and from side to side, melts, and appears again elsewhere.</summary>
public sealed class SnowMovement : Behaviour
{
    [NotCopied] public bool isActive, isAlive;

    /// <summary>Seconds that are left to it.</summary>
    [NotCopied] public float lifeTime;

    /// <summary>Units in a physics step.</summary>
    [NotCopied] public float dropSpeed;
    [NotCopied] public bool isFloatingLeft;

    /// <summary>Seconds until it drifts the other way.</summary>
    [NotCopied] public float floatDirectionDuration;
    [NotCopied] public SnowGenerator? snowParent;

    public void ActivateSnowOnOff(bool in_isActive)
    {
        isActive = in_isActive;
        if (in_isActive)
        {
            snowParent = Object.Parent?.Find<SnowGenerator>();
            Appear();
        }
        else
            StartRoutine(RunMelting());
    }

    // Hiding it broke off its melting.
    protected override void OnEnabled()
    {
        if (isActive)
            Appear();
    }

    protected override void PhysicsUpdate()
    {
        if (!isActive)
            return;
        Object.LocalPosition += new Vector3(isFloatingLeft ? -0.3f : 0.3f, -dropSpeed, 0);
        Object.Angle++;
        if (isAlive && (lifeTime -= GameClock.FrameTime) < 0)
            StartRoutine(RunMelting());
        if ((floatDirectionDuration -= GameClock.FrameTime) >= 0)
            return;
        floatDirectionDuration = GameRandom.Range(2f, 4);
        isFloatingLeft = !isFloatingLeft;
    }

    private IEnumerator<Wait> RunMelting()
    {
        isAlive = false;
        Object.FadeTo(0, 1);
        yield return 1.1f;
        if (isActive)
            Appear();
    }

    private void Appear()
    {
        if (snowParent is not { } area || Object.Find<Sprite>() is not { } flake)
            return;
        flake.KeepsShape = true;
        flake.Width = GameRandom.Range(area.minSnowWidth, area.maxSnowWidth);
        flake.Depth = 30;
        Object.LocalPosition = new(
            GameRandom.Range(area.minGenerateSnowPosX, area.maxGenerateSnowPosX), GameRandom.Range(area.minGenerateSnowPosY, area.maxGenerateSnowPosY), 0);
        lifeTime = GameRandom.Range(area.minSnowTimelife, area.maxSnowTimelife);
        dropSpeed = GameRandom.Range(0.25f * lifeTime, 0.5f * lifeTime);
        floatDirectionDuration = GameRandom.Range(2f, 4);
        isAlive = true;
        Object.Alpha = 0;
        Object.FadeTo(1, 0.1f);
    }
}
