using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.HouseBuilder;

/// <summary>The figure of a plan, fitted into its room.</summary>
public abstract class Drawing : Behaviour
{
    public Vector2 room;

    public abstract void Show(Plan plan, bool isSolved = false);

    /// <summary>Goes through a figure that is shown solved, piece by piece, and tells how much that makes so far.</summary>
    public void Count(Plan plan, float seconds, Action<int> tell)
    {
        var counted = 0;
        this.OneByOne(Pieces(plan), seconds, piece =>
        {
            piece.Light();
            tell(counted += piece.Worth);
        });
    }

    /// <summary>What is counted: sides, areas or rows of squares.</summary>
    protected abstract IEnumerable<(int Worth, Action Light)> Pieces(Plan plan);
}

/// <summary>One or two rectangles to scale, with their sides and areas.</summary>
public sealed class SidesDrawing : Drawing
{
    /// <summary>How long a metre is drawn: the longer the longest side, the shorter its metres.</summary>
    private const int lengthPerUnitInitial = 116, lengthPerUnitPerUnitsHighest = 1;

    /// <summary>How far a side's number stands from the side, and how much room the numbers need.</summary>
    private const float Beside = 84, Above = 46, Numbers = 170;

    public Sprite blueprintArea1, blueprintArea2;
    public Label labelLength1, labelWidth1, labelArea1, labelLength2, labelWidth2;

    /// <summary>They are drawn along the figure while its sides are counted, clockwise from the upper one.</summary>
    public Sprite[] edges = [];

    /// <summary>The figure's upper left corner. The scale tells how long a metre is drawn.</summary>
    private Vector2 corner;
    private int scale;

    public override void Show(Plan plan, bool isSolved = false)
    {
        var (asked, first, second, missing) = (SitePlan)plan;
        var below = second ?? default;
        var (width, height) = (Math.Max(first.Width, below.Width), first.Length + below.Length);
        var longest = Math.Max(width, Math.Max(first.Length, below.Length));
        // No number stands below a single rectangle.
        var numbers = second is null ? Numbers - Above : Numbers;
        var metre = (int)Math.Min(
            lengthPerUnitInitial - longest * lengthPerUnitPerUnitsHighest,
            Math.Min((room.X - Numbers) / width, (room.Y - numbers) / height));

        // The numbers on the left need room too.
        var left = (Numbers - width * metre) / 2;
        var top = (height * metre + numbers - Numbers) / 2;
        var seam = top - first.Length * metre;
        (corner, scale) = (new(left, top), metre);
        Array.ForEach(edges, edge => edge.Object.Hide());
        Place(blueprintArea1, first, top);
        Place(blueprintArea2, below, seam);
        blueprintArea2.Object.Active = second is not null;

        Write(labelWidth1, first.Width, missing == Side.Width, left + first.Width * metre / 2f, top + Above);
        Write(labelLength1, first.Length, missing == Side.Length, left - Beside, (top + seam) / 2);
        Write(labelWidth2, below.Width, false, left + below.Width * metre / 2f, seam - below.Length * metre - Above);
        Write(labelLength2, below.Length, false, left - Beside, seam - below.Length * metre / 2f);
        // Once the side is found, a small figure has no room for it.
        labelArea1.Object.Active = missing != Side.None && !(isSolved && second is not null);
        labelArea1.Object.LocalPosition = new(left + first.Width * metre / 2f, (top + seam) / 2, 0);
        labelArea1.Text = $"{first.Area} m[sup]2[/sup]";

        void Place(Sprite area, Block block, float upper)
        {
            (area.Width, area.Height) = (block.Width * metre, block.Length * metre);
            area.Object.LocalPosition = new(left, upper, 0);
        }

        void Write(Label label, int metres, bool isMissing, float x, float y)
        {
            label.Object.LocalPosition = new(x, y, 0);
            label.ShowSum(isMissing ? "?" : $"{metres}", isSolved ? $"{metres}" : null);
            label.Text += " m";
            label.Object.Active = metres > 0 && (!isMissing || isSolved || asked == Asked.Side);
        }
    }

    protected override IEnumerable<(int Worth, Action Light)> Pieces(Plan plan)
    {
        var (asked, first, second, _) = (SitePlan)plan;
        if (asked != Asked.Perimeter)
            return new[] { (first.Area, blueprintArea1), (second?.Area ?? 0, blueprintArea2) }.Where(area => area.Item1 > 0)
                .Select(area => (area.Item1, new Action(() => area.Item2.Object.Pop(1.06f))));
        var below = second ?? first with { Length = 0 };
        var (seam, foot) = (-first.Length, -first.Length - below.Length);
        Vector2[] corners =
            [new(0, 0), new(first.Width, 0), new(first.Width, seam), new(below.Width, seam), new(below.Width, foot), new(0, foot)];
        return edges.Select((edge, i) => (Edge: edge, From: corners[i], Way: corners[(i + 1) % corners.Length] - corners[i]))
            .Where(side => side.Way != default)
            .Select(side => ((int)side.Way.Length(), new Action(() => Draw(side.Edge, side.From, side.Way))));
    }

    private void Draw(Sprite edge, Vector2 from, Vector2 way)
    {
        const int thickness = 18;
        var middle = corner + scale * (from + way / 2);
        (edge.Width, edge.Height) = (scale * (int)Math.Abs(way.X) + thickness, scale * (int)Math.Abs(way.Y) + thickness);
        edge.At(middle.X, middle.Y).Object.Show();
    }
}

/// <summary>Squares that can be counted, or one area with squares around it.</summary>
public sealed class FloorDrawing : Drawing
{
    /// <summary>The side of a square, if there is room for it.</summary>
    private const int LargestPitch = 132;

    public SceneObject floor;

    /// <summary>What the squares are copied from.</summary>
    public Sprite templateSpriteSquare;

    /// <summary>Lies over each square that is to be counted.</summary>
    public Sprite? shimmer;

    public Label? labelQuestionEquation, labelDisplayFormula;

    public override void Show(Plan plan, bool isSolved = false)
    {
        var shown = (FloorPlan)plan;
        foreach (var old in floor.Children.ToArray())
            old.DestroyNow();
        LaidTile[] tiles = [.. (isSolved ? shown.Countable : shown).Tiles];
        var (left, bottom) = (tiles.Min(tile => tile.Column), tiles.Min(tile => tile.Row));
        var width = tiles.Max(tile => tile.Column + tile.Size.Width) - left;
        var height = tiles.Max(tile => tile.Row + tile.Size.Length) - bottom;
        var pitch = (int)Math.Min(LargestPitch, Math.Min(room.X / width, room.Y / height));
        foreach (var tile in tiles)
        {
            var square = templateSpriteSquare.Object.Copy(floor).Get<Sprite>();
            square.Become(HouseBuilderArt.Tile(tile.Tile, tile.Size.Width * pitch, tile.Size.Length * pitch));
            var (across, up) = (tile.Column - left + (tile.Size.Width - width) / 2f, tile.Row - bottom + (tile.Size.Length - height) / 2f);
            square.Object.LocalPosition = new(across * pitch, up * pitch, 0);
            square.Object.Show();
            if (shimmer is null)
                continue;
            var light = shimmer.Object.Copy(square.Object).Get<Sprite>();
            light.Become(Look.Rounded(pitch - 12, pitch - 12, 10));
            light.Object.Show();
        }
        labelQuestionEquation?.ShowSum(shown.Equation);
        labelDisplayFormula?.Text = string.Join('\n', (plan is TilePlan { Second: not null }
            ? new[] { "W x L = A1", "W x L = A2", "A1 + A2 = ?" }
            : ["W x L = A"]).Select(GameSetting.GetLocalizedString));
    }

    protected override IEnumerable<(int Worth, Action Light)> Pieces(Plan plan)
    {
        const float uncounted = 0.3f;
        foreach (var square in floor.Children)
            square.FadeTo(uncounted, 0);
        return floor.Children.GroupBy(square => square.Y).OrderBy(row => row.Key).Select(row => (row.Count(), new Action(() =>
        {
            foreach (var square in row)
            {
                square.FadeTo(1, 0);
                square.Pop();
            }
        })));
    }
}
