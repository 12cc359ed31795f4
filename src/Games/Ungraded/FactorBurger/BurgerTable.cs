using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Ungraded.FactorBurger;

/// <summary>
/// The tray on which the burgers are made. Both ingredients are dealt out piece by piece: in turn, so that all burgers are the
/// same, or at random where the number of burgers was wrong.
/// </summary>
public sealed class BurgerTable : Behaviour
{
    public const int Places = 10;

    private const int PieceHeight = 10, LidGap = 40, MostInRow = 5;

    /// <summary>The pieces of a burger that would be higher are pressed together.</summary>
    private const float HighestBurger = 160;

    /// <summary>Between two rows of burgers.</summary>
    private const int RowPitch = 330;

    public SceneObject burgerTrayObject;
    public SceneObject[] tableSlotList = [], plates = [];
    public Sprite[] burgerBottomBunList = [];
    public Sprite burgerIngredientRef, burgerTopBunRef;

    private readonly List<SceneObject> ingredientObjectList = [];
    private readonly int[] heights = new int[Places];
    private float pieceHeight;

    public void Clear()
    {
        foreach (var piece in ingredientObjectList)
            piece.DestroyNow();
        ingredientObjectList.Clear();
        Array.Clear(heights);
        foreach (var thing in (SceneObject[])[burgerTrayObject, .. plates, .. burgerBottomBunList.Select(bun => bun.Object)])
            thing.Hide();
    }

    /// <param name="places">Those among which the pieces will be dealt. Few stand closer, and are larger.</param>
    public void CreateBurgerPlates(int burgers, int places)
    {
        const float width = 970, widest = 300, natural = 126;
        var rows = places > MostInRow ? 2 : 1;
        var inRow = (places + rows - 1) / rows;
        var pitch = Math.Min(widest, width / inRow);
        burgerTrayObject.Show();
        foreach (var (i, slot) in tableSlotList.Index())
        {
            var (row, column) = (i / inRow, i % inRow);
            var inThisRow = Math.Min(inRow, places - row * inRow);
            slot.LocalPosition = new((column - (inThisRow - 1) / 2f) * pitch, (rows - 1 - row) * RowPitch, 0);
            slot.LocalScale = new(pitch / natural);
            plates[i].Active = i < burgers;
        }
    }

    public IEnumerator<Wait> RunPuttingBurgersOnTray(int burgers, (Ingredient Food, int Count)[] foods, bool isRandom)
    {
        const float longest = 4;
        var pieces = foods.Sum(static food => food.Count);
        var pass = Math.Min(0.1f, longest * burgers / pieces);
        pieceHeight = isRandom ? PieceHeight : Math.Min(PieceHeight, HighestBurger * burgers / pieces);
        foreach (var (i, bun) in burgerBottomBunList.Index())
            bun.Object.Active = i < burgers;
        var turn = 0;
        foreach (var (food, count) in foods)
            for (var piece = 0; piece < count; piece++)
            {
                if (turn == 0 || piece == 0)
                    Land(food == foods[0].Food);
                Lay(isRandom ? GameRandom.Dice.Next(Places) : turn, food.Slab);
                turn = (turn + 1) % burgers;
                if (turn == 0)
                    yield return pass;
            }
        yield return pass;
        Land(isFirst: false);
        for (var burger = 0; burger < burgers; burger++)
            Put(burgerTopBunRef, burger, pieceHeight * heights[burger] + LidGap);
    }

    /// <summary>Where no bun lies, the pile begins a step lower.</summary>
    private void Lay(int place, Picture slab)
    {
        heights[place]++;
        var steps = burgerBottomBunList[place].Object.Active ? heights[place] : heights[place] - 1;
        Put(burgerIngredientRef, place, pieceHeight * steps).Picture = slab;
    }

    private Sprite Put(Sprite template, int place, float height)
    {
        const float fall = 60, falling = 0.12f;
        const int depthOfPlace = 100;
        var piece = template.Object.Copy(tableSlotList[place]);
        var y = template.Object.Y + height;
        piece.LocalPosition = new(0, y + fall, 0);
        piece.Show();
        piece.MoveTo(0, y, falling, Ease.In);
        ingredientObjectList.Add(piece);
        var sprite = piece.Get<Sprite>();
        sprite.Depth = depthOfPlace * (place + 1) + heights[place];
        return sprite;
    }

    /// <summary>The sound of a layer that lands. It is played once for all burgers.</summary>
    private static void Land(bool isFirst) => Feel.Hear(isFirst ? "burger/land" : "burger/land-2");
}
