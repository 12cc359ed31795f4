using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.GiftShop;

/// <summary>A child or a grown-up who walks up to the counter, and is happy or cross until the next pair comes.</summary>
public sealed class P26_CustomerScript_194 : Behaviour
{
    public const string Idle = "Idle", WalkIn = "WalkIn", Happy = "Happy", Angry = "Angry";
    public const float WalkTime = 2, Outside = -1000;

    /// <summary>Moves to and from the spot in the shop, where this object stands.</summary>
    public SceneObject mainParent;
    public Animator figure;
    public AudioClip? happySound, angrySound;

    public void Reset()
    {
        mainParent.MoveTo(Outside, 0, 0);
        mainParent.Hide();
    }

    public void StartWalkIn()
    {
        mainParent.Show();
        mainParent.MoveTo(Vector3.Zero, WalkTime, Ease.OutQuart);
        figure.Play(WalkIn, 0);
    }

    public void React(bool isHappy)
    {
        figure.Play(isHappy ? Happy : Angry);
        Feel.Hear(isHappy ? happySound : angrySound);
    }

    public void Leave(float seconds) => mainParent.MoveTo(Outside, 0, seconds, Ease.In);
}
