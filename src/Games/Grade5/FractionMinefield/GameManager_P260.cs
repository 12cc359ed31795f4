using Tolvik.Engine;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade5.FractionMinefield;

/// <summary>The plain build. A word of praise stays from the tutorial's end to the next touch.</summary>
public sealed class GameManager_P260 : MinefieldGame
{
    public SceneObject tutorialsuccess;

    public GameManager_P260() => (timeBeforeScore, timeAfterScore) = (0, 0.5f);

    protected override void Update()
    {
        base.Update();
        if (!IsTutorial && Pointer.Pressed())
            tutorialsuccess.Hide();
    }

    protected override IEnumerator<Wait> ShowFeedback(bool isRight)
    {
        if (isRight)
            ShowCorrect();
        else
            ShowWrong();
        yield return 2.5f;
    }

    protected override void EndTutorialQuestion(bool isRight)
    {
        base.EndTutorialQuestion(isRight);
        tutorialsuccess.Active = isRight;
    }
}
