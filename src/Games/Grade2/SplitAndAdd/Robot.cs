using Tolvik.Engine;

namespace Tolvik.Games.Grade2.SplitAndAdd;

/// <summary>A number as a robot: whole on its chest, or the tens on the body and the ones on the head.</summary>
public sealed class Robot : Behaviour
{
    /// <summary>How far the feet stand below the robot's own place, and how far the head lies above it.</summary>
    public const float Feet = 195, HeadPlace = 110;

    /// <summary>How far a lifted head hovers above its body.</summary>
    public const float Gap = 56;

    public Sprite head;
    public Label bodyNumber, headNumber;

    public void ShowWhole(string number, Mood mood = Mood.Happy)
    {
        (bodyNumber.Text, headNumber.Text) = (number, "");
        Feel(mood);
        head.Object.TurnTo(0, 0);
        head.Object.MoveTo(0, HeadPlace, 0);
    }

    public void ShowParts((string Body, string Head) numbers)
    {
        (bodyNumber.Text, headNumber.Text) = numbers;
        head.Picture = RobotArt.Head(null);
    }

    public void Feel(Mood mood) => head.Picture = RobotArt.Head(mood);

    public Wait LiftHead(float seconds) => head.Object.MoveTo(0, HeadPlace + Gap, seconds, Ease.Out);
}
