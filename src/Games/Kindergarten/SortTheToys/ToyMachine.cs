using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.SortTheToys;

/// <summary>The glass pipe with the toys that wait, and the seesaw below it that tips each into a wagon.</summary>
public sealed class ToyMachine : Behaviour
{
    /// <summary>Heights on the stage: the window with the next toy, and a toy that lies on the seesaw.</summary>
    public const float WindowY = 440, SeesawY = 226;

    public const float OffStage = 900;
    public const string TipsLeft = "Left", TipsRight = "Right";

    /// <summary>The size of a toy that isn't sent off next.</summary>
    public const float SmallToy = 0.64f;

    private const float SlideTime = 0.4f;

    private static readonly float[] PlacesX = [0, 205, 330, 455, 580];

    public SceneObject pipe, contents;
    public Animator seesaw;

    /// <summary>The size of the toy in the window.</summary>
    public float windowToy = 1;

    private readonly List<RivudadiThemePark_Shape> queue = [];

    public IReadOnlyList<RivudadiThemePark_Shape> Queue => queue;

    public void Fill(IEnumerable<RivudadiThemePark_Shape> toys)
    {
        queue.Clear();
        foreach (var toy in toys)
            Append(toy);
    }

    public void Append(RivudadiThemePark_Shape toy)
    {
        toy.Object.SetParent(contents, Keep.World);
        queue.Add(toy);
        Place(queue.Count - 1, atOnce: true);
    }

    /// <summary>The toy in the window leaves the queue, and the others move up.</summary>
    public RivudadiThemePark_Shape Release()
    {
        var toy = queue[0];
        queue.RemoveAt(0);
        for (var i = 0; i < queue.Count; i++)
            Place(i, atOnce: false);
        return toy;
    }

    public void Tip(bool toLeft) => seesaw.Play(toLeft ? TipsLeft : TipsRight, 0);

    public Tween Slide(bool isIn)
    {
        seesaw.Object.Parent!.FadeTo(isIn ? 1 : 0, SlideTime);
        pipe.FadeTo(isIn ? 1 : 0, SlideTime, isIn ? Ease.OutQuart : Ease.InQuart);
        return pipe.MoveTo(isIn ? 0 : OffStage, 0, SlideTime, isIn ? Ease.Out : Ease.In);
    }

    private void Place(int index, bool atOnce)
    {
        var toy = queue[index].Object;
        toy.Active = index < PlacesX.Length;
        toy.GlideTo(new(PlacesX[Math.Min(index, PlacesX.Length - 1)], WindowY, 0), atOnce || !toy.Active);
        toy.SwellTo(new Vector3(index == 0 ? windowToy : SmallToy), atOnce || !toy.Active);
    }
}
