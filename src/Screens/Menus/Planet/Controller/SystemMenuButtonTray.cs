using Tolvik.Engine;

namespace Tolvik.Screens.Menus;

/// <summary>What a child needs now and then, folded away behind one button.</summary>
public sealed class SystemMenuButtonTray : Behaviour
{
    /// <summary>Shown while it is open.</summary>
    public SceneObject[] listObject = [];

    /// <summary>Played forward when it opens and back when it closes.</summary>
    public Tween[] listTweener = [];

    private bool isOpen;

    public void ForceOpen() => Set(true);

    public void ForceClose() => Set(false);

    public void ToggleState() => Set(!isOpen);

    public bool CheckState() => isOpen;

    private void Set(bool open)
    {
        isOpen = open;
        foreach (var thing in listObject)
            thing.Active = open;
        foreach (var tween in listTweener)
            if (open)
                tween.Forward();
            else
                tween.Reverse();
    }
}
