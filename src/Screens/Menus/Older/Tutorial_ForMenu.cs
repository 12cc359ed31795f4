using Tolvik.Engine;

namespace Tolvik.Screens.Menus;

/// <summary>Presents a row of buttons, once: it frames each and then says what it is for. Its menu shows it when the time has come.</summary>
public sealed class Tutorial_ForMenu : Behaviour
{
    private const string DoneKey = "bool_Tutorial_ToMenu";
    private const float FrameSize = 1.5f;

    public const float Hole = 1 / 18f;

    public int int_TutorialStep;
    public Sprite highlight, textbox_Arrow;
    public SceneObject[] arr_Textbox;
    public Widget[] arr_Button;

    /// <summary>For each button a hand that shows what to do with it, as long as it is framed.</summary>
    public SceneObject[] hands = [];

    /// <summary>Dims all but the button. In its middle is a round hole that takes <see cref="Hole"/> of its width.</summary>
    public Sprite? darkness;

    /// <summary>Out of sight meanwhile, such as the ring of planets and what drags it.</summary>
    public SceneObject[] hiddenMeanwhile = [];

    public static bool IsDone => StoredSettings.GetText(DoneKey) == "true";

    /// <summary>For a tap beside everything: on to whatever comes next.</summary>
    public void GoOn()
    {
        if (highlight.Object.Active)
            Tutorial_ButtonTextbox();
        else
            Tutorial_ButtonHighlight();
    }

    public void Tutorial_ButtonHighlight()
    {
        ShowTextbox(-1);
        if (arr_Button.ElementAtOrDefault(int_TutorialStep) is not { } button)
        {
            End();
            return;
        }
        var (place, scale) = (button.Object.LocalPosition, button.Object.LocalScale * FrameSize);
        (highlight.Width, highlight.Height) = ((int)(button.Width * scale.X), (int)(button.Height * scale.Y));
        highlight.At(place.X, place.Y).Object.Show();
        ShowOnly(hands, int_TutorialStep);
        if (darkness is not null)
            darkness.At(place.X, place.Y).Width = darkness.Height = (int)(highlight.Width / Hole);
    }

    public void Tutorial_ButtonTextbox()
    {
        var step = int_TutorialStep++;
        highlight.Object.Hide();
        ShowOnly(hands, -1);
        ShowTextbox(step);
        if (step >= arr_Textbox.Length)
            End();
        else if (arr_Button.ElementAtOrDefault(step) is { } button)
        {
            // It grows from the button's edge towards the box, whichever of them is higher.
            var (place, half) = (button.Object.LocalPosition, button.Object.LocalScale.Y * MathF.Floor(button.Height / 2f));
            var side = arr_Textbox[step].Y > place.Y ? 1 : -1;
            var edge = place.Y + side * half;
            textbox_Arrow.Height = (int)(side * (arr_Textbox[step].Y - edge));
            textbox_Arrow.At(place.X, edge).Object.Angle = side > 0 ? 0 : 180;
            textbox_Arrow.Object.Show();
        }
    }

    protected override void OnEnabled()
    {
        if (IsDone)
            return;
        int_TutorialStep = 0;
        foreach (var thing in hiddenMeanwhile)
            thing.Hide();
        Tutorial_ButtonHighlight();
    }

    private void ShowTextbox(int step)
    {
        textbox_Arrow.Object.Hide();
        ShowOnly(arr_Textbox, step);
    }

    private static void ShowOnly(SceneObject[] things, int shown)
    {
        foreach (var (i, thing) in things.Index())
            thing.Active = i == shown;
    }

    private void End()
    {
        StoredSettings.SetText(DoneKey, "true");
        Object.Hide();
        foreach (var thing in hiddenMeanwhile)
            thing.Show();
    }
}

/// <summary>Speaks a tutorial's lines as its animation reaches them: <c>clip.At(2, () => events.Tutorial_Audio(1))</c>.</summary>
public sealed class TutorialAudioAnimEvents : Behaviour
{
    public List<AudioClip> list_AudioClip_Eng = [];
    public AudioSource audioSource;

    public void Tutorial_Audio(int line) => Tutorial_Audio(list_AudioClip_Eng.ElementAtOrDefault(line));

    public void Tutorial_Audio(AudioClip? clip)
    {
        audioSource.Stop();
        audioSource.PlayOneShot(clip);
    }
}
