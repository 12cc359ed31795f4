using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.AirshipParking;

/// <summary>Three rows of berths: a number in each, and the last one is the result.</summary>
public sealed class ParkingField : Behaviour
{
    /// <summary>How far from its berths a group may be let go, in berths.</summary>
    private const float Reach = 0.5f;

    public static readonly CellLayout Layout = Raft.Layout(Equation.Columns, Equation.Rows);

    public Label sign;

    /// <summary>In reading order.</summary>
    public TetraPuzzleGridScript[] gridScriptArray = [];

    private Equation equation = Equation.Read("3962+3433=7395");

    /// <summary>The child has touched a parked airship since she last took a group, and may want it back.</summary>
    [NotCopied] public bool IsInDoubt { get; private set; }

    public ParkedSum Parked => new([.. gridScriptArray.Select(static berth => berth.Value)], equation.Sign);

    public IEnumerable<SceneObject> FreeBerths => Layout.Cells.Where(IsFree).Select(cell => this[cell].Object);

    public TetraPuzzleGridScript this[Cell cell] => gridScriptArray[cell.Row * Equation.Columns + cell.Column];

    public void Show(Equation asked, bool hasResult)
    {
        equation = asked;
        sign.ShowSum(asked.Sign == '-' ? "−" : "+");
        foreach (var (i, berth) in gridScriptArray.Index())
        {
            berth.ResetGrid();
            if (hasResult && i / Equation.Columns == Equation.Rows - 1)
                berth.SetAsPrefix(asked.Digits[i] - '0');
        }
    }

    /// <summary>Where a group would park if it were let go at this place in the world. None unless every berth is free.</summary>
    public Cell[] BerthsFor(AirshipGroup group, Vector3 middle)
    {
        var place = Object.ToLocal(middle).AsVector2();
        var corner = Layout.NearestBlock(place, group.Columns, group.Rows);
        var away = Vector2.Abs(Layout.PlaceOf([.. corner.Block(group.Columns, group.Rows)]) - place) / new Vector2(Raft.Width, Raft.Height);
        Cell[] berths = [.. group.At(corner)];
        return Math.Max(away.X, away.Y) <= Reach && Array.TrueForAll(berths, IsFree) ? berths : [];
    }

    public bool HasRoomFor(AirshipGroup group) => Layout.Cells.Any(corner => HasRoomFor(group, corner));

    public bool HasRoomFor(AirshipGroup group, Cell corner) => group.At(corner).All(IsFree);

    /// <summary>What has parked can't be taken out by hand.</summary>
    public void OnTouchInVain(TetraPuzzleGridScript berth)
    {
        IsInDoubt = berth.IsParked;
        RandomTScaleScript.ShowHandNow();
    }

    public void Ring(IReadOnlyCollection<Cell> berths)
    {
        IsInDoubt = false;
        foreach (var cell in Layout.Cells)
            this[cell].ring.Active = berths.Contains(cell);
    }

    private bool IsFree(Cell cell) => Layout.Has(cell) && this[cell].Value is null;
}
