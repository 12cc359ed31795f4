using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Kindergarten.ShapePicker;

/// <summary>One after the other comes to the counter, and leaves with a gift or without one.</summary>
public sealed class Customers : Behaviour
{
    private const float WalkTime = 0.4f, HandOverTime = 0.6f, Outside = 520;

    public Hero[] queue;

    /// <summary>Carries the one who is being served, and the gift.</summary>
    public SceneObject walker;
    public SceneObject gift;

    private int served;
    private bool hasLeft;

    public Hero Current => queue[served % queue.Length];

    /// <param name="again">Who got nothing comes back with the same wish.</param>
    public void ComeIn(bool again)
    {
        if (hasLeft && !again)
            served++;
        hasLeft = false;
        gift.Hide();
        foreach (var customer in queue)
            customer.Object.Active = customer == Current;
        walker.MoveTo(0, 0, WalkTime, Ease.Out);
    }

    public void Leave()
    {
        hasLeft = true;
        walker.MoveTo(Outside, 0, WalkTime, Ease.In);
    }

    /// <summary>The wrapped gift flies from its plate into the customer's arms.</summary>
    public void Take(SceneObject wrapped)
    {
        wrapped.Hide();
        gift.Show();
        gift.Position = wrapped.Position;
        gift.MoveTo(new Vector3(-40, ShopArt.ArmsY, 0), HandOverTime, Ease.BackOut);
        gift.LocalScale = Vector3.One;
        gift.ScaleTo(0.62f, HandOverTime);
        Current.Answer(isRight: true);
    }
}
