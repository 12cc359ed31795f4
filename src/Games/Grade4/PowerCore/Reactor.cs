using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.PowerCore;

/// <summary>The machine whose core is charged: to its brim by the power that it asks for, and not by any other.</summary>
public sealed class Reactor : Behaviour
{
    /// <summary>How large the core swells when it gets too much power.</summary>
    private const float Overfull = 1.18f;

    public Label question;
    public PowerRow row;
    public SceneObject core, explodemark;

    /// <summary>The charge in the core's glass.</summary>
    public Sprite charge;

    /// <summary>The way from the lines to the core: along the console, then up the column.</summary>
    public Sprite coreline, coreline2;

    /// <summary>Around the core: violet, and then in the colour of how it went.</summary>
    public Sprite glow;

    /// <summary>The town's lamps, which the core feeds.</summary>
    public SceneObject lamps;

    public SceneObject smoke, stars;

    public void Ask(string product, Fraction power)
    {
        question.ShowSum(product);
        row.Measure(power);
        question.Object.Pop(Feel.SlightlySwollen);
        foreach (var part in new[] { charge, coreline, coreline2 })
            part.FillAmount = 0;
        core.Show();
        core.ScaleTo(1, 0);
        foreach (var thing in new[] { explodemark, lamps, smoke, stars })
            thing.Hide();
        glow.Color = 0xA07A6CFF;
        glow.Object.Replay();
    }

    public void Gather(float seconds) => coreline.Object.FillTo(1, seconds);

    /// <summary>A first glimmer in the core, which tells nothing yet: it is the same for too little and too much.</summary>
    public void WarmUp(float seconds)
    {
        const float glimmer = 0.3f;
        Gather(seconds);
        coreline2.Object.FillTo(1, seconds / 2);
        charge.Object.FillTo(glimmer, seconds);
    }

    /// <param name="share">Of the power that the core asks for.</param>
    public void Charge(float share, float seconds)
    {
        coreline2.Object.FillTo(1, seconds / 2);
        charge.Object.FillTo(Math.Min(share, 1), seconds, Ease.Out);
        if (share > 1)
            core.ScaleTo(Overfull, seconds, Ease.In);
    }

    /// <param name="judged">What was asked for, beside what was taken.</param>
    public void LightUp(string judged)
    {
        Glow(PowerPiece.Lit, judged);
        lamps.Show();
        stars.Replay();
    }

    public void Warn(string judged) => Glow(PowerPiece.Failed, judged);

    public void Burst()
    {
        core.Hide();
        explodemark.Show();
        smoke.Replay();
    }

    private void Glow(Color color, string judged)
    {
        question.ShowSum(judged);
        row.goal.Show();
        glow.Color = color;
        glow.Object.Replay();
    }
}
