using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.TimeMachine;

/// <summary>The time machine with its traveller, who leaves for the dialled ten or stays behind in smoke.</summary>
public sealed class Cabin : Behaviour
{
    public const string Working = "MachineRumble", Failing = "MachineRumbleFail";

    private static readonly Color Clean = Color.White, Sooty = 0xB4ACC6, Landed = 0x9CF58C;

    /// <summary>What may wait in another time.</summary>
    private static readonly string[] Sights = ["t-rex", "castle", "mammoth", "sailing-boat", "hut", "ufo"];

    public Animator timemachineanim;

    /// <summary>The number that is to be rounded.</summary>
    public Label questionlabel;
    public SceneObject traveller;

    /// <summary>The traveller's parts, which soot can cover.</summary>
    public Sprite[] body = [];

    /// <summary>Light that rises in the cabin while the machine gathers strength.</summary>
    public SceneObject maskscale;

    /// <summary>A look into the time where the traveller has landed.</summary>
    public SceneObject elsewhere;
    public Sprite sight;
    public ParticleSystem smokeparticle, stars;

    /// <summary>Softens the change to another traveller.</summary>
    public Sprite transition;
    public SceneObject bolt, dizzy;

    public void Lay(Fraction number)
    {
        (questionlabel.Text, questionlabel.Color) = ($"{number}", Color.White);
        foreach (var thing in new[] { elsewhere, smokeparticle.Object, bolt, dizzy })
            thing.Hide();
        traveller.Show();
        Paint(Clean);
        Empty();
    }

    /// <summary>The light rises, and the machine shakes: harder when it will fail.</summary>
    public void Charge(bool isRight)
    {
        const float rises = 0.7f;
        Empty();
        maskscale.ScaleTo(Vector3.One, rises, Ease.In);
        Feel.Hear("power-up");
        Rumble(isRight);
    }

    public void Rumble(bool isRight)
    {
        Feel.Hear("machine-shake");
        timemachineanim.Play(isRight ? Working : Failing, 0);
    }

    /// <summary>A ball of light closes round the traveller.</summary>
    public void Gather()
    {
        Feel.Hear("scan");
        traveller.ScaleTo(0.2f, 0.8f, Ease.In);
    }

    public void Vanish()
    {
        traveller.Hide();
        stars.Object.Replay();
        Feel.Hear("magic");
    }

    public void Land(Fraction ten)
    {
        (questionlabel.Text, questionlabel.Color) = ($"{ten}", Landed);
        questionlabel.Object.Pop();
        sight.Picture = Resources.Picture(GameRandom.Pick(Sights));
        Empty();
        elsewhere.Show();
        Feel.Hear("whoosh");
    }

    public void Fail()
    {
        Empty();
        smokeparticle.Object.Replay();
        Feel.Hear("power-down");
        Paint(Sooty);
    }

    /// <summary>The machine's spark makes the traveller's fur stand on end, and leaves him dazed.</summary>
    public IEnumerator<Wait> RunShock(float seconds)
    {
        const int flickers = 6;
        const float tilt = -14;
        Empty();
        Feel.Hear("buzz");
        for (var i = 0; i < flickers; i++)
        {
            var isLit = i % 2 == 0;
            bolt.Active = isLit;
            Paint(isLit ? Sooty : Clean);
            traveller.TurnTo(isLit ? tilt : 0, 0);
            yield return seconds / flickers;
        }
        Fail();
        dizzy.Show();
    }

    public void Flash()
    {
        transition.Alpha = 1;
        transition.Object.FadeTo(0, 0.4f);
    }

    private void Empty() => maskscale.ScaleTo(new Vector3(1, 0, 1), 0);

    private void Paint(Color color)
    {
        traveller.ScaleTo(1, 0);
        traveller.TurnTo(0, 0);
        foreach (var part in body)
            part.Color = color;
    }
}
