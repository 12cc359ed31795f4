using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.BoxPlot;

/// <summary>The marker of one value. It is dragged from cell to cell, as far as its neighbours let it.</summary>
public sealed class P335_BoxPlotPip : CarriedPiece
{
    public const string Still = "Idle", Wrong = "Wrong";

    public P335_BoxPlotController controller;
    public Pip type;
    public Sprite onPip, offPip;
    public SceneObject bubble;

    /// <summary>Where the handle is taken.</summary>
    public BoxCollider grip;

    /// <summary>Marks a wrong value after the answer.</summary>
    public SceneObject cross;
    public Label label;

    /// <summary>On the handle: the pip's name, and after the answer its value.</summary>
    public Label sign;
    public Animator handle;

    /// <summary>X of the finger that drags it. The pip itself stands in the nearest cell.</summary>
    private float carriedTo;

    [NotCopied] public int Index { get; private set; }

    /// <summary>The question asks for this pip, so it can be dragged.</summary>
    [NotCopied] public bool IsAsked { get; private set; }

    protected override Vector2 Freedom => Vector2.UnitX;

    protected override bool MayMove => base.MayMove && IsAsked;

    public void Ask(bool isAsked)
    {
        IsAsked = isAsked;
        (onPip.Object.Active, offPip.Object.Active) = (isAsked, !isAsked);
        cross.Hide();
        sign.ShowTerm(BoxArt.SignOf(type));
        sign.Object.LocalScale = Vector3.One;
    }

    /// <summary>Shows the value in place of the name.</summary>
    public void ShowValue()
    {
        const float larger = 1.5f;
        sign.Text = $"{Index}";
        sign.Object.LocalScale = new(larger);
        handle.Object.Pop();
    }

    public void ShowMistake()
    {
        handle.Play(Wrong);
        cross.Show();
    }

    public void StandAside(float x)
    {
        handle.Object.X = x;
        grip.Center = grip.Center with { X = x };
    }

    public void PutAt(int index)
    {
        LetGo(byChild: false);
        Stand(index);
    }

    protected override void OnLifted()
    {
        carriedTo = Object.X;
        handle.Object.SwellTo(new(Feel.Swollen));
        bubble.SwellTo(Vector3.One);
    }

    protected override void OnCarried()
    {
        const int lineTop = 60;
        carriedTo += Object.X - P335_BoxPlotController.XOf(Index);
        // Who draws it down onto a number aims with the finger, wherever she took the handle.
        var finger = Pointer.In(controller.Object);
        var reached = controller.Reach(type, P335_BoxPlotController.CellAt(finger.Y < lineTop ? finger.X : carriedTo));
        if (reached != Index)
            Feel.Hear(snapSound);
        Stand(reached);
    }

    protected override void OnLetGo(bool byChild)
    {
        if (byChild && WasDragged)
            OnCarried();
        Stand(Index);
        handle.Object.SwellTo(Vector3.One);
        bubble.SwellTo(Vector3.Zero);
    }

    private void Stand(int index)
    {
        Index = index;
        Object.LocalPosition = new(P335_BoxPlotController.XOf(index), 0, 0);
        label.Text = $"{index}";
        controller.Draw();
    }
}
