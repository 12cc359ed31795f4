using Tolvik.Engine;
using Tolvik.Game.UiKit;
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
        wantedFoods.Show(order, foods);
        rows[0].At(0, isOne ? loneY : upperY);
        rows[0].Show(order.First, foods[0], isOne);
        rows[1].Show(order.Second, foods[1], isAlone: false);
        rows[1].Object.Active = !isOne;
        answerLabelClass.ShowSum(order.Solution);
    }
}

/// <summary>The plates or boxes of one table, and what they make. Few are shown larger.</summary>
public sealed class SolvedRow : Behaviour
{
    public const float BoxPitch = 112;

    private const float Room = 820, TotalWidth = 190, PlatePitch = 70;

    /// <summary>Each holds a picture and a number, and may have a box.</summary>
    public SceneObject[] plates = [], boxes = [];
    public Sprite[] foods = [];
    public Label[] counts = [];
    public Label total;

    /// <param name="isAlone">The total stands below it, so the plates take the whole width.</param>
    public void Show(Serving serving, Food food, bool isAlone)
    {
        var (room, largest) = isAlone ? (Room, 2f) : (Room - TotalWidth, 1.4f);
        var isBoxed = serving.Each > 1;
        var width = isBoxed ? BoxPitch : PlatePitch;
        var scale = Math.Min(largest, room / (width * Math.Max(1, serving.Plates)));
        var pitch = scale * width;
        var right = (serving.Plates * pitch - (isAlone ? 0 : TotalWidth)) / 2;
        total.Object.Active = !isAlone;
        total.At(right + TotalWidth / 2, 0);
        foreach (var (i, plate) in plates.Index())
        {
            plate.Active = i < serving.Plates;
            (plate.LocalPosition, plate.LocalScale) = (new(right - (serving.Plates - i - 0.5f) * pitch, 0, 0), new(scale));
            foods[i].Picture = TablesArt.Picture(food);
            boxes[i].Active = isBoxed;
            counts[i].Text = $"{(isBoxed ? serving.Each : i + 1)}";
        }
        total.ShowSum($"={serving.Total}");
    }
}
