using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Shared;

/// <summary>A game with a <see cref="GemBoard"/> in the middle of something large, to which the child comes near for each question.</summary>
public abstract class GemGame<TRecord> : QuestionGame<TRecord> where TRecord : GameManager_Tolvik.ResponseQuestion, new()
{
    /// <summary>The gem and what it sits in.</summary>
    public SceneObject gamePanelParent;
    public GemBoard board;
    public ScreenCover cover;
    public SceneObject gemBrokenParticle;

    /// <summary>What says which gems, and which colour, there are. A plain build goes by the question.</summary>
    protected int LevelOf(TRecord question) => IsAdaptive ? CurrentLevel
        : question.difficulty is [>= '1' and <= '5' and var digit] ? digit - '0'
        : throw new FormatException($"There are no gems of level \"{question.difficulty}\"");

    /// <summary>Whole and without lines, behind the cover.</summary>
    protected void PutBack(CutGem gem, int level)
    {
        cover.Shut();
        Zoom(isNear: false, 0);
        gemBrokenParticle.Hide();
        board.Show(gem, CutGemArt.Tints[level - 1]);
        board.OnOffAllPointObjects(false);
    }

    protected IEnumerator<Wait> RunComingNear(float openingTime = 0.5f, float rest = 1)
    {
        yield return 0.2f;
        StartRoutine(cover.Open(openingTime));
        yield return rest;
        Zoom(isNear: true, 1);
        yield return 1.5f;
    }

    protected void Zoom(bool isNear, float seconds)
    {
        gamePanelParent.ScaleTo(isNear ? 2 : 1, seconds);
        gamePanelParent.MoveTo(0, isNear ? 700 : 0, seconds);
    }

    protected IEnumerator<Wait> RunGemBreaking(float tremblingTime, float volume = 1)
    {
        board.gem.OnOffMainSpriteVibrationAnimation(true);
        yield return tremblingTime;
        gemBrokenParticle.Replay();
        yield return 0.1f;
        PlaySound(Resources.Sound("crack"), volume);
        board.gem.Break();
    }

    /// <summary>The panel with the right answer doesn't wait for the engine's feedback. A tutorial has words of its own.</summary>
    protected override IEnumerator<Wait> ShowFeedback(bool isRight)
    {
        if (IsTutorial)
            yield break;
        ShowVerdict(isRight);
        yield return 1.5f;
    }

    /// <summary>As an adaptive build does it.</summary>
    protected override IEnumerator<Wait> TakeOut(TRecord question, bool isRight)
    {
        yield return 0.1f;
        yield return CardIsRead;
        yield return 0.1f;
        StartRoutine(cover.Close(0.1f));
        yield return 0.3f;
    }
}
