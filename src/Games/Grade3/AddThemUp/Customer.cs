using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade3.AddThemUp;

/// <summary>Comes to the cart with a number, and is tapped if it is the total.</summary>
public sealed class Customer : Behaviour, IClicked
{
    public const float AwayY = -1200, RestY = -705;

    private const float Overshoot = 25;

    public P09_ScriptManager game;

    /// <summary>Its place, before which one of the guests stands.</summary>
    public SceneObject place;
    public SceneObject pad;
    public Label label;

    [NotCopied] public int Number { get; private set; }

    public void OnClick() => game.OnClickCustomer(this);

    /// <summary>Waits outside, with a number that can't be seen yet.</summary>
    public void SetUp(int number)
    {
        Number = number;
        label.Text = $"{number}";
        pad.FadeTo(0, 0);
        Object.MoveTo(Object.X, AwayY, 0);
    }

    public IEnumerator<Wait> ComeIn(Hero guest)
    {
        const float coming = 0.5f, arrived = 0.7f, settling = 0.3f;
        guest.Object.SetParent(place, Keep.Local);
        guest.Object.Show();
        var x = Object.X;
        Object.MoveTo(x, RestY + Overshoot, coming);
        yield return arrived;
        Object.MoveTo(x, RestY, settling);
    }
}
