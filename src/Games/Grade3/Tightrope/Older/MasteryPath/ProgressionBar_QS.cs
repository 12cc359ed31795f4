using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Grade3.Tightrope;

/// <summary>
/// A mark for each answer, seen through a window of up to five. A full window moves on with each answer, and the marks that leave
/// it come in again at the other end.
/// </summary>
public sealed class ProgressionBar_QS : Behaviour
{
    private const int MostSlots = 5;
    private const float Step = 130, ScrollTime = 1, BeforeBack = 0.1f, RowY = -1.25f;

    private static readonly Shared<ProgressionBar_QS?> Known = new(() => null);

    public Sprite progressionHolder;
    public Panel progressionMask;
    public int progressionHolderWidth = 164;
    public float progressionMaskWidth = 129, progressionMaskHeight = 95, progressionStatusOffsetX = Step;
    public ProgressionStatus_QS[] progressionStatus = [];

    /// <summary>Marks further left than this can't be seen any more.</summary>
    private float pointToMoveForward;
    private int indexToMoveForward;
    private bool startMoving;

    public static ProgressionBar_QS? Instance => Known.Value ??= Finder.First<ProgressionBar_QS>();

    /// <param name="numberOfQuestion">How many marks are in sight, 1 to 5. Any other number leaves the row as it is.</param>
    public void SetupProgressionBar(int numberOfQuestion)
    {
        indexToMoveForward = numberOfQuestion - 1;
        if (numberOfQuestion is < 1 or > MostSlots)
            return;
        pointToMoveForward = -Step / 2 * indexToMoveForward;
        progressionHolder.Width = progressionHolderWidth * numberOfQuestion;
        progressionMask.ClipSize = new(progressionMaskWidth * numberOfQuestion, progressionMaskHeight);
        foreach (var (i, mark) in progressionStatus.Index())
            mark.At(pointToMoveForward + progressionStatusOffsetX * i, numberOfQuestion == 1 ? 0 : RowY);
    }

    /// <param name="index">Which mark shows the answer.</param>
    /// <param name="isEndGame">The last answer moves nothing.</param>
    public void UpdateProgressionBar(bool condition, int index, bool isEndGame) =>
        StartRoutine(IEUpdateProgressionBar(condition, index, isEndGame));

    private IEnumerator<Wait> IEUpdateProgressionBar(bool condition, int index, bool isEndGame)
    {
        UpdateBar(condition, index, isEndGame);
        yield return ScrollTime;
        checkIsInFront();
        yield return BeforeBack;
        moveToBack();
    }

    private void UpdateBar(bool condition, int index, bool isReachCounter)
    {
        startMoving |= index >= indexToMoveForward;
        if (startMoving && !isReachCounter)
            foreach (var mark in progressionStatus)
                mark.Object.MoveTo(mark.Object.X - Step, RowY, ScrollTime);
        progressionStatus[index].isCorrectOrWrong(condition);
    }

    private void checkIsInFront()
    {
        foreach (var mark in progressionStatus.Where(mark => mark.Object.X < pointToMoveForward))
        {
            mark.isHideInside = true;
            mark.reset();
        }
    }

    private void moveToBack()
    {
        foreach (var (i, mark) in progressionStatus.Index().Where(each => each.Item.isHideInside))
        {
            mark.Object.LocalPosition = progressionStatus[i > 0 ? i - 1 : ^1].Object.LocalPosition + new Vector3(Step, 0, 0);
            mark.isHideInside = false;
        }
    }
}

/// <summary>One answer on the strip: a tick, a cross, or nothing yet.</summary>
public sealed class ProgressionStatus_QS : Behaviour
{
    public Picture correctConditionSprite, wrongConditionSprite, highlightSprite;
    public Sprite background, condition, highlightBackground;
    public ScaleTween backgroundScale, conditionScale;

    /// <summary>The mark can't be seen, and waits to come in at the other end.</summary>
    [NotCopied] public bool isHideInside;

    private Picture? originalHighlightSprite;
    private Color originalColor, originalHighlightColor;

    public void isCorrectOrWrong(bool boolCondition)
    {
        background.Color = highlightBackground.Color = Color.White;
        highlightBackground.Picture = highlightSprite;
        condition.Picture = boolCondition ? correctConditionSprite : wrongConditionSprite;
        backgroundScale.Forward();
        conditionScale.Forward();
    }

    public void reset()
    {
        background.Color = originalColor;
        backgroundScale.Reset();
        conditionScale.Reset();
        condition.Picture = null;
        (highlightBackground.Picture, highlightBackground.Color) = (originalHighlightSprite, originalHighlightColor);
    }

    protected override void Start()
    {
        condition.Picture = null;
        originalColor = background.Color;
        (originalHighlightSprite, originalHighlightColor) = (highlightBackground.Picture, highlightBackground.Color);
    }
}
