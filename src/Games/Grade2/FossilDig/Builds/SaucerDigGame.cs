using Tolvik.Engine;

namespace Tolvik.Games.Grade2.FossilDig;

/// <summary>The later builds: a saucer lifts as many squares as the child answered, those with a fossil first.</summary>
public abstract class SaucerDigGame : DigGame
{
    public LiftingSaucer ufo;

    /// <summary>Lies over the site between two questions.</summary>
    public SceneObject blackCoverSpriteObject;

    protected override string DiggingInstruction => "Wipe the sand away!";

    protected override string CountingInstruction => "How many squares have fossils?";

    /// <summary>Seconds that the two are looked at before the feedback.</summary>
    protected abstract float ReactionTime(bool isRight);

    protected override void OnFound() => PlaySound("fossil-found");

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_P210 question)
    {
        const float uncovering = 0.3f, uncovered = 0.5f, ready = 0.2f;
        SetUpQuestionDetail(question);
        ufo.Reset();
        GameRandom.Pick([digger, professor]).Think();
        blackCoverSpriteObject.ScaleTo(1, 0);
        blackCoverSpriteObject.ScaleTo(0, uncovering, Ease.In);
        yield return uncovered;
        instructionLabel.ShowTerm(DiggingInstruction);
        yield return ready;
    }

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P210 question, bool isRight)
    {
        yield return Wait.For(RunLifting());
        const float dark = 0.7f;
        ufo.Darken();
        yield return dark;
        ufo.Leave();
        digger.Answer(isRight);
        professor.Answer(isRight);
        OnLifted(isRight);
        yield return ReactionTime(isRight);
    }

    protected virtual void OnLifted(bool isRight) { }

    protected IEnumerator<Wait> RunLifting()
    {
        const float flight = 0.7f, light = 0.1f, lift = 1.5f;
        ufo.Come();
        yield return flight;
        ufo.Shine();
        yield return light;
        BlackenLifted(lift);
        if (absorbedSandGridList.Count > 0)
            ufo.Lift(site.fossilObjectArray, isWhole: slider.Mark >= Excavation.Total);
        yield return lift;
    }

    protected void Cover(float seconds) => blackCoverSpriteObject.ScaleTo(1, seconds, Ease.Out);
}
