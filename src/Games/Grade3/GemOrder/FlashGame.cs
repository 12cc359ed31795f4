using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade3.GemOrder;

/// <summary>
/// Four cards lie in random places. The child taps them in counting order, and each sets a gem into the crown. A card that isn't
/// one more than the last costs one of three chances, and the crown is begun anew.
/// </summary>
public abstract class FlashGame : QuestionGame<ResponseQuestion_P343>
{
    protected const float BeforeVerdict = 0.3f;

    private const float Uncovering = 0.3f, Uncovered = 0.5f;

    private readonly List<int> chosen = [];

    /// <summary>One for each place on the table.</summary>
    public P22_OptionScript_343[] cards = [];

    /// <summary>The cards on the answer panel, in counting order.</summary>
    public P22_OptionScript_343[] answerCards = [];
    public ChanceLights lights;
    public Crown crown;
    public Hero jeweller;
    public Narrator narrator;

    /// <summary>A cloth over the cards between two questions.</summary>
    public ScreenCover cover;

    [NotCopied] public NumberRun Run { get; private set; } = NumberRun.BuiltIn[0];

    /// <summary>Those tapped so far, in their order.</summary>
    public IReadOnlyList<int> Chosen => chosen;

    protected override string AnswerText => string.Join(", ", chosen);

    /// <summary>The level that decides how the cards show their numbers.</summary>
    protected abstract int FormLevel(ResponseQuestion_P343 question);

    /// <summary>The next one in counting order. Who began in the middle can only begin anew.</summary>
    public P22_OptionScript_343 NextCard => CardOf(chosen.Count > 0 && chosen[0] == Run.First ? chosen[^1] + 1 : Run.First);

    /// <summary>Nothing comes after the last one: only a tap on a chosen card leads on.</summary>
    public bool IsStuck => chosen.Count > 0 && chosen[^1] == Run.Numbers[^1];

    public P22_OptionScript_343 CardOf(int number) => cards.First(card => card.Number == number);

    public virtual void Say(P22_OptionScript_343 card) => narrator.Say($"{card.Number}");

    public virtual void ReadAloud() => narrator.Say(P22_GameManager_343_AL.TaskText);

    /// <summary>A card was tapped.</summary>
    public virtual void OnClickOption(P22_OptionScript_343 card)
    {
        if (!IsOpen || Pointer.TapsAgain())
            return;
        PlaySound("card");
        OnTapped(card);
        // The tutorial's hand leads back to the first one, and who copies it has made no mistake.
        if (IsTutorial && card.Number == Run.First)
            DropChoice();
        if (chosen.Count > 0 && card.Number != chosen[^1] + 1)
        {
            card.Refuse();
            ShowHoles(card.Number);
            Lock(RunLostChance(card.Number), then: () =>
            {
                if (lights.Left == 0)
                    TrySubmit();
            });
            return;
        }
        crown.Set(chosen.Count, card);
        chosen.Add(card.Number);
        card.SetIsSelected(true);
        if (chosen.Count == NumberRun.Length)
            TrySubmit();
    }

    /// <summary>All gems go to their true places: a hole shows where a number was left out, also the first one.</summary>
    private void ShowHoles(int refused)
    {
        crown.Clear();
        foreach (var number in chosen.Append(refused).Where(number => number >= chosen[0]))
            crown.Set(number - Run.First, CardOf(number));
    }

    protected virtual void OnTapped(P22_OptionScript_343 card) { }

    protected void DropChoice()
    {
        chosen.Clear();
        crown.Clear();
        foreach (var card in cards)
            card.SetIsSelected(false);
    }

    /// <summary>Plays how a light turns red, until the cards answer again.</summary>
    protected abstract IEnumerator<Wait> RunLosingLight();

    private IEnumerator<Wait> RunLostChance(int number)
    {
        yield return Wait.For(RunLosingLight());
        if (lights.Left == 0)
        {
            chosen.Add(number);
            yield break;
        }
        DropChoice();
        // Many a child would go on with the number that was missing.
        ReadAloud();
    }

    protected override void GenerateDummyQuestions() => dummyQuestionList = OneForEachLevel(NumberRun.BuiltIn);

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_P343 question)
    {
        Run = NumberRun.Read(question);
        var forms = Run.DrawForms(FormLevel(question), GameRandom.Dice);
        cover.Shut();
        DropChoice();
        lights.Restore();
        foreach (var (card, (number, form)) in cards.Zip(GameRandom.Dice.Shuffled(Run.Numbers.Zip(forms))))
            card.SetUpOption(number, form, hasDots: false);
        StartRoutine(cover.Open(Uncovering));
        yield return Uncovered;
    }

    protected override bool Judge(ResponseQuestion_P343 question) => lights.Left > 0;

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion_P343 question)
    {
        panel.corrAnsUi_qLabel().Text = "";
        foreach (var (card, number) in answerCards.Zip(Run.Numbers))
        {
            card.Dress(CardOf(number).Tint);
            card.SetUpOption(number, CardOf(number).Form, hasDots: true);
        }
    }

    /// <summary>Counts them once more.</summary>
    protected override IEnumerator<Wait> ShowOnPanel(CorrectAnswerDisplay panel, ResponseQuestion_P343 question)
    {
        const float before = 0.5f, pulse = 0.3f, swollen = 0.4f;
        yield return before;
        foreach (var card in answerCards)
        {
            narrator.Say($"{card.Number}");
            card.TellNumber();
            var size = card.Object.LocalScale.X;
            card.Object.ScaleTo(1.1f * size, pulse);
            yield return swollen;
            card.Object.ScaleTo(size, pulse);
            yield return pulse;
        }
    }
}
