using Tolvik.Engine;

namespace Tolvik.Game.Framework;

/// <summary>Skips questions by a key. Every game of the development build has it, beside its manager.</summary>
public sealed class DebugMode : Behaviour
{
    public Key keyForNextQuestion = Key.Q;

    private GameManager_Tolvik gameManagerComponent;

    protected override void Start() => gameManagerComponent = Object.Find<GameManager_Tolvik>()!;

    /// <summary>An answer that is being shown leads on by itself, and what is typed into a field is meant for that.</summary>
    protected override void Update()
    {
        if (Keys.Pressed(keyForNextQuestion) && Pointer.Selected?.Find<InputField>() is null && gameManagerComponent is not IAsks { IsShowingAnswer: true })
            GoToNextQuestion();
    }

    public void GoToNextQuestion() => gameManagerComponent.NextQuestion();
}
