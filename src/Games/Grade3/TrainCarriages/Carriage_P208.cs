using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.TrainCarriages;

/// <summary>
/// While it is chosen, people board it. A tap chooses it, and the next one lets its last passenger out. While it is held, more follow.
/// </summary>
public sealed class Carriage_P208 : Behaviour, IPressed, IClicked
{
    /// <summary>The plate's motion when its number isn't the right one.</summary>
    public const string Doubt = "Doubt";

    /// <summary>The game. A carriage that is only shown has none.</summary>
    public CarriageGame? manager;
    public Label count;

    /// <summary>The frame around the chosen carriage.</summary>
    public SceneObject frame;

    /// <summary>The arrow that says that somebody can be let out.</summary>
    public SceneObject wayOut;

    /// <summary>The plate with the number.</summary>
    public Animator plate;

    /// <summary>The people at the windows. If there are more people than seats, the others are only counted.</summary>
    public Animator crowd;
    public List<Sprite> seats = [];

    /// <summary>How many are on their way to it.</summary>
    public int expected;

    private readonly List<Passenger> aboard = [];
    private readonly HoldRepeat repeat = new();
    private bool isHeld;

    public int Count => aboard.Count;

    public bool IsChosen => frame.Active;

    public void OnPress(bool isPressed)
    {
        isHeld = isPressed;
        if (isHeld)
            repeat.BeginAnew();
    }

    /// <summary>The end of a long hold is no tap.</summary>
    public void OnClick()
    {
        if (repeat.Count == 0)
            manager?.Tap(this);
    }

    public void Clear()
    {
        aboard.Clear();
        expected = 0;
        Choose(false);
        Show([]);
        crowd.Play(Passenger.Waiting);
    }

    public void Choose(bool isChosen)
    {
        frame.Active = isChosen;
        wayOut.Active = isChosen && Count > 0;
    }

    public void TakeIn(Passenger person)
    {
        person.Object.Hide();
        expected--;
        aboard.Add(person);
        Refresh();
    }

    /// <summary>The last one who came in.</summary>
    public Passenger LetOut()
    {
        var person = aboard[^1];
        aboard.RemoveAt(aboard.Count - 1);
        Refresh();
        return person;
    }

    public void Answer(bool isRight, bool isFull)
    {
        Choose(false);
        ShowMood(isRight ? Mood.Cheering : Mood.Sad);
        crowd.Play(isRight ? Passenger.Succeeds : Passenger.Fails);
        if (!isFull)
            plate.Play(Doubt, 0);
    }

    /// <summary>Fills the seats, for a picture of the right answer too.</summary>
    public void Show(IReadOnlyList<Cast.Creature> people)
    {
        count.Text = $"{people.Count}";
        foreach (var (i, seat) in seats.Index())
        {
            seat.Object.Active = i < people.Count;
            if (i < people.Count)
                seat.Picture = people[i].HeadAlone(Mood.Happy, CarriageArt.SeatedHeight);
        }
    }

    protected override void Update()
    {
        if (isHeld && Pointer.Over?.Object == Object && IsChosen && Count > 0 && repeat.IsDue())
            manager?.Tap(this);
    }

    private void Refresh()
    {
        Show([.. aboard.Select(person => person.who)]);
        wayOut.Active = IsChosen && Count > 0;
        manager?.PlaySound("pop");
    }

    private void ShowMood(Mood mood)
    {
        foreach (var (seat, person) in seats.Zip(aboard))
            seat.Picture = person.who.HeadAlone(mood, CarriageArt.SeatedHeight);
    }
}
