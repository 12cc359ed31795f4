/*
 * Builds the groups of cells for both tubes and for the answer, all hidden at first. TubeCells and
 * AnswerCells choose the rows and the inlet, Cells makes the objects with their colliders, and
 * CellBody adds picture, number and animations. In play, CellGroup shows the cells and steers them
 * along the rows, and Collide picks their start from the inlet.
 */
using Tolvik.Engine;

namespace Tolvik.Games.Grade1.BreakingTens;

// The cells: where they appear, and the rows in which they line up.
sealed partial class TubesScene
{
    private const int TenSize = 110, OneSize = 58, LeastReach = 48;

    private static readonly Inlet LeftInlet = new(Left: -400, Right: -220, Y: 245), RightInlet = new(Left: 130, Right: 310, Y: 245);
    private static readonly CellRows DishRows = new(First: new(Between - 248, DishY - 68), Step: new(124, 120), PerRow: 5);

    private (CellGroup Tens, CellGroup Ones) TubeCells(BreakingTensManager game, int x, Tint tint, string tag, Inlet inlet)
    {
        // Three rows of three hold nine cells, at heights 116, 228 and 340. The ones stand above
        // them, from 432.
        var tens = new CellRows(First: new(x - 120, 116), Step: new(120, 112), PerRow: 3);
        var ones = new CellRows(First: new(x - 152, 432), Step: new(76, 66), PerRow: 5);
        // The tag goes to the ten-cells alone, as Collide breaks cells by tag and the ones must
        // stay whole.
        return (Cells(game, worth: 10, tint, tens, inlet, tag), Cells(game, worth: 1, tint, ones, inlet with { Y = 500 }));
    }

    private (CellGroup Tens, CellGroup Ones) AnswerCells(BreakingTensManager game)
    {
        var tens = new CellRows(First: new(137, 378), Step: new(110, -112), PerRow: 5);
        var ones = new CellRows(First: new(665, 392), Step: new(54, -70), PerRow: 3);
        var inlet = new Inlet(Left: 65, Right: 540, Y: 319);
        return (Cells(game, worth: 10, Kept, tens, inlet), Cells(game, worth: 1, Kept, ones, inlet with { Left = 600, Right = 700 }));
    }

    private CellGroup Cells(BreakingTensManager game, int worth, Tint tint, CellRows rows, Inlet inlet, string? tag = null)
    {
        var group = Part<CellGroup>(worth == 1 ? "ones" : "tens");
        var size = worth == 1 ? OneSize : TenSize;
        group.rows = rows;
        for (var i = 0; i < BreakingTensRules.Pieces; i++)
            using (Inside(group))
            using (Inside(Group($"cell {i}").Hidden()))
            {
                Here.Tag = tag ?? Here.Tag;
                // Half of a one-cell is 29, so the least reach of 48 applies. A ten-cell gets its
                // own 55.
                Here.Add(new CircleCollider { Radius = Math.Max(LeastReach, size / 2) });
                group.cells.Add(Here.Add(new Collide { manager = game, group = group, x1 = inlet.Left, x2 = inlet.Right, y = inlet.Y }));
                CellBody(worth, tint, size, breath: 2 + i * 0.13f);
            }
        return group;
    }

    private void CellBody(int worth, Tint tint, int size, float breath)
    {
        // The animations change this inner body, while SwimTo sets the place of the cell around
        // it.
        using var _ = Inside(Sprite("body", TubesArt.Cell(tint, size, isSpiky: tint == Taken)).Deep(1));
        var letters = Look.Tile(tint).Letters(MathF.Round(size * 0.46f));
        Text("number", $"{worth}", 0, size * -0.13f, letters, width: size - 10, height: size * 2 / 3).Deep(2);
        // CellGroup.Play finds this animator and plays Joy or Sad by name, so the names must
        // match.
        Here.Animated().State("Appear", clip => clip.PopIn(seconds: 0.3f)).Then("Float")
            .State("Float", clip => clip.Breathe(breath, amount: 0.06f)).Loop()
            .State("Joy", clip => clip.Joy(height: 30)).Loop()
            .State("Sad", clip => clip.ShakeNo(width: 12).Droop(at: 0.4f));
    }

    /// <summary>New cells appear somewhere along this line.</summary>
    private readonly record struct Inlet(int Left, int Right, int Y);
}
