using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.TapNumbers;

/// <summary>One place of the chart: its digit above a frame of ten. A tap on it gives a cell back.</summary>
public sealed class PlaceColumn : Behaviour
{
    private const float IconTime = 0.2f, BundleDelay = 0.3f;

    /// <summary>0 for the ones.</summary>
    public int place;
    public Button button;
    public Label digit;
    public Animator bar;

    /// <summary>The "−", in sight while there is something to give back.</summary>
    public SceneObject back;

    /// <summary>The ten cells of the frame. Each is the child of its slot, and stands in its middle.</summary>
    public SceneObject[] icons = [];

    public void Show(Collected collected)
    {
        digit.Text = $"{collected.DigitIn(place)}";
        back.Active = collected.MayGiveBack(CellTypes.OfPlace[place]);
        foreach (var (i, icon) in icons.Index())
        {
            icon.MoveTo(Vector3.Zero, 0);
            icon.ScaleTo(i < collected.CountIn(place) ? 1 : 0, IconTime, Ease.Out);
        }
    }

    public void Shake()
    {
        digit.Object.Pop(1.4f);
        bar.Play("UI_Shake", 0);
    }

    /// <summary>The full frame gathers into one cell of the next place.</summary>
    public IEnumerator<Wait> RunBundling(SceneObject ten)
    {
        icons[^1].ScaleTo(1, IconTime, Ease.Out);
        yield return BundleDelay;
        foreach (var icon in icons)
        {
            icon.MoveToWorld(ten.Position, IconTime);
            icon.ScaleTo(0, IconTime);
        }
        yield return IconTime;
    }

    /// <summary>That cell comes apart and fills the frame, whose last one then goes.</summary>
    public IEnumerator<Wait> RunOpening(SceneObject ten)
    {
        ten.ScaleTo(0, IconTime);
        yield return IconTime;
        foreach (var icon in icons)
        {
            icon.Position = ten.Position;
            icon.MoveTo(Vector3.Zero, IconTime);
            icon.ScaleTo(1, IconTime);
        }
        yield return 2 * IconTime;
        yield return icons[^1].ScaleTo(0, IconTime);
    }
}
