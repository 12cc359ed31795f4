using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Startup;

// What scenes carry for a build that plays in a browser. Here it only hides.

/// <summary>Shows its object in a browser only.</summary>
public sealed class WebGLGameObjectToggle : Behaviour
{
    public bool enableForWebGL = true;

    protected override void OnCreated() => Object.Active = enableForWebGL && OperatingSystem.IsBrowser();
}

public sealed class WebGLDownloader : Behaviour
{
    public Label? progressLabel;
    public ScaleTween? background, foreground;

    protected override void OnCreated() => Object.Hide();
}

public sealed class WebGLImageStretcher : Behaviour
{
    public WebGLPivotChange pivot;
    public int webglWidth = 3000;
}

public sealed class WebGLDisableGameObject : Behaviour;

public sealed class WebGLCustomAdaptiveLearningResultPageForEnterprise : Behaviour;
