using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.GemOrder;

/// <summary>
/// The adaptive build: the level says what the cards look like, each number is said, and a tap on a chosen card takes the choice
/// back.
/// </summary>
public sealed class P22_GameManager_343_AL : FlashGame
{
    public const string TaskText = "Tap the numbers, smallest first";

    private Routine? reading;

    protected override int FormLevel(ResponseQuestion_P343 question) => CurrentLevel;

    public override void OnClickOption(P22_OptionScript_343 card)
    {
        if (!IsOpen || !card.IsSelected || Pointer.TapsAgain())
        {
            base.OnClickOption(card);
            return;
        }
        PlaySound("toggle-off");
        DropChoice();
    }

    protected override void OnTapped(P22_OptionScript_343 card) => Say(card);

    public override void Say(P22_OptionScript_343 card)
    {
        reading?.Stop();
        base.Say(card);
    }

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_P343 question)
    {
        yield return Wait.For(base.BringIn(question));
        ReadAloud();
    }

    /// <summary>The task, and each word while its card swells: who can't read it yet can play all the same.</summary>
    public override void ReadAloud()
    {
        reading?.Stop();
        reading = StartReading(RunReading(), ReadAloud);
    }

    private IEnumerator<Wait> RunReading()
    {
        const float rest = 0.5f, between = 0.2f;
        yield return CaptionIsOver;
        yield return rest;
        yield return narrator.Say(TaskText);
        foreach (var card in cards.Where(card => card.Form == CardForm.Word))
        {
            card.Object.Pop(1.12f);
            yield return narrator.Say($"{card.Number}");
            yield return between;
        }
    }

    protected override IEnumerator<Wait> RunLosingLight()
    {
        const float dimming = 0.1f, lost = 0.5f;
        lights.Dim(Ease.BounceOut);
        yield return dimming;
        lights.Redden();
        PlaySound("heart-lost");
        yield return lost;
    }

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P343 question, bool isRight)
    {
        const float beat = 1, cushionY = 310;
        // Praise comes where the crown lay, so that the counted cards stay in sight.
        verdictY = isRight ? cushionY : VerdictCard.LowY;
        yield return BeforeVerdict;
        jeweller.Answer(isRight);
        if (isRight)
        {
            crown.Shine();
            PlaySound("firework");
            foreach (var card in cards)
                card.sparks?.Replay();
            this.OneByOne(Run.Numbers.Index(), beat, each =>
            {
                crown.Show(each.Index);
                CardOf(each.Item).Object.Pop();
                CardOf(each.Item).TellNumber();
                PlaySound("collect");
            });
            yield return beat;
            crown.PutOn(jeweller);
        }
        PlaySound(isRight ? "cheer" : "crowd-sigh");
        yield return beat;
    }

    protected override IEnumerator<Wait> TakeOut(ResponseQuestion_P343 question, bool isRight)
    {
        const float rest = 1, covering = 0.1f, covered = 0.2f;
        yield return CardIsRead;
        yield return rest;
        StartRoutine(cover.Close(covering));
        yield return covered;
    }
}
