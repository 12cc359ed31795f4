using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.GiftShop;

/// <summary>A box on the counter. It takes one gift, and gets its lid when the order is right.</summary>
public sealed class GiftBox : Behaviour
{
    public const float Y = 5, GiftY = 80, LidY = 38;

    private const float GiftRise = 250, GiftScale = 1.5f / 1.8f, LidRise = 600, PopTime = 0.3f, FallTime = 0.5f, LidTime = 1;
    private const float PackedY = -25, PackedScale = 0.5f, CarriedScale = 0.6f, HandOverTime = 0.5f;

    public GiftFigure figure;
    public SceneObject lid, gap, particles, touch;

    private Routine? filling;

    /// <summary>Where its gift came from; null while it is empty.</summary>
    [NotCopied] public P26_OptionScript_194? Content { get; private set; }

    public void PutOut(float x)
    {
        Empty();
        lid.MoveTo(0, LidRise, 0);
        lid.ScaleTo(0, 0);
        particles.Hide();
        Object.MoveTo(x, Y, 0);
        Object.Show();
        Object.ScaleTo(0, 0);
        Object.ScaleTo(1, PopTime, Ease.BackOut);
    }

    public void Fill(P26_OptionScript_194 option)
    {
        Content = option;
        gap.Hide();
        filling = StartRoutine(PutGiftIntoBoxAnimation(option.Gift));
    }

    public void Empty()
    {
        filling?.Stop();
        Content = null;
        figure.Object.Hide();
        gap.Show();
    }

    public void ShowLid()
    {
        particles.Show();
        lid.ScaleTo(1, PopTime);
    }

    public void DropLid()
    {
        lid.MoveTo(0, LidY, LidTime, Ease.BounceIn);
        figure.Object.MoveTo(0, PackedY, PopTime);
        figure.Object.ScaleTo(PackedScale, PopTime);
    }

    public void HandTo(P26_CustomerScript_194 customer)
    {
        Object.MoveTo(customer.Object.X, ShopArt.ArmsY, HandOverTime, Ease.BackOut);
        Object.ScaleTo(CarriedScale, HandOverTime);
    }

    /// <summary>With the customers if it was sold.</summary>
    public void Leave(bool isSold, float seconds)
    {
        if (isSold)
            Object.MoveTo(Object.X + P26_CustomerScript_194.Outside, ShopArt.ArmsY, seconds, Ease.In);
        else
            Object.ScaleTo(0, seconds);
    }

    protected override void Update()
    {
        if (GameClock.Scale == 0)
            particles.Hide();
    }

    private IEnumerator<Wait> PutGiftIntoBoxAnimation(Gift gift)
    {
        figure.Show(gift);
        figure.Object.Show();
        figure.Object.MoveTo(0, GiftY + GiftRise, 0);
        figure.Scaled(0).Object.ScaleTo(GiftScale, PopTime);
        yield return PopTime;
        figure.Object.MoveTo(0, GiftY, FallTime, Ease.In);
        yield return FallTime;
        Feel.Hear("drop");
    }
}
