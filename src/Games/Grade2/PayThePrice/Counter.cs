using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.PayThePrice;

/// <summary>What stands on the shop's counter, and how the shopkeeper takes the money.</summary>
public sealed class Counter : Behaviour
{
    private const float Beat = 1, ItemComes = 1;

    public Hero shopkeeper;
    public Sprite item;
    public Picture[] itemPictures = [];
    public SceneObject present, cashier, speech;
    public Label speechLabel;
    public SceneObject shinnyParticle, explosionParticle;
    public ScreenCover curtain;

    /// <summary>Behind the curtain lies another item.</summary>
    public void SetUp()
    {
        item.Picture = GameRandom.Pick(itemPictures);
        foreach (var thing in new[] { item.Object, present, speech })
            thing.ScaleTo(0, 0);
        speechLabel.Text = "";
        shinnyParticle.Hide();
        explosionParticle.Hide();
        curtain.Shut();
    }

    public IEnumerator<Wait> RunOffering()
    {
        const float opening = 0.3f, opened = 0.5f, seen = 1.5f;
        StartRoutine(curtain.Open(opening));
        yield return opened;
        item.Object.ScaleTo(1, ItemComes, Ease.BounceIn);
        yield return seen;
    }

    /// <summary>The money goes into the till.</summary>
    public IEnumerator<Wait> RunCollecting()
    {
        const float swelling = 0.3f, swollen = 0.4f, shrinking = 0.5f;
        Feel.Hear("till");
        cashier.ScaleTo(1.1f, swelling);
        yield return swollen;
        cashier.ScaleTo(1, shrinking, Ease.BounceIn);
        yield return Beat;
    }

    /// <summary>The item becomes a present.</summary>
    public IEnumerator<Wait> RunHandingOver()
    {
        const float shining = 0.2f, itemGoes = 0.3f, wrapped = 1.5f;
        shopkeeper.Answer(isRight: true);
        shinnyParticle.Replay();
        Feel.Hear("magic");
        yield return shining;
        item.Object.ScaleTo(0, itemGoes);
        present.ScaleTo(1, ItemComes, Ease.BounceIn);
        yield return wrapped;
        Feel.Hear("cheer");
        yield return Beat;
    }

    /// <summary>The item goes up in smoke, and the shopkeeper says what was paid.</summary>
    /// <param name="speaking">Seconds to read it.</param>
    public IEnumerator<Wait> RunRefusing(Money paid, float speaking)
    {
        const float itemGoes = 0.5f, speechComes = 0.3f;
        explosionParticle.Replay();
        Feel.Hear("pop");
        item.Object.ScaleTo(0, itemGoes, Ease.BounceOut);
        yield return Beat;
        shopkeeper.Answer(isRight: false);
        speechLabel.Text = paid.Digits;
        yield return Beat;
        Feel.Hear("try-again");
        speech.ScaleTo(1, speechComes, Ease.BounceIn);
        yield return speaking;
    }
}
