using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Kindergarten.ShapeFinder;

/// <summary>One of the three who have lost something. While another one asks, he stands back in grey.</summary>
public class P60_KidScript_287 : Hero
{
    public const string Happy = "Happy", Sad = "Sad";
    public const float GrowTime = 0.3f;

    private static readonly Color Grey = new(0.76f, 0.74f, 0.82f, 1);

    public Sprite kidMainParent, givenObjectSpriteObject;

    /// <summary>Stands on his tray until the tray holds something.</summary>
    public Sprite missing;
    public SceneObject kidContainer, correctIconSpriteObject, wrongIconSpriteObject;

    [NotCopied] public P60_OptionScript_287? Held { get; private set; }

    public void ResetKid()
    {
        Held = null;
        givenObjectSpriteObject.Object.ScaleTo(0, 0);
        correctIconSpriteObject.Hide();
        wrongIconSpriteObject.Hide();
        figure.Play(Waiting);
        Show(isInFront: true, isAsking: false);
    }

    public void OnIdleState() => Show(isInFront: true, isAsking: true);

    public void OnInactiveState() => Show(isInFront: false, isAsking: false);

    /// <summary>What he held before goes back to its spot.</summary>
    public void Take(P60_OptionScript_287 option)
    {
        GiveBack();
        (Held = option).Object.Hide();
        givenObjectSpriteObject.Scaled(0).Picture = option.Picture;
        givenObjectSpriteObject.Object.ScaleTo(1, GrowTime, Ease.BounceIn);
    }

    /// <summary>Does nothing, since <see cref="ShowResult"/> shows whether his own thing was right.</summary>
    public override void Answer(bool isRight) { }

    public void GiveBack()
    {
        Held?.PutOptionFromKidBackPosition();
        Held = null;
        givenObjectSpriteObject.Object.ScaleTo(0, GrowTime);
    }

    public void ShowResult(bool isCorrect)
    {
        Show(isInFront: true, isAsking: false);
        figure.Play(isCorrect ? Happy : Sad);
        (isCorrect ? correctIconSpriteObject : wrongIconSpriteObject).Show();
    }

    protected virtual void Show(bool isInFront, bool isAsking)
    {
        kidMainParent.Color = isInFront ? Color.White : Grey;
        (kidContainer.Active, missing.Object.Active) = (isAsking, Held is null);
    }
}

/// <summary>In the adaptive build he also shrinks while another asks, and a light rises behind him when it is his turn.</summary>
public sealed class P60_KidScript_287_Proto : P60_KidScript_287
{
    private const float BackScale = 0.85f;
    private const int GlowHeight = 560;

    public Sprite glow;

    /// <summary>His tray gets a hollow in the shape that he wants.</summary>
    public void Miss(Shape? shape)
    {
        missing.Picture = shape is { } known ? ThingArt.Hollow(known) : null;
        missing.Tinted(Color.White).UseNaturalSize();
        missing.Scaled(0.74f);
    }

    protected override void Show(bool isInFront, bool isAsking)
    {
        base.Show(isInFront, isAsking);
        kidMainParent.Object.Parent!.LocalScale = new(isInFront ? 1 : BackScale);
        (glow.Object.Active, glow.Height) = (isAsking, 2);
        if (isAsking)
            glow.Object.HeightTo(GlowHeight, GrowTime);
    }
}
