using Tolvik.Engine;

namespace Tolvik.Screens.Menus.Older.Tiers;

/// <summary>On the hub: keeps one topic's groups open at a time.</summary>
public sealed class ActivationManageTier1 : Behaviour
{
    [NotCopied] public SceneObject? currentTO;

    /// <summary>Lies behind the topic that is open.</summary>
    public SceneObject mark;

    public void DeactivateCurrentItem() => currentTO?.Hide();
}

/// <summary>A topic of the first tier: shows its groups in the second in place of another's.</summary>
public sealed class Tier1ToTeir2 : Behaviour
{
    public SceneObject tier2Object;
    public Label grade;
    public ActivationManageTier1 activMgr;

    public void OnClick()
    {
        activMgr.DeactivateCurrentItem();
        tier2Object.Show();
        activMgr.currentTO = tier2Object;
        activMgr.mark.LocalPosition = Object.LocalPosition;
    }
}

/// <summary>Whenever it is shown, all that lies directly below it is too.</summary>
public sealed class ActivatingChildren : Behaviour
{
    protected override void OnEnabled()
    {
        foreach (var child in Object.Children)
            child.Show();
    }
}

/// <summary>On the hub: PLAY is out of sight while the third tier turns.</summary>
public sealed class PlayBTNDisable : Behaviour
{
    public bool disableNow;
}
