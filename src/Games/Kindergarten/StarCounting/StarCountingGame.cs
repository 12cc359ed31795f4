using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.StarCounting;

/// <summary>
/// Santa's sleigh loses stars. The child counts them by tapping, and as many as were counted fly into the Zivorero's jar.
/// </summary>
public abstract partial class StarCountingGame : SpeakingGame<ResponseQuestion_P275>
{
    public SceneObject star_Parent;
    public SkyStar[] allStars = [];
    public Santa santa;
    public StarJar jar;
    public ReredidoZezov_MainCharAnim zivorero;

    /// <summary>The pieces of its wish, from the smallest puff to the bubble.</summary>
    public SceneObject[] zivorero_Bubble = [];

    /// <summary>Lights up the sky over a full jar.</summary>
    public SceneObject aurora;

    public Label a_Label;
    public GoButton button_Submit;

    /// <summary>What takes a star back, where a tap on it doesn't.</summary>
    public SceneObject[] takeBack = [];

    private Starfall starfall = new(0);

    /// <summary>The stars of this question.</summary>
    public SkyStar[] Stars => allStars[..starfall.Stars];

    public int Counter
    {
        get;
        private set
        {
            field = Math.Clamp(value, 0, Starfall.MostStars);
            a_Label.ShowSum(field);
            foreach (var star in allStars.Where(star => star.badge.Number > Counter))
                star.badge.Number = 0;
        }
    }

    protected override string AnswerText => $"{Counter}";

    /// <summary>A star sleeps until it is counted.</summary>
    protected abstract bool StarsSleep { get; }

    public void Button_IncreaseAnswer() => Counter++;

    public void Button_DecreaseAnswer() => Counter--;

    public void Button_Submit() => TrySubmit();

    /// <summary>Called when the child taps a star.</summary>
    public abstract void CountStar(SkyStar star);

    protected abstract StarLayout LayOut(int stars, ResponseQuestion_P275 question);

    protected override void OnStart() => ClearStage();

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_P275 question)
    {
        starfall = Starfall.Read(question);
        ClearStage();
        yield return Wait.For(Anim_Start(LayOut(starfall.Stars, question)));
    }

    protected override bool Judge(ResponseQuestion_P275 question) => starfall.Judge(Counter) == Counted.Right;

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P275 question, bool isRight) => Anim_Submit(starfall.Judge(Counter));

    protected virtual void ClearStage()
    {
        Counter = 0;
        foreach (var star in allStars)
            star.Object.Hide();
        santa.Object.Hide();
        jar.Hold(0, of: starfall.Stars);
        jar.burst.Hide();
        aurora.FadeTo(0, AuroraTime);
        zivorero.GoBack();
    }

    private Vector3 InSky(SceneObject thing) => new(thing.MiddleOnStage - star_Parent.MiddleOnStage, 0);
}
