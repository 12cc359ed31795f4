using System.Numerics;

namespace Tolvik.Screens.Hub;

/// <summary>What the guide says in one step.</summary>
public sealed class TutorialTextList
{
    public List<TutorialText> list_TutorialTexts = [];

    /// <summary>The height of the speech box in this step, so that it covers nothing that the guide speaks of.</summary>
    public float boxHeight;
}

/// <summary>One text of a step. If no hand points somewhere, only the speech box can be tapped.</summary>
public sealed class TutorialText
{
    public bool enableHand;
    public Vector2 handPos;
    public string text = "";
}
