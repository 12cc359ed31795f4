using Tolvik.Engine;

namespace Tolvik.Games.Grade3.PizzaSlingshot;

/// <summary>It comes down behind the table, bakes the pizza on its peel, and gives it back golden or burnt.</summary>
public sealed class PizzaOven : Behaviour
{
    public const float Y = 158, AwayY = 1500, PeelAwayY = -1500;

    /// <summary>The pizza's place and size within it.</summary>
    public const float MouthY = 84, InMouth = 0.96f;

    private const float PeelTime = 0.5f, BakingTime = 1, HeatTime = 2;

    private static readonly Color Golden = new(1, 0.925f, 0.506f), Burnt = new(0.27f, 0.227f, 0.075f);

    public Pizza pizza;
    public SceneObject peel, cookinglight, smokeparticles, failsmoke, sparks;
    public Animator furnace;

    /// <summary>Puts the oven and the peel back to where they wait.</summary>
    public void PutAway()
    {
        Object.MoveTo(0, AwayY, 0);
        peel.MoveTo(0, PeelAwayY, 0);
        foreach (var shown in new[] { cookinglight, smokeparticles, failsmoke, sparks })
            shown.Hide();
    }

    public IEnumerator<Wait> TakePeel()
    {
        yield return peel.MoveTo(0, pizza.Object.Y, PeelTime, Ease.Out);
    }

    public IEnumerator<Wait> Come(float seconds)
    {
        Object.MoveTo(0, Y, seconds, Ease.Out);
        yield return seconds;
    }

    public IEnumerator<Wait> Bake(bool isRight)
    {
        foreach (var moved in new[] { pizza.Object, peel })
        {
            moved.MoveTo(0, MouthY, BakingTime, Ease.InOut);
            moved.ScaleTo(InMouth, BakingTime, Ease.InOut);
        }
        yield return BakingTime;
        peel.MoveTo(0, PeelAwayY, BakingTime, Ease.In);
        cookinglight.Show();
        furnace.Play("Rumble");
        yield return HeatTime / 2;
        pizza.Tint(isRight ? Golden : Burnt);
        yield return HeatTime / 2;
        furnace.Play("Rest");
        cookinglight.Hide();
        (isRight ? smokeparticles : failsmoke).Show();
        if (isRight)
            sparks.Replay();
    }

    public IEnumerator<Wait> Leave(float seconds, bool withPizza)
    {
        if (withPizza)
            pizza.Object.MoveTo(0, AwayY + MouthY - Y, seconds, Ease.In);
        Object.MoveTo(0, AwayY, seconds, Ease.In);
        yield return seconds;
        PutAway();
    }
}
