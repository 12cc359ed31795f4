using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.DevTools.Samples;

[Tool("Tool.SwipeCards", "Swipe cards", "Swipe the way the card says, or carry it to its sign")]
sealed class SwipeCardsScene : ToolScene
{
    private const int Across = 400, Up = 340, Middle = 90;

    protected override void BuildTrial()
    {
        var manager = Part<SwipingInputScript>("manager", 0, Middle);
        manager.questionLabelObject = Text("question", "", 0, 640, Letters.Title, 900);
        using var _ = Inside(manager);
        (manager.leftPoint, manager.leftLabelObject) = Side("Left", -Across, 0);
        (manager.rightPoint, manager.rightLabelObject) = Side("Right", Across, 0);
        (manager.upPoint, manager.upLabelObject) = Side("Up", 0, Up);
        (manager.downPoint, manager.downLabelObject) = Side("Down", 0, -Up);
        var face = Sprite("card", Look.Card(330, 400));
        var card = face.Object.Add<SwipeCardScript>();
        card.scriptManager = manager;
        manager.card1Object = card;
        Touchable(face).IsTrigger = true;
        face.Object.Add<DragPiece>().Released.Add(card.OnReleasingCard);
        card.initialPoint = Group("start");
        card.cardSpriteArray = [.. new[] { "apple", "rocket", "book", "crown", "sunglasses" }.Select(Resources.Picture).OfType<Picture>(), Look.Star(250), Look.Heart(250)];
        using var __ = Inside(face);
        card.spriteClass = Sprite("picture", card.cardSpriteArray[0], 0, 0, 250);
    }

    /// <summary>The sign of a direction. A card can also be carried to it.</summary>
    private (SceneObject Point, SceneObject Sign) Side(string word, float x, float y)
    {
        var point = Group(word + " point", x, y);
        var sign = Sprite(word, Look.Pill(230, 120), x, y).Tagged(SwipeCardScript.SlotTag);
        sign.Object.Add<BoxCollider>().Size = new(230, 150);
        using (Inside(sign))
            Label("word", word, 0, 0, Letters.Counter);
        return (point, sign.Object);
    }
}

/// <summary>Names a direction, and judges the swipe or the sign that answers it.</summary>
sealed class SwipingInputScript : Behaviour
{
    private const float CardSeconds = 0.5f;

    /// <summary>A swipe is quicker than this many seconds and longer than this many units.</summary>
    public float maxSwipeTime = 0.5f, minSwipeDist = 50;

    public SwipeCardScript card1Object;
    public SceneObject leftPoint, rightPoint, upPoint, downPoint, leftLabelObject, rightLabelObject, upLabelObject, downLabelObject;
    public Label questionLabelObject;
    public string pFeedbackString = "Awesome", nFeedbackString = "That's not right";

    [NotCopied]
    public string questionString = "";

    private bool isGameStarted, isTouchingScreen;
    private Vector2 initialTouchPosition;
    private float touchStartTime;

    private SceneObject Card => card1Object.Object;

    protected override void Start()
    {
        Card.Hide();
        OnOffDirectionLabelObjects(false);
        SetUpQuestion();
    }

    /// <summary>
    /// Measures a swipe from touch to release. A finger moves the pointer too, so one test is enough for mouse and touch.
    /// </summary>
    protected override void Update()
    {
        if (!isGameStarted)
            return;
        if (Pointer.Pressed())
            (initialTouchPosition, touchStartTime, isTouchingScreen) = (Pointer.Position, GameClock.Time, true);
        if (!Pointer.Released())
            return;
        var swipe = Pointer.Position - initialTouchPosition;
        if (isTouchingScreen && GameClock.Time - touchStartTime < maxSwipeTime && swipe.Length() > minSwipeDist)
            CheckSwipeDirection(swipe);
        isTouchingScreen = false;
    }

    public void SetUpQuestion()
    {
        questionString = GameRandom.Range(0, 4) switch { 0 => "Left", 1 => "Right", 2 => "Up", _ => "Down" };
        questionLabelObject.Text = questionString;
        card1Object.SetUpNewCard();
        StartRoutine(StartCardInScreenAnimation());
    }

    public void CheckSwipeDirection(Vector2 in_touchDirection)
    {
        var direction = MathF.Abs(in_touchDirection.X) > MathF.Abs(in_touchDirection.Y)
            ? in_touchDirection.X > 0 ? "Right" : "Left"
            : in_touchDirection.Y >= 0 ? "Up" : "Down";
        GameLog.Debug("swipe " + direction.ToLowerInvariant());
        SubmitAnswer(direction);
    }

    /// <summary>One answer to each card, whether it was carried or swiped.</summary>
    public void SubmitAnswer(string in_direction)
    {
        if (!isGameStarted)
            return;
        isGameStarted = isTouchingScreen = false;
        card1Object.OnOffCardCollider(false);
        OnOffDirectionLabelObjects(false);
        StartRoutine(StartMoveCardAnimation(in_direction, in_direction == questionString));
    }

    public void OnOffDirectionLabelObjects(bool in_isOn)
    {
        foreach (var label in (SceneObject[])[leftLabelObject, rightLabelObject, upLabelObject, downLabelObject])
            label.Active = in_isOn;
    }

    private IEnumerator<Wait> StartCardInScreenAnimation()
    {
        Card.Hide();
        (Card.LocalPosition, Card.Angle, Card.LocalScale) = (default, 0, default);
        yield return 0.1f;
        Card.Show();
        card1Object.OnOffCardCollider(false);
        Card.ScaleTo(1, 1);
        Swing(CardSeconds, TweenStyle.PingPong);
        yield return 1;
        Card.TurnTo(0, 1);
        yield return 1;
        card1Object.OnOffCardCollider(true);
        OnOffDirectionLabelObjects(true);
        isGameStarted = true;
    }

    private IEnumerator<Wait> StartMoveCardAnimation(string in_direction, bool in_isCorrect)
    {
        Swing(CardSeconds, TweenStyle.PingPong);
        var (point, far) = in_direction switch
        {
            "Left" => (leftPoint, new Vector3(-1500, 0, 0)),
            "Right" => (rightPoint, new(1500, 0, 0)),
            "Up" => (upPoint, new(0, 1500, 0)),
            "Down" => (downPoint, new(0, -1500, 0)),
            _ => (null, default),
        };
        if (point is null)
            GameLog.Debug("error");
        else
        {
            yield return Card.MoveTo(point.LocalPosition, 0.3f);
            Card.MoveTo(far, 2);
        }
        Card.ScaleTo(0.1f, 2);
        yield return 1;
        questionLabelObject.Text = in_isCorrect ? pFeedbackString : nFeedbackString;
        yield return 2;
        SetUpQuestion();
    }

    private void Swing(float seconds, TweenStyle style)
    {
        var swing = Card.Need<RotationTween>();
        (swing.From, swing.To, swing.Duration, swing.Style) = (new(0, 0, -6), new(0, 0, 6), seconds, style);
        swing.Forward();
    }
}

/// <summary>The card: its picture, and the sign over which it is held.</summary>
sealed class SwipeCardScript : Behaviour, IContacted
{
    public const string SlotTag = "One";

    public Picture[] cardSpriteArray = [];
    public Sprite spriteClass;
    public SceneObject initialPoint;
    public SwipingInputScript scriptManager;

    private SceneObject? collidedObject;

    public void OnOffCardCollider(bool in_isOn) => Object.Get<BoxCollider>().Enabled = in_isOn;

    public void SetUpNewCard()
    {
        spriteClass.Picture = cardSpriteArray[GameRandom.Range(0, cardSpriteArray.Length)];
        collidedObject = null;
    }

    public void OnReleasingCard()
    {
        if (collidedObject is { } slot)
            scriptManager.SubmitAnswer(slot.FindInChildren<Label>()!.Text);
        else
            Object.MoveTo(initialPoint.LocalPosition, 0.2f);
    }

    public void OnContactBegin(Collider own, Collider other)
    {
        if (other.Object.Tag != SlotTag)
            return;
        GameLog.Debug("is placeable");
        collidedObject = other.Object;
    }

    public void OnContactEnd(Collider own, Collider other)
    {
        if (other.Object != collidedObject)
            return;
        GameLog.Debug("exit slot");
        collidedObject = null;
    }
}
