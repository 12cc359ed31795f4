using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.FortuneTen;

// From the frog's entrance to the cards that lie face down.
public abstract partial class FortuneGame
{
    public const string Appear = "CharacterAppear", Summon = "CharacterSummonCard", Gaze = "CharacterOrb";

    /// <summary>The cards leave one by one within the first of these times, and lie there for the second.</summary>
    private const float DealTime = 1.5f, RestTime = 1.4f;
    private const float EntranceTime = 1, GreetingTime = 1, FillTime = 1.2f, CountTime = 1, LatestClosing = 0.5f;

    public Animator characteranim;
    public SceneObject poofparticle, wish;

    /// <summary>The cards have landed and weren't closed yet.</summary>
    private bool gamestart;

    /// <summary>Turns the cards face down, one after another. It acts once for each deal.</summary>
    public void closecards()
    {
        if (!gamestart)
            return;
        gamestart = false;
        foreach (var card in OnTable)
            card.Close(GameRandom.Range(0, LatestClosing));
        PlaySound("fortune/close");
        ShowTutorialStep(1);
        OnClosed();
    }

    /// <summary>Called when the frog has come and is about to deal.</summary>
    protected virtual void OnGreeting() { }

    protected virtual void OnDealt() { }

    protected virtual void OnClosed() { }

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_P284 question)
    {
        (Deal, FirstPick, TimeLeft) = (new(IsTutorial ? 1 : CurrentLevel, GameRandom.Dice), null, timelimit);
        foreach (var card in cards)
            card.MakeRoomFor(Deal);
        ball.Prepare(Deal);
        ShowTutorialStep(0);
        // A hint would hide the cards while they are dealt, so the game waits for its end.
        if (IsExplaining)
            yield return Wait.While(() => IsExplaining);
        if (!hero.Object.Active)
            yield return Wait.For(RunEntrance());
        OnGreeting();
        yield return GreetingTime;
        yield return Wait.For(RunDealing());
        yield return Wait.For(RunCountdown());
    }

    private IEnumerator<Wait> RunEntrance()
    {
        hero.Object.Show();
        characteranim.Play(Appear);
        poofparticle.Replay();
        PlaySound("fortune/poof");
        yield return EntranceTime;
        wish.Show();
    }

    private IEnumerator<Wait> RunDealing()
    {
        var endsAt = GameClock.Time + DealTime;
        characteranim.Play(Summon);
        foreach (var (slot, number) in Deal.Cards)
        {
            cards[slot - 1].FlyIn(number);
            PlaySound("card");
            yield return (DealTime - FortuneCards.FlightTime) / Deal.Cards.Count;
        }
        yield return endsAt - GameClock.Time;
        gamestart = true;
        OnDealt();
        this.OneByOne(OnTable, RestTime, card => card.Object.Pop());
        endsAt = GameClock.Time + RestTime;
        yield return Wait.Until(() => !gamestart || GameClock.Time >= endsAt);
    }

    /// <summary>Who has closed the cards herself needn't wait for the count.</summary>
    private IEnumerator<Wait> RunCountdown()
    {
        characteranim.Play(Gaze);
        yield return ball.timeball.Object.FillTo(1, FillTime);
        PlaySound("magic");
        ball.rings.Show();
        ball.glowcolor.Object.Show();
        for (var count = 3; gamestart; count--)
        {
            ball.Count(count);
            PlaySound("countdown");
            if (count == 1)
                closecards();
            yield return CountTime;
        }
        ball.timeballlabel.Text = "";
    }

    private void ShowTutorialStep(int step)
    {
        if (IsTutorial)
            tutorialSteps?.ShowStep(step);
    }
}
