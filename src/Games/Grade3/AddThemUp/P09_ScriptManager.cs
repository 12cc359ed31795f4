using System.Globalization;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.AddThemUp;

/// <summary>The child adds up the foods on a tray and taps the customer who has the total.</summary>
public sealed class P09_ScriptManager : QuestionGame<ResponseQuestionsP113>
{
    private const string StoryTutorialText = "Select correct number";
    private const int PressedSounds = 3;
    private const float LidAbove = 1500, LidMoves = 0.3f, LidRests = 0.5f;

    /// <summary>One for each level. What they say stands in the list of English texts.</summary>
    private static readonly string[] StoryTextArray =
        ["Add them up lvl1~", "Add them up lvl2~~", "Add them up lvl3~~~", "Add them up lvl4~~~~", "Add them up lvl5~~~~~"];

    /// <summary>The people who come together, from left to right.</summary>
    private static readonly int[][] Parties =
    [
        [1, 2, 3, 4], [7, 5, 3, 1], [2, 4, 6, 7], [0, 2, 4, 6], [7, 3, 5, 0], [2, 6, 4, 1], [3, 7, 5, 1], [5, 4, 2, 0], [6, 4, 3, 5],
    ];

    public StoryCardManager story;
    public Picture?[] storyCardSpriteArray = [];
    public FoodTutorial tutorial;
    public Narrator narrator;
    public TrayView tray, solved;
    public Customer[] customers = [];

    /// <summary>All who may come. Those who don't wait hidden.</summary>
    public Hero[] guests = [];

    /// <summary>A lid with a face, which comes down on the tray: it waits, thinks, and is glad or surprised.</summary>
    public Sprite lid;

    /// <summary>The task, and after a right answer the whole sum.</summary>
    public Label task;

    /// <summary>The tapped number, on the lid's rim.</summary>
    public Label lidLabel;
    public Picture[] feedbackAnimationSpriteArray = [];

    private int userCurrentAnswer;

    public P09_ScriptManager() => (feedbackTime, timeBeforeScore, timeAfterScore, timeBeforeResult) = (2.3f, 0, 0, 0.3f);

    [NotCopied] public FoodTray Tray { get; private set; } = new(3, []);

    /// <summary>The first record only tells the story's level.</summary>
    protected override int FirstRecord => 1;

    protected override string AnswerText => userCurrentAnswer.ToString(CultureInfo.InvariantCulture);

    public void OnClickCustomer(Customer customer)
    {
        if (!IsOpen)
            return;
        userCurrentAnswer = customer.Number;
        PlaySound($"customer-{GameRandom.Range(0, PressedSounds) + 1}");
        customer.pad.Pop();
        TrySubmit();
    }

    protected override IEnumerator<Wait> TellStory()
    {
        story.SetStoryCardVariables(CurrentLevel, planetID, storyCardSpriteArray, StoryTextArray, StoryTutorialText, 1,
            "Add Them Up Story", "Play Now - Add Them Up");
        yield return Wait.While(() => story.storyPanel.Active);
        yield return Wait.For(tutorial.ShowUntilOver());
    }

    protected override IEnumerator<Wait> BringIn(ResponseQuestionsP113 question)
    {
        const float apart = 0.2f, arrived = 1, showing = 0.3f, shown = 0.5f;
        Tray = FoodTray.Read(question);
        tray.Lay(Tray);
        foreach (var guest in guests)
            guest.Object.Hide();
        foreach (var (customer, number) in customers.Zip(FoodTray.DealNumbers(Tray.Total, GameRandom.Dice)))
            customer.SetUp(number);
        foreach (var (customer, guest) in customers.Zip(GameRandom.Pick(Parties)))
        {
            StartRoutine(customer.ComeIn(guests[guest]));
            yield return customer == customers[^1] ? arrived : apart;
        }
        foreach (var customer in customers)
            customer.pad.FadeTo(1, showing);
        yield return shown;
    }

    protected override bool Judge(ResponseQuestionsP113 question) => userCurrentAnswer == Tray.Total;

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestionsP113 question, bool isRight)
    {
        lid.Picture = feedbackAnimationSpriteArray[0];
        lidLabel.Text = AnswerText;
        lid.Object.MoveTo(0, LidAbove, 0);
        lid.Object.Show();
        lid.Object.MoveTo(0, 0, LidMoves);
        PlaySound("bell");
        yield return LidRests;
        lid.Picture = feedbackAnimationSpriteArray[1];
        yield return LidRests;
        lid.Picture = feedbackAnimationSpriteArray[isRight ? 2 : 3];
        if (isRight)
            task.ShowSum($"{Tray.Sum}=?", $"{Tray.Total}");
    }

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestionsP113 question)
    {
        panel.corrAnsUi_qLabel().ShowSum($"{Tray.Sum}=?");
        solved.Lay(Tray);
    }

    /// <summary>Counts each piece, then writes the total.</summary>
    protected override IEnumerator<Wait> ShowOnPanel(CorrectAnswerDisplay panel, ResponseQuestionsP113 question)
    {
        const float counting = 0.6f;
        foreach (var (strip, piece) in solved.strips.Zip(Tray.Pieces))
        {
            strip.badge!.Number = piece.Count;
            narrator.Say($"{piece.Count}");
            yield return counting;
        }
        panel.corrAnsUi_qLabel().ShowSum($"{Tray.Sum}=?", $"{Tray.Total}");
        narrator.Say($"{Tray.Total}");
    }

    /// <summary>Once the lid is off the tray, each piece shows its count.</summary>
    protected override IEnumerator<Wait> TakeOut(ResponseQuestionsP113 question, bool isRight)
    {
        const float isOff = LidMoves / 2;
        lid.Object.MoveTo(0, -LidAbove, LidMoves);
        yield return isOff;
        foreach (var (strip, piece) in tray.strips.Zip(Tray.Pieces))
            strip.badge!.Number = piece.Count;
        yield return LidRests - isOff;
        lid.Object.Hide();
    }

    protected override object Record(GameResult result, string difficulty) => RecordWithMultipliers(result, difficulty);
}
