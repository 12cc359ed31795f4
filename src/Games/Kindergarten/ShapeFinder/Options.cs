using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.ShapeFinder;

/// <summary>A lost thing. It lies on its spot until it is let go over a kid.</summary>
public class P60_OptionScript_287 : CarriedPiece, IContacted
{
    /// <summary>What is partly hidden lies askew, so that a square doesn't pass for a rectangle.</summary>
    private const float TuckedTurn = 22;

    private const float SwellTime = 0.2f, ReturnTime = 0.1f;

    public FinderGame gameManagerScript;
    public Sprite optionSpriteObject, shadow;
    public SceneObject glowingSpriteObject;

    /// <summary>In the order met: the last one counts.</summary>
    private readonly List<P60_KidScript_287> touchedKids = [];

    [NotCopied] public Thing Thing { get; private set; } = Search.Tutorial.Things[0];

    public Picture? Picture => optionSpriteObject.Picture;

    protected virtual float HeldScale => 1.05f;

    private Vector3 Home => new(Thing.Spot.Place, 0);

    public static float TurnAt(Spot spot) => spot.IsTuckedAway ? TuckedTurn : 0;

    public void SetUpOption(Thing thing)
    {
        Thing = thing;
        optionSpriteObject.Picture = ThingArt.Of(thing.Shape, GameRandom.Range(0, ThingArt.Kinds));
        shadow.At(0, -ThingArt.HalfHeight(thing.Shape));
        optionSpriteObject.Turned(TurnAt(thing.Spot));
        Object.Get<Widget>().Depth = thing.Spot.IsTuckedAway ? House.TuckedDepth : House.ThingDepth;
        PutOptionInScreen();
    }

    public void PutOptionInScreen()
    {
        touchedKids.Clear();
        Object.Show();
        ShowHeld(false);
        Object.MoveTo(Home, 0);
        Object.ScaleTo(1, 0);
    }

    public void PutOptionFromKidBackPosition()
    {
        PutOptionInScreen();
        Object.LocalScale = default;
        Object.ScaleTo(1, ReturnTime);
    }

    void IContacted.OnContactBegin(Collider own, Collider other)
    {
        if (other.Object.Find<P60_KidScript_287>() is { } kid)
            touchedKids.Add(kid);
    }

    void IContacted.OnContactEnd(Collider own, Collider other) => touchedKids.RemoveAll(kid => kid.Object == other.Object);

    protected virtual void OnTapped() { }

    protected override void OnLifted()
    {
        ShowHeld(true);
        Object.ScaleTo(HeldScale, SwellTime);
    }

    protected override void OnCarried() { }

    protected override void OnLetGo(bool byChild)
    {
        ShowHeld(false);
        Object.MoveTo(Home, ReturnTime);
        Object.ScaleTo(1, ReturnTime);
        if (byChild && !WasDragged)
            OnTapped();
        else if (byChild && touchedKids is [.., var kid])
            gameManagerScript.PutOptionToKid(this, kid);
    }

    /// <summary>Its shadow tells a thing in front of the couch from one that hangs on it.</summary>
    private void ShowHeld(bool isHeld) =>
        (glowingSpriteObject.Active, shadow.Object.Active) = (isHeld, !isHeld && Thing.Spot.StandsOnFloor);
}

/// <summary>In the adaptive build a tap gives it too: to the kid who is asking.</summary>
public sealed class OptionScript_P287_TutorialPrototype : P60_OptionScript_287
{
    protected override float HeldScale => 1.1f;

    protected override bool OnlyDrags => WasDragged;

    protected override void OnTapped() => ((GameManager_P287_TutorialPrototype)gameManagerScript).Answering(this);
}
