/*
 * Holds layout values as public fields on behaviours that have no methods, so putting one on an
 * object changes nothing by itself. The two enums name the choices for pivots and for stretching,
 * and the fields keep either the defaults written here or what is set on them from elsewhere.
 */
using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

// What scenes say about their layout in a browser. Nothing here reads it: the game runs in a window of its own.

public enum WebGLPivotChange { UNCHANGED, LEFT, CENTER, RIGHT, BOTTOM_LEFT, BOTTOM_RIGHT, TOP_LEFT, TOP_RIGHT }

/// <summary>
/// UNCHANGED comes first here and in WebGLPivotChange, so a field of either type without an
/// initializer starts with it. Another member in its place would become that default.
/// </summary>
public enum WebGLWidgetChange { UNCHANGED, WIDTH_ONLY, HEIGHT_ONLY, WIDTH_AND_HEIGHT }

public sealed class WebGLImageStretcherHeight : Behaviour
{
    public WebGLPivotChange pivot;
    public int webglHeight = 3000;
}

public sealed class WebGLImageStretcherWithSetTransform : Behaviour
{
    public WebGLPivotChange pivot;
    public Vector3 setTransformPosition;
}

public sealed class WebGLInputCaretColorChanger : Behaviour
{
    public Color caretColor = Color.Black;
}

public sealed class WebGLModifyTransform : Behaviour
{
    public Vector3 transformModifier;
}

public sealed class WebGLModifyTransformScale : Behaviour
{
    public Vector3 transformModifier;
}

/// <summary>
/// It carries no data: its presence on an object is all that it tells.
/// </summary>
public sealed class WebGLOpenExternalURL : Behaviour;

public sealed class WebGLParallaxModifier : Behaviour
{
    /// <summary>
    /// Both start at 0, and no flag tells a limit left unset from one set to 0.
    /// </summary>
    public float minimumXPosOverride, maximumXPosOverride;
}

public sealed class WebGLSetImage : Behaviour
{
    public Sprite? image;
    public Picture? replacementSprite;
    public Color replacementColor = Color.White;
    public SpriteKind imageType;
}

public sealed class WebGLSetRectTransfromPivot : Behaviour
{
    public SceneObject? rectT;
    public Vector2 anchorsMin, anchorsMax, pivot, sizeDelta;
    public Vector3 localPosition;
}

public sealed class WebGLTweenPosModifier : Behaviour
{
    public Vector3 fromModifier, toModifier;
}

public sealed class WebGLUIGridModifier : Behaviour
{
    public Grid? uiGrid;
    public float cellWidth;
}

public sealed class WebGLUIPanelModifier : Behaviour
{
    public float widthModifier, heightModifier;
}

public sealed class WebGLUIWidgetStretcher : Behaviour
{
    /// <summary>
    /// This starts with both directions, while the pivot below has no initializer and so starts as
    /// UNCHANGED.
    /// </summary>
    public WebGLWidgetChange toStretch = WebGLWidgetChange.WIDTH_AND_HEIGHT;
    public int targetWidth = 4000, targetHeight = 6000;
    public WebGLPivotChange pivot;
}
