using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Kindergarten.ShapeMechanic;

// What follows the build button: the flash, the airship or the bang, and the shutter that hides the next order.
public abstract partial class MechanicGame
{
    protected const float LightFadeTime = 0.3f;

    private const float FlashTime = 2, BoardFadeTime = 0.5f, BangTime = 0.1f, SmokeTime = 3, CoverWait = 0.5f;

    private static readonly Vector3 RolledUp = new(1, 0, 1);

    /// <summary>The grid with its outline, and all the pieces.</summary>
    public SceneObject work;
    public SceneObject blackCoverSpriteObject, whiteLightSpriteObject, explosionParent, explosionParticle, confetti;
    public Airship[] airships = [];

    /// <summary>What the child has put together, in the light while it is made into a ship.</summary>
    public Patchwork inLight;
    public Hero mechanic;

    private Arrangement Built => new([.. userOptionObjectList.Select(option => option.Laid!)]);

    private Tint[] BuiltTints => [.. userOptionObjectList.Select(option => option.Tint)];

    protected Airship Ship => airships.First(ship => ship.shape == Order.Shape);

    protected abstract float CoverOpeningTime { get; }

    protected sealed override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P283 question, bool isRight)
    {
        PlaySound(isRight ? "magic" : "ship-clatter");
        work.FadeTo(0, BoardFadeTime);
        whiteLightSpriteObject.Replay();
        whiteLightSpriteObject.FadeTo(1, 0);
        mechanic.Think();
        Ship.Wear(Built, BuiltTints);
        ShowInLight(isRight);
        yield return FlashTime;
        HidePieces();
        yield return Wait.For(IsTutorial ? RunTutorialOutcome(isRight) : RunTestFlight(isRight));
    }

    /// <summary>The child's own pieces, as they lay.</summary>
    protected void LayBuilt(Patchwork patchwork) => patchwork.Lay(Built, BuiltTints);

    protected abstract IEnumerator<Wait> RunTestFlight(bool isRight);

    protected sealed override IEnumerator<Wait> ShowFeedback(bool isRight) => IsTutorial ? ShowStepFeedback(isRight) : RunFeedback(isRight);

    protected abstract IEnumerator<Wait> RunFeedback(bool isRight);

    protected void StartEngines()
    {
        PlaySound("power-up");
        Ship.LightFlames();
        confetti.Replay();
        mechanic.Answer(true);
    }

    protected IEnumerator<Wait> RunExplosion(Action? afterBang = null)
    {
        explosionParent.Show();
        yield return explosionParent.ScaleTo(3, BangTime);
        explosionParent.ScaleTo(0, BangTime);
        whiteLightSpriteObject.FadeTo(0, LightFadeTime);
        explosionParticle.Replay();
        mechanic.Answer(false);
        afterBang?.Invoke();
        yield return SmokeTime;
    }

    protected void CloseCover(float seconds)
    {
        blackCoverSpriteObject.Show();
        blackCoverSpriteObject.ScaleTo(1, seconds);
    }

    protected virtual void ClearStage()
    {
        HidePieces();
        work.FadeTo(1, 0);
        foreach (var ship in airships)
            ship.Dock();
        foreach (var effect in new[] { whiteLightSpriteObject, explosionParent, explosionParticle, confetti })
            effect.Hide();
    }

    private IEnumerator<Wait> OpenCover()
    {
        CloseCover(0);
        PlaySound("slide");
        blackCoverSpriteObject.ScaleTo(RolledUp, CoverOpeningTime);
        yield return CoverWait;
        blackCoverSpriteObject.Hide();
    }

    /// <summary>From its place on the grid the right shape rises to where it will be the ship's balloon.</summary>
    private void ShowInLight(bool isRight)
    {
        LayBuilt(inLight);
        if (userOptionObjectList.Count == 0)
            return;
        var shape = inLight.Object;
        shape.ScaleTo(1, 0);
        shape.MoveTo(new(grid.Layout.PlaceOf([.. userOptionObjectList.SelectMany(option => option.Laid!.Cells)]), 0), 0);
        shape.MoveTo(isRight ? Ship.balloon.Object.LocalPosition : Vector3.Zero, FlashTime, Ease.InOut);
        if (isRight)
            shape.ScaleTo(Ship.balloon.pitch / inLight.pitch, FlashTime, Ease.InOut);
    }

    private void HidePieces()
    {
        foreach (var option in optionObjectArray)
            option.Object.Hide();
    }

    protected virtual IEnumerator<Wait> RunTutorialOutcome(bool isRight)
    {
        whiteLightSpriteObject.FadeTo(0, LightFadeTime);
        mechanic.Answer(isRight);
        if (!isRight)
            yield break;
        Ship.Object.Show();
        Ship.LightFlames();
        yield return 0.2f;
    }
}
