using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

/// <summary>Makes copies of its templates in its own place, at uneven intervals, while it is shown.</summary>
public sealed class Spawner : Behaviour
{
    public SceneObject[] templates = [];

    /// <summary>Seconds to the next one.</summary>
    [NotCopied] public float delay = 2;

    /// <summary>False lets it wait.</summary>
    public bool active = true;
    public Vector2 delayRange = new(0.3f, 1);

    protected override void OnEnabled()
    {
        ResetDelay();
        StartRoutine(RunSpawning());
    }

    private void ResetDelay() => delay = GameRandom.Range(delayRange.X, delayRange.Y);

    private IEnumerator<Wait> RunSpawning()
    {
        while (true)
        {
            yield return delay;
            if (!active || templates.Length == 0)
                continue;
            var made = GameRandom.Pick(templates).Copy(Object.FindInParents<InterfaceRoot>()?.Object ?? Object.Root);
            made.LocalPosition = Object.LocalPosition;
            made.Show();
            ResetDelay();
        }
    }
}

/// <summary>Makes things that are worth points: larger ones count more.</summary>
public sealed class SpawnerScript : Behaviour
{
    private static readonly (string Label, float Scale)[] Values = [("-1", 1.5f), ("+1", 1.5f), ("+5", 2), ("-5", 2), ("+10", 2.5f), ("-10", 2.5f)];

    /// <summary>The packed template.</summary>
    public string resourceName = "";

    /// <summary>Seconds to the first one, and between the others.</summary>
    public float time, repeatRate;

    /// <summary>Any size from 1 to the largest, whatever it counts.</summary>
    public bool isCustomScale;
    public float dynamicMaxScale, dynamicMinScale;

    protected override void OnEnabled() => Every(time, repeatRate, spawnResource);

    protected override void OnDisabled() => Cancel(spawnResource);

    /// <summary>Begins anew, with the times that are set now.</summary>
    public void RefreshSpawnTime()
    {
        Object.Hide();
        Object.Show();
    }

    private void spawnResource()
    {
        var (label, scale) = GameRandom.Pick(Values);
        if (isCustomScale)
            scale = GameRandom.Range(1, dynamicMaxScale);
        if (Templates.Make(resourceName, Finder.Tagged("GameManager")) is not { } made)
            return;
        made.LocalPosition = Object.LocalPosition;
        made.LocalScale = new(scale, scale, 1);
        if (made.Find("Label")?.Find<Label>() is { } writing)
            writing.Text = label;
    }
}
