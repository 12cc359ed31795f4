using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.Packing;

/// <summary>The belt, and the package that comes down over the container, gets its stamp and rides away.</summary>
public sealed class PackingLine : Behaviour
{
    public const float Outside = 1500, Above = 1700;

    private const float PlatesApart = 133, SecondsForPlate = 0.5f;

    public Belt belt;
    public SceneObject package, passedLabelObject, rejectedLabelObject;

    /// <summary>On the package: what is in it.</summary>
    public Label amount;

    /// <summary>Where the package covers the container.</summary>
    public float x, y;

    public void OnOffBottomMovingBelt(bool isOn)
    {
        if (isOn)
            belt.Run(-PlatesApart / SecondsForPlate);
        else
            belt.Stop();
    }

    /// <summary>The package waits above, without a stamp.</summary>
    public void SetUp()
    {
        package.MoveTo(x, Above, 0);
        passedLabelObject.Hide();
        rejectedLabelObject.Hide();
    }

    public void Lower() => package.MoveTo(x, y, 1, Ease.InOut);

    public IEnumerator<Wait> RunSquash()
    {
        const float pressing = 0.2f, rising = 0.1f;
        yield return package.ScaleTo(new Vector3(1.1f, 0.9f, 1), pressing);
        package.ScaleTo(1, rising);
    }

    public IEnumerator<Wait> RunStamping(bool isPassed)
    {
        const float large = 3, stamping = 0.5f, seen = 1;
        var stamp = isPassed ? passedLabelObject : rejectedLabelObject;
        stamp.LocalScale = new(large);
        stamp.Show();
        stamp.ScaleTo(1, stamping, Ease.In);
        Feel.Hear("stamp");
        yield return seen;
    }

    public void SendAway(float seconds)
    {
        OnOffBottomMovingBelt(true);
        package.MoveTo(-Outside, y, seconds, Ease.Out);
    }
}
