using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Shared.Gallery;

/// <summary>
/// A shared piece to be tried out in a game's frame, with the words that a game has. Its page is a scene of its own,
/// <c>[Scene("Gallery.Stepper")]</c>, and lies beside the piece.
/// </summary>
abstract class PiecePage : GameScene<PiecePage.NoGame>
{
    protected abstract void Place();

    protected sealed override void Build(NoGame game)
    {
        game.Enabled = false;
        Part<Opener>("opener");
        Place();
    }

    /// <summary>Only the ground: it neither loads nor asks.</summary>
    internal sealed class NoGame : QuestionGame<GameManager_Tolvik.ResponseQuestion>
    {
        protected override string AnswerText => "";

        protected override IEnumerator<Wait> BringIn(ResponseQuestion question)
        {
            yield break;
        }

        protected override bool Judge(ResponseQuestion question) => false;
    }

    private sealed class Opener : Behaviour
    {
        protected override void Start() => UiManager_Tolvik.Instance?.GetLoadingScreen().Hide();
    }
}
