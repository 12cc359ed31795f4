using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Game.Framework;

/// <summary>The big card that flies across the screen after an answer in normal mode.</summary>
public sealed class PanelFeedbackScript : Behaviour
{
    private const float Outside = 2000, Tilt = 15;

    public SceneObject bg, correctCard, wrongCard;
    public SceneObject? lblCorrect, lblWrong;

    protected override void Start()
    {
        InterfaceCamera.BringForward(Object, -5);
        // A card stands still with the game.
        bg.Need<ScaleTween>().FollowsGameTime = true;
        foreach (var card in (SceneObject[])[correctCard, wrongCard])
            card.Need<PositionTween>().FollowsGameTime = card.Need<RotationTween>().FollowsGameTime = true;
    }

    public void setCorrect()
    {
        GameLog.Debug("correct animation");
        StartRoutine(RunCard(correctCard, 0.2f));
    }

    public void setWrong()
    {
        GameLog.Debug("false animation");
        StartRoutine(RunCard(wrongCard, 0.3f));
    }

    private IEnumerator<Wait> RunCard(SceneObject card, float firstWait)
    {
        card.Show();
        bg.LocalPosition = new(0, card.Y, 0);
        bg.LocalScale = default;
        card.Angle = Tilt;
        card.X = Outside;
        bg.ScaleTo(1, 0.2f);
        yield return firstWait;
        // It bounces as it comes in, at the end of its way, where that can be seen.
        card.MoveTo(card.LocalPosition with { X = 0 }, 0.5f, Ease.BounceIn);
        card.TurnTo(0, 0.5f);
        yield return 1;
        card.MoveTo(card.LocalPosition with { X = -Outside }, 0.5f);
        card.TurnTo(Tilt, 0.5f);
        yield return 0.5f;
        bg.ScaleTo(0, 0.1f);
        yield return 0.1f;
        card.Hide();
    }
}
