using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.MissingNumberDoors;

/// <summary>The show that zooms onto the machine beside the door, which types its two sentences. Its five buttons stay.</summary>
public abstract class MachineDoorGame : DoorGame
{
    /// <summary>The finger's height when it presses a button.</summary>
    public const float FingerReach = 60;

    public SceneObject answer_Parent;
    public ScaleTween[] doors = [];
    public Label q_Label1, q_Label2, a_Label;
    public Animator spyAnimator, guardAnimator, controlPanelAnimator;
    public PositionTween worldTweenPos, fingerTweenPos;
    public ScaleTween worldTweenSca;
    public Tween spyTweenAlpha, handTweenPos, handHologramTweenSca, handHologramUiTweenAlpha;
    public AudioClip? audio_Type, audio_Rattle;

    public override IReadOnlyList<AnswerKey> Keys => Buttons;

    public override Label Display => a_Label;

    private AnswerButton_P242[] Buttons => field ??= [.. answer_Parent.AllInChildren<AnswerButton_P242>()];

    public static Fraction Evaluate(string expression) => Arithmetic.TryEvaluate(expression, out var value) ? value : 0;

    /// <summary>GO goes down. It shows that by itself, and comes up again.</summary>
    public void Button_Pressed()
    {
        if (IsUnanswered)
            PlaySound(audio_Beep);
    }

    protected override void OnStart()
    {
        worldTweenPos.To = controlPanelAnimator.Object.LocalPosition * -worldTweenSca.To.X + new Vector3(0, 200, 0);
        worldTweenSca.Duration = spyTweenAlpha.Duration = worldTweenPos.Duration;
    }

    protected override void Question_SetUp(string[] choices)
    {
        Reset();
        foreach (var (button, choice) in Buttons.Zip(choices))
        {
            button.label.Text = button.pressedLabel.Text = choice;
            button.Mark(isChosen: false);
        }
    }

    protected override IEnumerator<Wait> Anim_Start()
    {
        SoundAlarm(true);
        yield return 1;
        spyAnimator.Play("Character_RunIn");
        yield return 1.4f;
        yield return Zoom(isNear: true);
        controlPanelAnimator.Play("Machine_RemovePanel");
        yield return 2;
        SoundAlarm(false);
        yield return Wait.For(RunKeypad(true));
        yield return 0.25f;
        yield return Wait.For(RunTyping(q_Label1, Asked.First));
        yield return 0.25f;
        yield return Wait.For(RunTyping(q_Label2, Asked.Second));
    }

    protected override IEnumerator<Wait> Button_Anim(AnswerKey key)
    {
        var (face, x) = (((AnswerButton_P242)key).raisedFace, answer_Parent.Parent!.X + key.Object.X);
        (fingerTweenPos.From, fingerTweenPos.To) = (fingerTweenPos.From with { X = x }, new(x, FingerReach, 0));
        yield return fingerTweenPos.Restart().Duration;
        face.Hide();
        Enter(key);
        yield return 0.05f;
        face.Show();
        yield return fingerTweenPos.Reverse().Duration;
    }

    protected override IEnumerator<Wait> Anim_Submit(bool isRight)
    {
        yield return 0.5f;
        yield return Wait.For(RunKeypad(false));
        yield return Zoom(isNear: false) + 0.25f;
        TryDoor(isRight, spyAnimator);
        yield return isRight ? 0.6f : 0.5f;
        if (isRight)
        {
            PlaySound(audio_DoorOpening);
            yield return 0.2f;
            foreach (var door in doors)
                door.Forward();
            yield return doors[0].Duration;
        }
        yield return 0.25f;
        spyAnimator.Play("Character_" + isRight);
        guardAnimator.Play("Guard_" + isRight);
        yield return isRight ? 2.5f : 1.2f;
    }

    protected override void Solve(string answer)
    {
        q_Label1.ShowSum(Asked.First, answer);
        q_Label2.ShowSum(Asked.Second, answer);
    }

    private void Reset()
    {
        q_Label1.Text = q_Label2.Text = "";
        // Faint, so that nobody takes it for a number that was chosen.
        a_Label.Faded(0.25f).Text = "0";
        foreach (var door in doors)
            door.Reset();
        foreach (var animator in (Animator[])[spyAnimator, guardAnimator, controlPanelAnimator])
            animator.Play("Null");
    }

    private IEnumerator<Wait> RunKeypad(bool opens) => RunKeypad(opens, handTweenPos, handHologramTweenSca, handHologramUiTweenAlpha);

    private float Zoom(bool isNear)
    {
        PlaySound(audio_Slide);
        foreach (var tween in (Tween[])[worldTweenPos, worldTweenSca, spyTweenAlpha])
            tween.Play(backward: !isNear);
        return worldTweenPos.Duration;
    }

    private IEnumerator<Wait> RunTyping(Label line, string sentence)
    {
        for (var length = 1; length <= sentence.Length; length++)
        {
            line.ShowSum(sentence[..length].Replace('x', '×'));
            PlaySound(audio_Type);
            yield return 0.05f;
        }
    }
}
