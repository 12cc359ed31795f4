using Tolvik.Engine;

namespace Tolvik.Screens.Lessons;

/// <summary>The ticket between the tap and the lesson. It is only for show, and costs nothing.</summary>
public sealed class AnimatedLesson_TicketSlot : Behaviour
{
    internal const string Insertion = "TicketInsertion";

    public Animator animator;
    public AudioSource audioSources;

    public AudioSource AudioSource => audioSources;

    public void Initialize() => Hide();

    public void Show() => Object.Show();

    public void Hide() => Object.Hide();

    public void PopUpTicket(Action? onComplete) => StartRoutine(RunPopUpTicket(onComplete));

    private IEnumerator<Wait> RunPopUpTicket(Action? onComplete)
    {
        yield return animator.Play(Insertion);
        onComplete?.Invoke();
    }
}
