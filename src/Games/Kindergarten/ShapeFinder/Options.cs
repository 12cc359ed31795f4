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
    public Sprite optionSpriteObject;
    public SceneObject glowingSpriteObject;

    /// <summary>In the order met: the last one counts.</summary>
    private readonly List<P60_KidScript_287> touchedKids = [];

    [NotCopied] public Thing Thing { get; private set; } = Search.Tutorial.Things[0];

    public Picture? Picture => optionSpriteObject.Picture;

    protected virtual float HeldScale => 1.05f;

    private Vector3 Home => new(Thing.Spot.Place, 0);

    public static float TurnAt(Spot spot) => spot.IsTuckedAway ? TuckedTurn : 0;

    public static int DepthAt(Spot spot) => spot.IsTuckedAway ? House.TuckedDepth : House.ThingDepth;

    public void SetUpOption(Thing thing)
    {
        Thing = thing;
        optionSpriteObject.Picture = ThingArt.Of(thing.Shape, GameRandom.Range(0, ThingArt.Kinds));
        optionSpriteObject.Turned(TurnAt(thing.Spot));
        Object.Get<Widget>().Depth = DepthAt(thing.Spot);
        PutOptionInScreen();
    }

    public void PutOptionInScreen()
    {
        touchedKids.Clear();
        Object.Show();
        glowingSpriteObject.Hide();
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
        glowingSpriteObject.Show();
        Object.ScaleTo(HeldScale, SwellTime);
    }

    protected override void OnCarried() { }

    protected override void OnLetGo(bool byChild)
    {
        glowingSpriteObject.Hide();
        Object.MoveTo(Home, ReturnTime);
        Object.ScaleTo(1, ReturnTime);
        if (byChild && !WasDragged)
            OnTapped();
        else if (byChild && touchedKids is [.., var kid])
            gameManagerScript.PutOptionToKid(this, kid);
    }
}

/// <summary>In the adaptive build a tap gives it too: to the kid who is asking.</summary>
public sealed class OptionScript_P287_TutorialPrototype : P60_OptionScript_287
{
    protected override float HeldScale => 1.1f;

    protected override void OnTapped()
    {
        if (gameManagerScript.AskingKid is { } kid)
            gameManagerScript.PutOptionToKid(this, kid);
    }
}
