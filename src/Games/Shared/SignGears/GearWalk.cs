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
    private const float OffStageX = 750;
    private static readonly Color[] Shades = [0xC8C8C8, 0x888888, 0x656565, 0x343434, 0x343434];

    public GearRack rack;
    public SceneObject imgGear, imgHinge, particleSlot, objPlayer, bgObj;
    public Animator spritePlayer;
    public Vector3[] posArr = [];

    /// <summary>In the order of <see cref="Relation"/>.</summary>
    public P07ChestScript[] chestArr = [];
    public SceneObject[] bgGearsClockwise = [], bgGearsCounterClockwise = [], bgArr = [];
    public float sizeOfBg = 1656, stepVolume = 1;

    /// <summary>Where the hinge stands during a question, and between two.</summary>
    public Vector3 posHinge, posHingeOut;

    /// <summary>The hinge slides in, then the hero comes.</summary>
    public IEnumerator<Wait> RunFirstQuestion(string left, string right)
    {
        Clear();
        SlideHingeIn();
        yield return 1;
        rack.missingGear.FadeTo(1, 1);
        yield return Wait.For(RunArrival(1, left, right));
    }

    /// <summary>A hero who stands at a chest walks out first. He comes in anew, and the hinge follows.</summary>
    public IEnumerator<Wait> RunNextQuestion(string left, string right)
    {
        var hasWalked = rack.Chosen is not null;
        (rack.left.Text, rack.right.Text) = ("", "");
        rack.ReturnGears();
        if (hasWalked)
            yield return Walk(objPlayer.LocalPosition with { X = OffStageX }, 0.5f) + 0.5f;
        Clear();
        yield return 0.3f;
        TurnMachine(180, 0, 162.3f, 0.5f);
        yield return Wait.For(RunArrival(0.5f, left, right));
        SlideHingeIn();
        yield return 0.5f;
        rack.missingGear.FadeTo(1, 0.5f);
    }

    /// <summary>The gear in the gap turns the machine, and the hero walks to the chest of its sign.</summary>
    /// <param name="question">Its number, by which the rocks grow darker as they pass. Null leaves them as they are.</param>
    public IEnumerator<Wait> RunToChest(SignGear gear, int? question)
    {
        Feel.Hear("pick-up");
        yield return 1;
        gear.wheel.TurnTo(359, 2.3f);
        Feel.Hear("gear");
        TurnMachine(120 - 30 * (int)gear.relation, 179, 16.3f, 1);
        yield return 1;
        if (question is { } number)
            GoDeeper(number);
        SoundManager_Tolvik.Instance?.PlaySoundEffectInLoop(WalkingSound, Resources.Sound("land"), stepVolume);
        yield return Walk(posArr[FirstStep], 0.5f);
        yield return Walk(posArr[(int)gear.relation], 1);
        spritePlayer.Play("stand");
        SoundManager_Tolvik.Instance?.StopSoundEffectInLoop(WalkingSound);
        yield return 0.5f;
    }

    public void ShowFeeling(bool isRight)
    {
        spritePlayer.Play(isRight ? "Win" : "Lose");
        if (!isRight)
            rack.StrikeOut();
    }

    public void OpenChest(Relation relation, bool isRight)
    {
        if (isRight)
            chestArr[(int)relation].win();
        else
            chestArr[(int)relation].lose();
        Feel.Hear(isRight ? "coins" : "explode");
    }

    public void ShutChests()
    {
        foreach (var chest in chestArr)
            chest.reset();
    }

    /// <summary>The hero is off stage, the chests are shut, and the machine waits for its hinge.</summary>
    private void Clear()
    {
        (objPlayer.LocalPosition, rack.missingGear.Alpha, imgHinge.LocalPosition) = (posArr[Entry], 0, posHingeOut);
        ShutChests();
    }

    private void SlideHingeIn() => imgHinge.MoveTo(posHinge, 1, Ease.In);

    /// <summary>The hero comes before the machine, and the sides pop up one after the other.</summary>
    private IEnumerator<Wait> RunArrival(float seconds, string left, string right)
    {
        yield return Walk(posArr[BeforeMachine], seconds);
        spritePlayer.Play("stand");
        particleSlot.Show();
        rack.left.ShowSum(left);
        rack.right.ShowSum(right);
        yield return Wait.For(rack.left.Object.Pulse(1.5f, 0.3f));
        yield return Wait.For(rack.right.Object.Pulse(1.5f, 0.3f));
    }

    /// <summary>Returns the seconds, to be waited for.</summary>
    private float Walk(Vector3 place, float seconds)
    {
        spritePlayer.Play("hero");
        objPlayer.MoveTo(place, seconds);
        return seconds;
    }

    private void GoDeeper(int question)
    {
        bgObj.MoveTo(bgObj.X - sizeOfBg, bgObj.Y, 1.5f, Ease.InOut);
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
