using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.ApplePie;

/// <summary>
/// The child follows a recipe, carrying apples into a dish and out of it, and then counts those that are left. The oven makes a
/// golden pie of the right count and a burnt one of any other.
/// </summary>
public abstract partial class PieGame : SpeakingGame<ResponseQuestion_P286>
{
    public const string Asking = "How many apples are there in total?";
    public const string AddText = "Add {0} {1}", AddMoreText = "Add {0} more {1}", RemoveText = "Remove {0} {1}";

    /// <summary>The template of all apples.</summary>
    public TolvplePie_Tolvple tolvple;

    public PieDish container;
    public AppleDispenser dispenser;
    public Tally tally;
    public ChefsWish wish;

    /// <summary>The card with the step, and the one with the count and GO.</summary>
    public SceneObject part1, part2;

    public Label i_Label, a_Label;
    public GoButton button_Submit;

    /// <summary>Shows the first move of each question until an apple is touched.</summary>
    public SceneObject finger;

    private int moveNumInt, applesBeforeStep;

    /// <summary>All steps are done, and the apples are counted.</summary>
    [NotCopied] public bool IsPart2 { get; private set; }

    /// <summary>After the last one it stays the last.</summary>
    public RecipeStep Step => Recipe.Steps[Math.Min(moveNumInt, Recipe.Steps.Count - 1)];

    /// <summary>How many this step still wants moved.</summary>
    public int ApplesToMove => Math.Abs(Step.Move - NoOfTolvplesMoved);

    [NotCopied] protected Recipe Recipe { get; private set; } = Recipe.Of(1, 1);

    protected bool IsFirstStep => moveNumInt == 0;

    protected bool AreStepsDone => moveNumInt == Recipe.Steps.Count;

    protected override string AnswerText => $"{tally.Count}";

    protected abstract float DispenseTime { get; }

    private int NoOfTolvplesMoved => container.Apples.Count - applesBeforeStep;

    public void Button_Submit()
    {
        if (IsPart2)
            TrySubmit();
    }

    public void OnApplePressed()
    {
        finger.Hide();
        PlaySound(PieSounds.TolvplePressed);
    }

    /// <summary>An apple was let go.</summary>
    public abstract void TolvpleMoved_Check();

    public void Anim_Numbers()
    {
        if (IsOpen)
            wish.Count(tally.Count);
    }

    protected override bool Judge(ResponseQuestion_P286 question) => tally.Count == Recipe.Total;

    protected void Dispense()
    {
        if (Step.Adds)
            dispenser.Dispense(Tolvple_New, DispenseTime);
    }

    protected void ILabel_Update(RecipeStep step, int apples)
    {
        wish.Show(step, apples);
        if (apples == 0)
            return;
        var text = Localiser.Translate(step.SaysMore ? AddMoreText : step.Adds ? AddText : RemoveText);
        i_Label.Text = string.Format(null, text, apples, Localiser.Translate(apples == 1 ? "apple##recipe" : "apples##recipe"));
    }

    private TolvplePie_Tolvple Tolvple_New()
    {
        var apple = tolvple.Object.Copy();
        apple.Show();
        PlaySound(PieSounds.TolvpleSpawned);
        return apple.Find<TolvplePie_Tolvple>()!;
    }
}
