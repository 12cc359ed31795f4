using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Grade4.ToyFactory;

/// <summary>A toy that the machine builds: whole, or with head, hands and legs in each other's places.</summary>
public sealed class P44_DollScript : Behaviour
{
    public const string Still = "Still", Bounce = "ToyBodyHeadBouncing", Wave = "ToyWaveHand", Stretch = "Stretch", Wag = "Wag";

    private const float Away = 1500, TimeToLeave = 1.5f, FullSize = 1.25f;

    /// <summary>Which limb stands in the place of the head, the left and the right hand, the left and the right leg.</summary>
    private static readonly int[][] Jumbles =
        [[2, 3, 4, 0, 1], [1, 3, 0, 2, 4], [2, 0, 4, 3, 1], [0, 4, 3, 2, 1], [0, 2, 4, 1, 3], [3, 0, 1, 2, 4]];

    /// <summary>How far the limbs lie from their places.</summary>
    private static readonly (float X, float Y)[] Apart = [(0, 70), (-56, -10), (56, -10), (-30, -56), (30, -56)];

    /// <summary>Head, left hand, right hand, left leg, right leg.</summary>
    public SceneObject[] limbs = [];

    /// <summary>All that is painted: black at first.</summary>
    public Sprite[] sprites = [];
    public Animator body, leftHand, spring;
    public Animator? tail;
    public Sprite head;
    public Picture happy, puzzled;

    /// <summary>Where it comes from, inside the machine, where it stands, and where its parts lie before it is built.</summary>
    public Vector3 generatedPosition, standingPosition, partsPosition;

    private Vector3[] places = [];

    public void PutDollOutScreen() => Object.Hide();

    /// <summary>The limbs lie around the body and wait for the machine.</summary>
    public void LieInParts()
    {
        const float size = 0.68f;
        SetUp(isWhole: true);
        foreach (var (limb, (x, y)) in limbs.Zip(Apart))
            limb.LocalPosition += new Vector3(x, y, 0);
        foreach (var sprite in sprites)
            sprite.Object.ColorTo(Color.White, 0);
        Object.MoveTo(partsPosition, 0);
        Object.ScaleTo(size, 0);
        Object.Show();
    }

    public void GoIntoMachine()
    {
        const float seconds = 0.5f;
        Object.MoveTo(generatedPosition, seconds, Ease.In);
        Object.ScaleTo(0.1f, seconds);
        After(seconds, Object.Hide);
    }

    /// <summary>It comes out of the machine as a dark shape.</summary>
    public void ComeIn(bool isWhole)
    {
        SetUp(isWhole);
        foreach (var sprite in sprites)
            sprite.Object.ColorTo(Color.Black, 0);
        Object.Show();
        Object.MoveTo(generatedPosition, 0);
        Object.ScaleTo(0.1f, 0);
        Object.MoveTo(standingPosition, 0.3f);
        Object.ScaleTo(FullSize, 0.5f);
    }

    public void TurnToWhite()
    {
        foreach (var sprite in sprites)
            sprite.Object.ColorTo(Color.White, 1);
    }

    /// <summary>A whole toy tries its spring, then bounces, and at last waves.</summary>
    public IEnumerator<Wait> StartCorrectToyAnimation()
    {
        spring.Play(Stretch);
        yield return 1;
        tail?.Play(Wag);
        body.Play(Bounce);
        yield return 2;
        leftHand.Play(Wave);
    }

    public void MoveDollOutScreen(bool isWhole) => Object.MoveTo(isWhole ? Away : -Away, standingPosition.Y, TimeToLeave);

    private void SetUp(bool isWhole)
    {
        StopAllRoutines();
        foreach (var part in (Animator?[])[body, leftHand, spring, tail])
            part?.Play(Still);
        if (places.Length == 0)
            places = [.. limbs.Select(limb => limb.LocalPosition)];
        var order = isWhole ? [0, 1, 2, 3, 4] : GameRandom.Pick(Jumbles);
        foreach (var (place, limb) in order.Index())
            limbs[limb].LocalPosition = places[place];
        head.Picture = isWhole ? happy : puzzled;
    }
}
