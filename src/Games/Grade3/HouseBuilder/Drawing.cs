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
}

/// <summary>One or two rectangles to scale, with their sides and areas.</summary>
public sealed class SidesDrawing : Drawing
{
    /// <summary>Units for a metre, and how much fewer for each metre of the longest side.</summary>
    private const int lengthPerUnitInitial = 116, lengthPerUnitPerUnitsHighest = 5;

    /// <summary>From an edge to the middle of its number, and the room that the numbers take there.</summary>
    private const float Beside = 84, Above = 46, Numbers = 170;

    public Sprite blueprintArea1, blueprintArea2;
    public Label labelLength1, labelWidth1, labelArea1, labelLength2, labelWidth2;

    public override void Show(Plan plan, bool isSolved = false)
    {
        var (asked, first, second, missing) = (SitePlan)plan;
        var below = second ?? default;
        var (width, height) = (Math.Max(first.Width, below.Width), first.Length + below.Length);
        var longest = Math.Max(width, Math.Max(first.Length, below.Length));
        var metre = (int)Math.Min(
            lengthPerUnitInitial - longest * lengthPerUnitPerUnitsHighest,
            Math.Min((room.X - Numbers) / width, (room.Y - Numbers) / height));

        // The numbers on the left need room too.
        var left = (Numbers - width * metre) / 2;
        var (top, seam) = (height * metre / 2f, height * metre / 2f - first.Length * metre);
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
            label.ShowSum(isMissing ? "? m" : $"{metres} m", isSolved ? $"{metres}" : null);
            label.Object.Active = metres > 0 && (!isMissing || isSolved || asked == Asked.Side);
        }
    }
}

/// <summary>Squares that can be counted, or one area with squares around it.</summary>
public sealed class FloorDrawing : Drawing
{
    /// <summary>Of a square where there is room.</summary>
    private const int LargestPitch = 96;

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
            square.Picture = HouseBuilderArt.Tile(tile.Tile, tile.Size.Width * pitch, tile.Size.Length * pitch);
            square.UseNaturalSize();
            var (across, up) = (tile.Column - left + (tile.Size.Width - width) / 2f, tile.Row - bottom + (tile.Size.Length - height) / 2f);
            square.Object.LocalPosition = new(across * pitch, up * pitch, 0);
            square.Object.Show();
            if (shimmer is null)
                continue;
            var light = shimmer.Object.Copy(square.Object).Get<Sprite>();
            light.Picture = Look.Rounded(pitch - 12, pitch - 12, 10);
            light.UseNaturalSize();
            light.Object.Show();
        }
        labelQuestionEquation?.ShowSum(shown.Equation);
        labelDisplayFormula?.Text = string.Join('\n', (plan is TilePlan { Second: not null }
            ? new[] { "W x L = A1", "W x L = A2", "A1 + A2 = ?" }
            : ["W x L = A"]).Select(GameSetting.GetLocalizedString));
    }
}
