using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Shared;

/// <summary>A machine that a gear sets turning, and a hero who walks to the chest that it points at.</summary>
public sealed class GearWalk : Behaviour
{
    /// <summary>Places in <see cref="posArr"/>, after those of the three chests.</summary>
    public const int BeforeMachine = 3, Entry = 4, FirstStep = 5;

    private const string WalkingSound = "walking";
    private static readonly Color[] Shades = [0xC8C8C8, 0x888888, 0x656565, 0x343434, 0x343434];

    public GearRack rack;
    public SceneObject imgGear, imgHinge, particleSlot, objPlayer, bgObj;
    public Animator spritePlayer;
    public Vector3[] posArr = [];

    /// <summary>In the order of <see cref="Relation"/>.</summary>
    public P07ChestScript[] chestArr = [];
    public SceneObject[] bgGearsClockwise = [], bgGearsCounterClockwise = [], bgArr = [];
    public float sizeOfBg = 1656;

    /// <summary>Where the hinge stands during a question, and between two.</summary>
    public Vector3 posHinge, posHingeOut;

    /// <summary>The hero is off stage, the chests are shut, and the machine waits for its hinge.</summary>
    public void Clear()
    {
        (objPlayer.LocalPosition, rack.missingGear.Alpha, imgHinge.LocalPosition) = (posArr[Entry], 0, posHingeOut);
        foreach (var chest in chestArr)
            chest.reset();
    }

    public void SlideHingeIn() => imgHinge.MoveTo(posHinge, 1, Ease.In);

    public void TurnBack() => TurnMachine(180, 0, 162.3f, 0.5f);

    /// <summary>The hero comes before the machine, and the sides pop up one after the other.</summary>
    public IEnumerator<Wait> RunArrival(float seconds, string left, string right)
    {
        yield return Walk(posArr[BeforeMachine], seconds);
        spritePlayer.Play("stand");
        particleSlot.Show();
        rack.left.ShowSum(left);
        rack.right.ShowSum(right);
        yield return Wait.For(rack.left.Object.Pulse(1.5f, 0.3f));
        yield return Wait.For(rack.right.Object.Pulse(1.5f, 0.3f));
    }

    /// <summary>The gear in the gap turns the machine, and the hero walks to the chest of its sign.</summary>
    /// <param name="question">Its number, by which the rocks grow darker as they pass. Null leaves them as they are.</param>
    public IEnumerator<Wait> RunToChest(SignGear gear, int? question)
    {
        Feel.Hear(Resources.Sound("pick-up"));
        yield return 1;
        gear.wheel.TurnTo(359, 2.3f);
        Feel.Hear(Resources.Sound("gear"));
        TurnMachine(120 - 30 * (int)gear.relation, 179, 16.3f, 1);
        yield return 1;
        if (question is { } number)
            GoDeeper(number);
        SoundManager_Tolvik.Instance?.PlaySoundEffectInLoop(WalkingSound, Resources.Sound("land"), 0.7f);
        yield return Walk(posArr[FirstStep], 0.5f);
        yield return Walk(posArr[(int)gear.relation], 1);
        spritePlayer.Play("stand");
        SoundManager_Tolvik.Instance?.StopSoundEffectInLoop(WalkingSound);
        yield return 0.5f;
    }

    public void ShowFeeling(bool isRight) => spritePlayer.Play(isRight ? "Win" : "Lose");

    public void OpenChest(Relation relation, bool isRight)
    {
        if (isRight)
            chestArr[(int)relation].win();
        else
            chestArr[(int)relation].lose();
        Feel.Hear(Resources.Sound(isRight ? "coins" : "explode"));
    }

    /// <summary>Returns the seconds, to be waited for.</summary>
    public float WalkOut(float seconds) => Walk(objPlayer.LocalPosition with { X = 750 }, seconds);

    private float Walk(Vector3 place, float seconds)
    {
        spritePlayer.Play("hero");
        objPlayer.MoveTo(place, seconds);
        return seconds;
    }

    private void GoDeeper(int question)
    {
        bgObj.MoveTo(bgObj.LocalPosition.X - sizeOfBg, bgObj.LocalPosition.Y, 1.5f, Ease.InOut);
        if (question < Shades.Length)
            foreach (var piece in bgArr)
                piece.ColorTo(Shades[question], 1);
    }

    private void TurnMachine(float degreeOfGear, float clockwise, float counterClockwise, float seconds)
    {
        imgGear.TurnTo(degreeOfGear, seconds);
        foreach (var gear in bgGearsClockwise)
            gear.TurnTo(clockwise, seconds);
        foreach (var gear in bgGearsCounterClockwise)
            gear.TurnTo(counterClockwise, seconds);
    }
}
