using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.CakeShares;

/// <summary>A bowl that never runs out: each press takes one of its fruit.</summary>
public sealed class ToppingBowl : HandControl
{
    public CakeGame game;
    public Sprite dish;
    public List<Sprite> heap = [];

    [NotCopied] public ToppingType buttonToppyingType;

    /// <summary>It has come in and stands at its place.</summary>
    [NotCopied] public bool HasArrived;

    public void Fill(ToppingType topping)
    {
        (buttonToppyingType, dish.Picture) = (topping, CakeArt.Bowl(topping));
        foreach (var fruit in heap)
            fruit.Picture = CakeArt.Fruit(topping);
    }

    protected override void OnGrab(Vector2 at)
    {
        dish.Object.Parent!.Pop();
        Play("pick-up");
        game.OnPressingIngredientButton(this);
    }

    protected override void OnMove(Vector2 from, Vector2 to) => game.MoveTopping();

    protected override void OnLift(Vector2 at, bool isTap) => game.OnReleaseIngredientButton();

    protected override void OnLetGo() => game.EndDrag();
}
