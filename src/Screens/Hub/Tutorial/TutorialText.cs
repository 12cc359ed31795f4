using System.Numerics;

namespace Tolvik.Screens.Hub;

/// <summary>What the guide says in one step.</summary>
public sealed class TutorialTextList
{
    public List<TutorialText> list_TutorialTexts = [];

    /// <summary>Where the speech box leaves free what the step is about.</summary>
    public float boxHeight;
}

/// <summary>Without a hand, only the speech box can be tapped.</summary>
public sealed class TutorialText
{
    public bool enableHand;
    public Vector2 handPos;
    public string text = "";
}
