using Tolvik.Engine;

namespace Tolvik.Game.Framework;

/// <summary>One slot for each question: the present one stands out, answered ones carry a mark.</summary>
public sealed class ProgressBar : Behaviour
{
    public Picture? normalCover, highlightedCover, answeredCover, correctAnsSprite, IncorrectAnsSprite;
    public Sprite[] coverSpriteSlots = new Sprite[5];
    public SceneObject[] resultObjSlots = new SceneObject[5];
    public AudioClip? correctAudio, wrongAudio;

    [NotCopied] public Sprite[] resultSpriteSlots = [];

    protected override void Start() => resultSpriteSlots = [.. resultObjSlots.Select(slot => slot.Get<Sprite>())];

    public void ShowHighlightedSlot(int Qnumber) => coverSpriteSlots[Qnumber].Picture = highlightedCover;

    public void UpdateProgressBar(int Qnumber, bool qAnswer)
    {
        GameLog.Debug("Qnum:" + Qnumber);
        if (Qnumber < 0 || Qnumber >= coverSpriteSlots.Length)
            return;
        if (Qnumber + 1 < coverSpriteSlots.Length)
            ShowHighlightedSlot(Qnumber + 1);
        coverSpriteSlots[Qnumber].Picture = answeredCover;
        Object.Get<AudioSource>().PlayOneShot(qAnswer ? correctAudio : wrongAudio);
        resultObjSlots[Qnumber].Show();
        resultObjSlots[Qnumber].Get<Sprite>().Picture = qAnswer ? correctAnsSprite : IncorrectAnsSprite;
        StartRoutine(resultObjSlots[Qnumber].Pulse(1.9f, 0.4f));
    }
}
