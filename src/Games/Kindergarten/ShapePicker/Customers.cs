using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Kindergarten.ShapePicker;

/// <summary>One after the other comes to the counter, and leaves with a gift or without one.</summary>
public sealed class Customers : Behaviour
{
    private const float WalkTime = 0.4f, HandOverTime = 0.6f, Outside = 520;

    public Hero[] queue;

    /// <summary>Carries the one who is being served, and what was handed over.</summary>
    public SceneObject walker;
    public SceneObject gift;

    /// <summary>One for each <see cref="ShapeType"/>, in its order.</summary>
    public P44_OptionScript_289[] treats;

    private int served;
    private bool hasLeft;
    private SceneObject? refused;

    public Hero Current => queue[served % queue.Length];

    /// <param name="again">Who got nothing comes back with the same wish.</param>
    public void ComeIn(bool again)
    {
        if (hasLeft && !again)
            served++;
        hasLeft = false;
        gift.Hide();
        refused?.Hide();
        foreach (var customer in queue)
            customer.Object.Active = customer == Current;
        walker.MoveTo(0, 0, WalkTime, Ease.Out);
    }

    public void Leave()
    {
        hasLeft = true;
        refused?.ScaleTo(0, WalkTime / 2);
        walker.MoveTo(Outside, 0, WalkTime, Ease.In);
    }

    /// <summary>The wrapped gift flies from its plate into the customer's arms.</summary>
    public void Take(SceneObject wrapped)
    {
        wrapped.Hide();
        gift.Show();
        gift.LocalScale = Vector3.One;
        HandOver(gift, wrapped.Position, 0.62f);
        Current.Answer(isRight: true);
    }

    /// <summary>The customer gets a wrong treat without wrapping, and doesn't take it home.</summary>
    public void Try(P44_OptionScript_289 chosen, bool hasCherries)
    {
        const float onPlate = 0.57f, inArms = 0.42f;
        var size = chosen.Object.LocalScale.X;
        chosen.Object.Hide();
        var treat = treats[(int)chosen.optionShapeType];
        treat.Serve(chosen.Flavour, size * onPlate, hasCherries);
        refused = treat.Object;
        // What was larger under the arch would hide the customer's face.
        HandOver(refused, chosen.body.Object.Position, Math.Min(size, 1) * inArms);
    }

    private static void HandOver(SceneObject thing, Vector3 from, float scale)
    {
        thing.Position = from;
        thing.MoveTo(new Vector3(-40, ShopArt.ArmsY, 0), HandOverTime, Ease.BackOut);
        thing.ScaleTo(scale, HandOverTime);
    }
}
