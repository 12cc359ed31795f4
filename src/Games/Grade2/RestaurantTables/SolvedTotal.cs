using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.RestaurantTables;

/// <summary>After a mistake: the plates that were asked for, each over what it counts for, and how they make the total.</summary>
public sealed class SolvedTotal : Behaviour
{
    public WantedFoods wantedFoods;
    public SolvedRow[] rows = [];
    public Label answerLabelClass;

    public void Show(Order order, IReadOnlyList<Food> foods)
    {
        const float upperY = 120, loneY = 20;
        var isOne = order.Wanted == Wanted.First;
        var longest = isOne ? order.First.Plates : Math.Max(order.First.Plates, order.Second.Plates);
        wantedFoods.Show(order, foods);
        rows[0].At(0, isOne ? loneY : upperY);
        rows[1].Object.Active = !isOne;
        if (order.Wanted == Wanted.Difference)
        {
            rows[0].Compare(order.First, foods[0], order.Second);
            rows[1].Compare(order.Second, foods[1], order.First);
        }
        else
        {
            rows[0].Show(order.First, foods[0], longest, isOne);
            rows[1].Show(order.Second, foods[1], longest, before: order.First.Total);
        }
        answerLabelClass.ShowSum(order.Solution);
    }
}

/// <summary>The plates or boxes of one table, and what they make. Few are shown larger.</summary>
public sealed class SolvedRow : Behaviour
{
    public const int BoxPitch = 112, BoxWidth = 84, BoxHeight = 54;

    private const float Room = 820, TotalWidth = 190, PlatePitch = 70;

    /// <summary>Each holds a picture and a number, and may have a box.</summary>
    public SceneObject[] plates = [], pluses = [];
    public Sprite[] foods = [], boxes = [];
    public Label[] counts = [];
    public Label total;

    /// <summary>Round what this row has more than the other.</summary>
    public Sprite extra;

    /// <summary>At the corner of that: how many it is, if it lies in boxes.</summary>
    public CountBadge difference;

    /// <param name="longest">So many plates has the longer row; both begin at the same place.</param>
    /// <param name="isAlone">The total stands below it, so the plates take the whole width.</param>
    /// <param name="before">What the row above makes. Plates are counted on from there, as on the tables.</param>
    public void Show(Serving serving, Food food, int longest, bool isAlone = false, int before = 0)
    {
        var (room, largest) = isAlone ? (Room, 2f) : (Room - TotalWidth, 1.4f);
        var width = serving.Each > 1 ? BoxPitch : PlatePitch;
        var scale = Math.Min(largest, room / (width * Math.Max(1, longest)));
        var length = longest * scale * width;
        var left = -(length + (isAlone ? 0 : TotalWidth)) / 2;
        Lay(serving, food, left, scale * width, scale, BoxWidth, before);
        total.ShowSum($"{(serving.Each > 1 ? "=" : before > 0 ? "+" : "")}{serving.Total}");
        total.Object.Active = !isAlone;
        total.At(left + length + TotalWidth / 2, 0);
        extra.Object.Hide();
    }

    /// <summary>One piece of food is as wide in both rows, in a box too. So the longer row sticks out by what it has more.</summary>
    public void Compare(Serving serving, Food food, Serving other)
    {
        const float largest = 1.2f, smallest = 0.9f, gap = 4;
        var longest = Math.Max(serving.Total, other.Total);
        var piece = Math.Min(largest * PlatePitch, (Room - TotalWidth) / Math.Max(1, longest));
        var left = -(longest * piece + TotalWidth) / 2;
        var pitch = serving.Each * piece;
        var scale = Math.Clamp(pitch / BoxWidth, smallest, largest);
        Lay(serving, food, left, pitch, scale, (int)((pitch - gap) / scale));
        total.ShowSum($"={serving.Total}");
        total.Object.Show();
        total.At(left + longest * piece + TotalWidth / 2, 0);
        var more = serving.Total - other.Total;
        extra.Object.Active = more > 0;
        extra.At(left + (other.Total + more / 2f) * piece, 0).Width = (int)(more * piece) + 8;
        difference.Number = serving.Each > 1 ? more : 0;
        difference.Object.X = more * piece / 2;
        if (serving.Each == 1)
            for (var i = other.Total; i < serving.Total; i++)
                counts[i].Text = $"{i + 1 - other.Total}";
    }

    private void Lay(Serving serving, Food food, float left, float pitch, float scale, int boxWidth, int before = 0)
    {
        const float widestSeam = 10;
        var isBoxed = serving.Each > 1;
        foreach (var (i, plate) in plates.Index())
        {
            plate.Active = i < serving.Plates;
            (plate.LocalPosition, plate.LocalScale) = (new(left + (i + 0.5f) * pitch, 0, 0), new(scale));
            foods[i].Picture = TablesArt.Picture(food);
            boxes[i].Object.Active = isBoxed;
            boxes[i].Picture = TablesArt.Box(boxWidth * TablesArt.BoxHeight / BoxHeight);
            boxes[i].Width = boxWidth;
            pluses[i].Active = i > 0 && pitch / scale - boxWidth > widestSeam;
            counts[i].Text = $"{(isBoxed ? serving.Each : before + i + 1)}";
        }
    }
}
