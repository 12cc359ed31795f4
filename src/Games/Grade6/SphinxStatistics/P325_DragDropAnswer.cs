using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.SphinxStatistics;

/// <summary>A word on a tile. Let go over the face it is eaten, anywhere else it springs back to the tray.</summary>
public sealed class P325_DragDropAnswer : CarriedPiece
{
    public P325_Ui gameUi;
    public int answerId;

    private Vector3 originalPosition;

    public void ResetItem()
    {
        Object.Show();
        Object.LocalPosition = originalPosition;
        Object.ScaleTo(1, 0);
    }

    /// <summary>Out of the mouth, where it was let go.</summary>
    public void ReturnToTray()
    {
        Object.Show();
        ReturnToPosition();
    }

    public void RevealAnswer(bool isCorrect)
    {
        const float growing = 0.5f, shrinking = 0.333f, small = 0.6f;
        if (isCorrect)
            Object.LocalScale = new(small);
        Object.ScaleTo(isCorrect ? 1 : 0, isCorrect ? growing : shrinking, isCorrect ? Ease.BackOut : Ease.In);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        originalPosition = Object.LocalPosition;
    }

    /// <summary>It rises above the finger, which would hide the word.</summary>
    protected override void OnLifted()
    {
        const float rise = 50, swollen = 1.1f;
        Object.LocalPosition += new Vector3(0, rise, 0);
        Object.SwellTo(new(swollen));
        gameUi.sphinx.TrackItem(Object);
    }

    protected override void OnCarried() { }

    protected override void OnLetGo(bool byChild)
    {
        gameUi.sphinx.StopTracking();
        Object.SwellTo(Vector3.One);
        if (byChild && WasDragged && gameUi.sphinx.IsFed(Object))
        {
            Feel.Hear(snapSound);
            Object.Hide();
            gameUi.OnSubmitAnswer(answerId);
            return;
        }
        Feel.Hear(homeSound);
        ReturnToPosition();
    }

    private void ReturnToPosition() => Object.GlideTo(originalPosition);
}
