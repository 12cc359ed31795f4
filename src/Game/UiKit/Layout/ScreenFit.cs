using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

public static class ScreenUtil
{
    public static readonly Vector2 targetAspect = new(9, 16);

    /// <summary>Narrower than the screens that the game was drawn for.</summary>
    public static bool IsAspectRatioTallAndNarrow() => Screen.Width / Screen.Height < targetAspect.X / targetAspect.Y;
}

/// <summary>Fits the interface on its object to the screen's width where that is narrow, else to its height.</summary>
public sealed class SpecialAspectRatio : Behaviour
{
    [NotCopied] public InterfaceRoot uiRoot;

    protected override void OnCreated() => uiRoot = Object.Get<InterfaceRoot>();

    protected override void Start() => uiRoot.FitsWidth = ScreenUtil.IsAspectRatioTallAndNarrow();
}

/// <summary>Sees to it that every interface of the scene fits the screen.</summary>
public sealed class SpecialAspectRatioManager : Behaviour
{
    [NotCopied] public InterfaceRoot[] uiRoots = [];

    protected override void Start()
    {
        uiRoots = [.. Finder.All<InterfaceRoot>()];
        foreach (var root in uiRoots)
            root.Object.Need<SpecialAspectRatio>();
    }
}
