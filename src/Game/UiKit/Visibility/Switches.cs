using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

/// <summary>Fades one panel in and another out, at the press and again at the release.</summary>
public sealed class OnOffAlpha : Behaviour, IPressed
{
    public SceneObject? onTarget, offTarget;

    /// <summary>Seconds.</summary>
    public float speed = 1;

    public void OnPress(bool isPressed) => Fade(onTarget, offTarget, speed);

    internal static void Fade(SceneObject? on, SceneObject? off, float seconds)
    {
        if (on is { Active: false })
        {
            on.Alpha = 0;
            on.Show();
        }
        on?.FadeTo(1, seconds);
        off?.FadeTo(0, seconds);
    }
}

/// <summary>Fades one panel in and another out when its button is let go; the one that goes is hidden at the end.</summary>
public sealed class OnOffUIPanel : Behaviour, IPressed
{
    public SceneObject? onTarget, offTarget;
    public float speed = 1;

    protected override void OnEnabled()
    {
        if (onTarget is not { Active: true })
            return;
        onTarget.Alpha = 0;
        onTarget.Hide();
    }

    public void OnPress(bool isPressed)
    {
        if (!isPressed)
            StartRoutine(RunFading());
    }

    private IEnumerator<Wait> RunFading()
    {
        OnOffAlpha.Fade(onTarget, offTarget, speed);
        yield return speed;
        offTarget?.Hide();
    }
}

public sealed class SetActiveScriptOld : Behaviour, IClicked
{
    public SceneObject? target;

    public void OnClick() => target?.Show();
}

public sealed class SetActiveToFalseOld : Behaviour, IClicked
{
    public SceneObject? target;

    public void OnClick() => target?.Hide();
}

/// <summary>For buttons and animation events that switch a behaviour or its object.</summary>
public sealed class SetActiveTool : Behaviour
{
    public Behaviour monoType;

    public void SetComponentEnable() => monoType.Enabled = true;

    public void SetComponentDisable() => monoType.Enabled = false;

    public void SetGameObjectActive() => monoType.Object.Show();

    public void SetGameObjectDeactive() => monoType.Object.Hide();

    public Behaviour GetMonoObject() => monoType;
}

/// <summary>Lets one object be touched and another no longer.</summary>
public sealed class SetCollider : Behaviour, IPressed
{
    public SceneObject? onTarget, offTarget;

    public void OnPress(bool isPressed)
    {
        Switch(onTarget, true);
        Switch(offTarget, false);
    }

    private static void Switch(SceneObject? target, bool on)
    {
        if (target?.Find<BoxCollider>() is { } box)
            box.Enabled = on;
    }
}

/// <summary>Takes its object away on the phones and Macs where it has no place.</summary>
public sealed class TurnOnOffBaseOnPlatform : Behaviour
{
    public bool turnOffOnAndroid, turnOffOniOS;

    protected override void Start()
    {
        if (OperatingSystem.IsAndroid())
            Take("Android", turnOffOnAndroid);
        else if (OperatingSystem.IsIOS())
            Take("IPHONE", turnOffOniOS);
    }

    private void Take(string platform, bool off)
    {
        GameLog.Debug(platform);
        if (off)
            Object.Hide();
    }
}

/// <summary>Lists every panel of the open scenes, hidden ones too. Panels are always drawn in the order of their depth.</summary>
public sealed class ChangeUIPanelSortingLayer : Behaviour
{
    [NotCopied] public List<Panel> panelList = [];

    public void ChangeSortingLayer() => panelList = FindObjectsOfTypeAll<Panel>();

    public List<T> FindObjectsOfTypeAll<T>() where T : class => [.. Finder.All<T>(hiddenToo: true)];
}

public sealed class GameObjectUtil : Behaviour
{
    public void triggered() => GameLog.Debug("DOne !");
}
