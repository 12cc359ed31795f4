using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.RescueLine;

/// <summary>
/// The child flies a saucer along a number line to the place that is asked. It beams up a lost creature there, and trash
/// anywhere else.
/// </summary>
public abstract class RescueGame<TRecord> : QuestionGame<TRecord> where TRecord : RescueRecord, new()
{
    public Saucer ufo;
    public Label questionLabel;
    public SceneObject questionCard;
    public GoButton submitButton;

    /// <summary>The creature that is lost looks out of the question's card; the one that was rescued last rides along.</summary>
    public Sprite portrait, passenger;

    /// <summary>All others that were rescued stand here and watch.</summary>
    public Sprite[] rescued = [];

    /// <summary>In this bubble the pilot counts the steps, and so says where the saucer is.</summary>
    public Sprite landing;
    public Label count;

    private string? lost;

    [NotCopied] public Rescue Rescue { get; private set; } = Rescue.Simple(0);

    public bool HasAnswer => ufo.marker.Mark > 0;

    protected RescueSite Site => RescueSite.Of(planetID);

    protected NumberLine Line => ufo.marker.line;

    /// <summary>Stays the same until it is found.</summary>
    protected string Lost => lost ??= GetNextCreature();

    protected override string AnswerText => $"{ufo.marker.Mark}";

    protected override bool Judge(TRecord question) => ufo.marker.Mark == Rescue.Mark;

    protected abstract string GetNextCreature();

    protected void ShowQuestion(TRecord question)
    {
        Rescue = Rescue.Read(question);
        WriteQuestion(questionLabel, question, "?");
        portrait.Picture = Resources.Picture(Lost);
        Line.Show(Rescue.Scale, Rescue.Ruler.NumberEvery);
        questionCard.Active = Line.Object.Active = true;
    }

    /// <param name="sum">What is asked takes the place of its "?", and so its colour.</param>
    protected void WriteQuestion(Label label, TRecord question, string sum)
    {
        const char unbroken = '\u00A0';
        label.ShowSum(
            Site.HasFractions ? sum : Localiser.Translate("{0} more than {1}", sum, question.option_from ?? "").Replace(' ', unbroken), Rescue.Asked);
    }

    /// <summary>From 0 to the saucer.</summary>
    protected void CountSteps(float seconds)
    {
        const float besidePilot = 232, height = 200;
        var isOnTheRight = ufo.marker.Mark * 2 > Line.Scale.Steps;
        landing.At(isOnTheRight ? -besidePilot : besidePilot, height).Picture = Look.Bubble(230, 220, tail: isOnTheRight ? 0.75f : 0.25f);
        landing.Object.Show();
        count.Text = "0";
        this.OneByOne(Enumerable.Range(1, ufo.marker.Mark), seconds, mark =>
        {
            Line.Trace(mark);
            count.ShowSum(Line.Scale.ValueAt(mark));
            PlaySound("tick");
        });
    }

    protected void TakeAboard()
    {
        if (passenger.Object.Active && Array.Find(rescued, place => !place.Object.Active) is { } free)
        {
            free.Picture = passenger.Picture;
            free.Object.Show();
        }
        const float cheer = 0.7f;
        this.OneByOne(rescued.Where(friend => friend.Object.Active), cheer, friend => friend.Object.Pop(1.4f));
        (passenger.Picture, lost) = (Resources.Picture(Lost), null);
        passenger.Object.Show();
        passenger.Object.Pop(1.6f);
    }
}
