using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.SortTheToys;

/// <summary>The open top of a wagon. It notices the toy that falls in.</summary>
public sealed class RivudadiThemePark_Container : Behaviour, IContacted
{
    /// <summary>A toy that a high heap holds up is in the wagon all the same.</summary>
    private const float LongestFall = 1;

    private SceneObject? falling;

    public IEnumerator<Wait> WaitFor(RivudadiThemePark_Shape toy)
    {
        var mouth = Object.Get<BoxCollider>();
        (falling, mouth.Enabled) = (toy.Object, true);
        for (var time = 0f; falling is not null && time < LongestFall; time += GameClock.FrameTime)
            yield return Wait.Frame;
        mouth.Enabled = false;
    }

    public void OnContactBegin(Collider own, Collider other)
    {
        if (other.Object == falling)
            falling = null;
    }
}
