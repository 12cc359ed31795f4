using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.FortuneTen;

/// <summary>A card on the table. It swells under a finger, and shows its face or its back by how far it is turned.</summary>
public sealed class FortuneCards : Behaviour, IPressed, IClicked
{
    public const string Resting = "Rest", Calling = "Call", Bursting = "Burst";
    public const string Lying = "Lie", Flying = "CardsIn", Wrong = "WrongAnim";
    public const float FlightTime = 0.5f;

    private const float Pressed = 1.1f, Lift = 18, OpenTime = 0.3f, CloseTime = 0.5f, FaceDown = 180;

    public FortuneGame manager;
    public int slot;

    /// <summary>What turns: face, back and the ring of a picked card.</summary>
    public SceneObject body, back, ring;
    public CardFace face;

    /// <summary>The swirl on the back. It bursts when the card is turned up.</summary>
    public Animator spin;
    public Animator motion;
    public SceneObject shadow;

    /// <summary>Stands in its slot while a deal has no card there.</summary>
    public SceneObject? prop;

    /// <summary>For a scene whose cards say their own numbers.</summary>
    public QuestionAudioListScript? questionAudioListScript;

    public int Number => face.Number;

    public bool ShowsBack => body.LocalAngles.Y is >= 90 and <= 270;

    public void OnPress(bool isDown)
    {
        if (!isDown)
            body.LocalScale = Vector3.One;
        else if (manager.Takes(this))
            body.LocalScale = new(Pressed);
    }

    public void OnClick() => manager.flip(this);

    public void OnClickCard() => Feel.Hear(questionAudioListScript?.ReturnQuestionAudioClipBasedIndex("1", Number - 1));

    public void MakeRoomFor(Deal deal)
    {
        Object.Hide();
        prop?.Active = deal.Cards.All(card => card.Slot != slot);
    }

    /// <summary>Flies from the fortune-teller's hand to its slot, face up.</summary>
    public void FlyIn(int number)
    {
        face.Show(number);
        Object.Show();
        Object.FadeTo(1, 0);
        Object.ScaleTo(1, 0);
        Object.MoveTo(Deal.PlaceOf(slot), 0);
        Turn(0, 0);
        PutDown(0);
        spin.Play(Resting);
        motion.Play(Flying, 0);
    }

    public void Close(float delay) => StartRoutine(RunClosing(delay));

    public void Open()
    {
        StopAllRoutines();
        Turn(0, OpenTime);
    }

    public void PickUp()
    {
        Open();
        body.MoveTo(0, Lift, OpenTime, Ease.Out);
        ring.Show();
        spin.Object.Show();
        spin.Play(Bursting, 0);
    }

    /// <summary>Back to its slot, face down.</summary>
    public void GoHome(float seconds)
    {
        Object.MoveTo(Deal.PlaceOf(slot), seconds, Ease.Out);
        Object.ScaleTo(1, seconds, Ease.Out);
        Turn(FaceDown, seconds);
        PutDown(seconds);
        spin.Play(Resting);
    }

    public void Call(bool isCalling)
    {
        if (ShowsBack && !ring.Active && isCalling != spin.IsIn(Calling))
            spin.Play(isCalling ? Calling : Resting);
    }

    protected override void LateUpdate()
    {
        back.Active = ShowsBack;
        face.Object.Active = !ShowsBack;
        spin.Object.Active = ShowsBack || ring.Active;
        shadow.LocalScale = new(MathF.Abs(MathF.Cos(float.DegreesToRadians(body.LocalAngles.Y))), 1, 1);
    }

    private void PutDown(float seconds)
    {
        body.MoveTo(0, 0, seconds);
        ring.Hide();
    }

    private void Turn(float angle, float seconds) => body.TurnTo(new Vector3(0, angle, 0), seconds, Ease.InOut);

    private IEnumerator<Wait> RunClosing(float delay)
    {
        yield return delay;
        Turn(FaceDown, CloseTime);
    }
}
