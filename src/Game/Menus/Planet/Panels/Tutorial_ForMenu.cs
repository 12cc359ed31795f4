using Tolvik.Engine;

namespace Tolvik.Game.Menus;

/// <summary>Presents a row of buttons, once: it frames each and then says what it is for. Its menu shows it when the time has come.</summary>
public sealed class Tutorial_ForMenu : Behaviour
{
    private const string DoneKey = "bool_Tutorial_ToMenu";
    private const float FrameSize = 1.5f;

    public int int_TutorialStep;
    public Sprite highlight, textbox_Arrow;
    public SceneObject[] arr_Textbox;
    public Widget[] arr_Button;

    /// <summary>Out of sight meanwhile, such as the ring of planets and what drags it.</summary>
    public SceneObject[] hiddenMeanwhile = [];

    public static bool IsDone => StoredSettings.GetText(DoneKey) == "true";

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
    }

    public void Tutorial_ButtonTextbox()
    {
        var step = int_TutorialStep++;
        highlight.Object.Hide();
        ShowTextbox(step);
        if (step >= arr_Textbox.Length)
            End();
        else if (arr_Button.ElementAtOrDefault(step) is { } button)
        {
            var top = button.Object.LocalPosition.Y + button.Object.LocalScale.Y * MathF.Floor(button.Height / 2f);
            textbox_Arrow.Height = (int)(arr_Textbox[step].LocalPosition.Y - top);
            textbox_Arrow.At(button.Object.LocalPosition.X, top).Object.Show();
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
        foreach (var (i, box) in arr_Textbox.Index())
            box.Active = i == step;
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
