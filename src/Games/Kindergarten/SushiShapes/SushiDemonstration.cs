using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.SushiShapes;

/// <summary>The oldest build's film of one order. It plays when it is shown, and the game follows.</summary>
public sealed class SushiDemonstration : Behaviour
{
    private static readonly Color Pressed = 0xB0B0B0;

    public P01_DorivudizuNoTimer_GameScript game;
    public Label caption;
    public Animator order;
    public Sprite sushi, submit;
    public SceneObject hand, bowl;

    protected override void Start() => StartRoutine(StartTutorialAnimation());

    private IEnumerator<Wait> StartTutorialAnimation()
    {
        caption.ShowTerm("Look at the shape name");
        yield return 5;
        order.Play("Idle");
        caption.ShowTerm("Click and drag enough sushi with same shape");
        hand.MoveTo(sushi.Object.LocalPosition, 0.5f);
        yield return 1;
        sushi.Tinted(Pressed).Object.MoveTo(bowl.LocalPosition, 2);
        hand.MoveTo(bowl.LocalPosition, 2);
        yield return 3;
        caption.ShowTerm("Click submit");
        hand.MoveTo(submit.Object.LocalPosition, 1);
        yield return 1;
        submit.Tinted(Pressed);
        yield return 5;
        game.OnClickSkipTutorialButton();
    }
}
