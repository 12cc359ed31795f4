using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.CloningMachine;

/// <summary>The nests in rows and columns, and the flies that come down to them from the machine.</summary>
public sealed class NestField : Behaviour
{
    public const float ColumnPitch = 122 + 10, RowPitch = 76 + 10;

    /// <summary>From its middle: where the flies come from, and the ledge below which there is no nest.</summary>
    public const float Outlet = 305, Ledge = -310;

    /// <summary>For nests or boxes side by side, and for nests one above the other.</summary>
    public const float Width = 690, Height = 480;

    private const float Largest = 1.9f, Loosest = 1.4f, FlyScale = 0.7f;

    public SceneObject[] nestList = [];
    public P120_Fly[] flyList = [];
    public SceneObject stars;

    /// <summary>No fly is on its way.</summary>
    public bool IsAtRest => flyList[..released].All(fly => fly.IsAtRest);

    private CloneOrder order = new(0, 0, 0, 0);
    private int released;

    /// <summary>How large nests, flies and boxes are: few of them fill the room. A box stands right above its column.</summary>
    public static float SizeFor(CloneOrder order) => MathF.Min(
        Largest, MathF.Min(Width / (Math.Max(order.Columns, order.Boxes) * ColumnPitch), Height / (order.Rows * RowPitch)));

    /// <summary>Column by column from the left, and each from the bottom up.</summary>
    public static Vector2 PlaceOf(int nest, CloneOrder order)
    {
        var (column, row, size) = (nest / order.Rows, nest % order.Rows, SizeFor(order));
        var up = MathF.Min(Height / order.Rows, Loosest * size * RowPitch);
        return new((column - (order.Columns - 1) / 2f) * size * ColumnPitch, (row - (order.Rows - 1) / 2f) * up);
    }

    public void LayOut(CloneOrder next)
    {
        order = next;
        Clear();
        foreach (var (i, nest) in nestList[..order.Nests].Index())
        {
            nest.LocalPosition = new(PlaceOf(i, order), 0);
            nest.LocalScale = new(SizeFor(order));
            nest.Show();
        }
    }

    public void Clear()
    {
        released = 0;
        stars.Hide();
        foreach (var nest in nestList)
            nest.Hide();
        foreach (var fly in flyList)
            fly.Reset();
    }

    /// <summary>The nests for the flies of one box ask for them.</summary>
    public void Call(int box, int perBox)
    {
        for (var i = 0; i < Math.Min(order.Nests, order.Boxes * perBox); i++)
            if (order.BoxOf(i, perBox) == box)
                Ask(nestList[i]);
    }

    /// <summary>One after the other, each to a nest of its own, in the colour of their box. Those that are too many look for a spare one below the ledge.</summary>
    public IEnumerator<Wait> RunRelease(int perBox, Action onHatched)
    {
        const float apart = 0.1f;
        for (released = 0; released < order.Boxes * perBox; released++)
        {
            var target = released < order.Nests ? PlaceOf(released, order) : SpareNest(released - order.Nests);
            flyList[released].SetOut(new(0, Outlet), target, FlyScale * SizeFor(order), CloneArt.TintOf(order.BoxOf(released, perBox) + 1));
            yield return apart;
            onHatched();
        }
    }

    /// <summary>All nests are filled, or the ones that stayed empty ask for a fly.</summary>
    public void ShowResult()
    {
        if (released == order.Nests)
            stars.Replay();
        foreach (var empty in nestList[Math.Min(released, order.Nests)..order.Nests])
            Ask(empty);
    }

    private void Ask(SceneObject nest)
    {
        const float swollen = 1.18f;
        nest.LocalScale = new(swollen * SizeFor(order));
        nest.SwellTo(new(SizeFor(order)));
    }

    /// <summary>Where a fly without a nest looks for one: far below the field, and never close to the place before.</summary>
    private static Vector2 SpareNest(int index)
    {
        const float width = 640, away = 0.382f;
        return new((index * away % 1 - 0.5f) * width, -500);
    }
}
