using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.GiftShop;

/// <summary>A place on the shelves, and the gift that stands there.</summary>
public sealed class P26_OptionScript_194 : Behaviour
{
    private const float PopTime = 0.3f, Pale = 0.45f;

    /// <summary>Carries the figure, which swells by itself for a child who waits.</summary>
    public Widget stand;
    public GiftFigure figure;
    public SceneObject touch, redCrossSpriteObject;

    [NotCopied] public Gift Gift { get; private set; } = new(ShapeType.CIRCLE, default);

    [NotCopied] public bool isAnswer;

    /// <summary>It stays out of sight until it is put in.</summary>
    public void SetUp(Gift gift, bool fits)
    {
        (Gift, isAnswer) = (gift, fits);
        figure.Show(gift);
        redCrossSpriteObject.Hide();
        TurnOptionInvisible();
    }

    public void PutOptionInScreen()
    {
        TurnOptionVisible();
        touch.Show();
        stand.Scaled(0).Object.ScaleTo(1, PopTime, Ease.BackOut);
    }

    public void TurnOptionInvisible()
    {
        stand.Alpha = 0;
        touch.Hide();
    }

    public void TurnOptionVisible() => stand.Alpha = 1;

    /// <summary>The mistake itself stands out: the other misfits turn pale under small crosses, and what fits swells.</summary>
    public void TurnOnRedCross(bool wasChosen)
    {
        redCrossSpriteObject.Active = !isAnswer;
        var cross = redCrossSpriteObject.Get<Sprite>();
        cross.Width = cross.Height = wasChosen ? 130 : 56;
        if (isAnswer)
            figure.Object.Pop(1.3f);
        else if (!wasChosen)
            stand.Alpha = Pale;
    }
}
