using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

/// <summary>Only knows where the stage ends: it destroys nothing.</summary>
public sealed class DestroyOffScreen : Behaviour
{
    public float offset = 16;
    [NotCopied] public bool offscreen;
    [NotCopied] public float offscreenX, offscreenY;

    protected override void OnCreated() => offscreenX = Screen.Width + offset;
}

/// <summary>What comes into its trigger disappears, and is gone a second later.</summary>
public sealed class DestroyOnContact : Behaviour, IContacted
{
    public void OnContactBegin(Collider own, Collider other)
    {
        if (!own.IsTrigger)
            return;
        After(0.01f, other.Object.Hide);
        other.Object.Destroy(1);
    }
}

/// <summary>What comes into its trigger is hidden.</summary>
public sealed class DestroyOnContact3D : Behaviour, IContacted
{
    public void OnContactBegin(Collider own, Collider other)
    {
        if (own.IsTrigger)
            other.Object.Hide();
    }
}

public sealed class WaitToDestroy : Behaviour
{
    public float delayInSeconds;

    protected override void Start() => After(delayInSeconds, DestroyThis);

    private void DestroyThis() => Object.Destroy();
}

public sealed class DestroyObjectInDuration : Behaviour
{
    public float delay = 0.3f;

    protected override void OnCreated() => Object.Destroy(delay);
}

public sealed class ClickToSelfDestroy : Behaviour
{
    public void ClickToDestroyThisObject() => Object.Destroy();
}

/// <summary>A ball that bursts when it is touched.</summary>
public sealed class P06BallScript : Behaviour, IPressed
{
    public void OnPress(bool isPressed)
    {
        GameLog.Debug(isPressed.ToString());
        Object.Find<Sprite>()?.Use("explosion");
        Object.Destroy(1);
        After(0.2f, Object.Hide);
    }
}

/// <summary>Marks what was made from a template, and goes at once.</summary>
public sealed class AutoBreakTemplateConnection : Behaviour
{
    protected override void Start() => Destroy();
}

/// <summary>Lets a widget be touched wherever it is seen.</summary>
public sealed class UniversalCollider : Behaviour
{
    protected override void Start()
    {
        if (Object.Find<Widget>() is not { } widget)
            return;
        widget.ResizesCollider = true;
        Object.Add<BoxCollider>().Fit(widget);
    }
}
