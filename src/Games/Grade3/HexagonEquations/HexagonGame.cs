using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.HexagonEquations;

/// <summary>
/// Seven pieces carry a number or a sign each. The child draws a way through all of them, from neighbour to neighbour; lifting
/// the finger submits the equation that the way spells. What lies behind the board then opens, or doesn't.
/// </summary>
public abstract class HexagonGame : TutoredGame<ResponseQuestion_P119>
{
    /// <summary>What the task's card says: at first, and once a line has left pieces out.</summary>
    public const string TaskText = "Make a true equation", HowToPlay = "Drag to form the correct equation.";

    /// <summary>The builds with one clock ask so many questions, if there is time.</summary>
    public const int RaceLength = 10;

    /// <summary>From this level on the multiplication planets put the first three pieces in brackets.</summary>
    public const int BracketLevel = 5;

    private const float BoardFade = 0.3f, BoardEntrance = 0.4f, TutorialPause = 0.5f;

    public Label task;
    public HexagonBoard board;
    public DotLines lines;
    public SceneObject hexagonObjectParent;
    public HexagonShow show;

    /// <summary>The equation so far, and the number of prizes.</summary>
    public Label userEquationLabelObject, questionCountLabelObject;

    /// <summary>After a mistake it stands below the display: her equation, or the true one.</summary>
    public Label mistakeLabel;

    /// <summary>A planet of multiplication.</summary>
    public bool isVizirozadurX;

    private int userTotalCorrectCount;

    public string currentUserEquationString => Asked.Write(lines.Path.Select(dot => dot + 1));

    protected HexagonQuestion Asked => board.Question!;

    protected override string AnswerText => currentUserEquationString;

    /// <summary>The number of prizes becomes green when there are so many.</summary>
    protected virtual int GoodCount => 6;

    /// <summary>The level from which on both sides may have something to work out.</summary>
    public static int BalancesFrom(string planet) => planet == "119" ? 3 : 2;

    /// <summary>For the display: every "x" is times there, also while nothing follows it.</summary>
    public static string Shown(string equation) => equation.Replace('x', '*').Replace('X', '*');

    /// <summary>The way has grown, shrunk or gone.</summary>
    public void OnWayChanged()
    {
        if (board.Question is null)
            return;
        board.Mark([.. lines.Path.Select(dot => dot + 1)]);
        userEquationLabelObject.ShowSum(Shown(currentUserEquationString));
        if (lines.Path.Count == Asked.Places.Count)
            PlaySound("count");
    }

    /// <summary>A way through all pieces is the answer. A shorter one is forgotten, even if it is true: the card says why.</summary>
    public void OnReleaseScreen()
    {
        if (lines.Path.Count == Asked.Places.Count)
        {
            TrySubmit();
            return;
        }
        if (lines.Path.Count > 1)
        {
            TellHowToPlay();
            PlaySound("drop");
        }
        lines.Clear();
        idleHint!.PlayPreMotionHand(2);
    }

    /// <summary>The finger came to a piece that doesn't lie beside the last one. The way is forgotten, and begins anew with the next piece.</summary>
    public void OnWayBroken()
    {
        TellHowToPlay();
        lines.Erase();
    }

    private void TellHowToPlay()
    {
        board.CallUnused();
        task.ShowTerm(HowToPlay);
        task.Object.Pop();
    }

    protected sealed override IEnumerator<Wait> BringIn(ResponseQuestion_P119 question)
    {
        lines.Clear();
        task.ShowTerm(TaskText);
        board.Lay(HexagonQuestion.Read(question, isGrouped: isVizirozadurX && !IsTutorial && QuestionLevel >= BracketLevel));
        userEquationLabelObject.Text = "";
        // The tutorial's board stays for another try.
        if (IsTutorial && TimesAsked > 1)
            yield break;
        hexagonObjectParent.FadeTo(0, 0);
        show.Prepare();
        yield return Wait.For(show.RunEntrance());
        PlaySound("pop");
        hexagonObjectParent.FadeTo(1, BoardFade, Ease.BounceIn);
        yield return BoardEntrance;
        OnOpening();
    }

    protected virtual void OnOpening() { }

    protected sealed override bool Judge(ResponseQuestion_P119 question) => HexagonEquation.FormingUserEquation(currentUserEquationString);

    protected sealed override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P119 question, bool isRight)
    {
        const float untilTold = 0.4f;
        board.links.ForEach(static link => link.Line.Hide());
        if (!isRight)
            userEquationLabelObject.ShowSum(Shown(currentUserEquationString.Replace("=", "!=")));
        if (IsTutorial)
        {
            yield return TutorialPause;
            yield break;
        }
        if (!isRight)
            After(untilTold, TellMistake);
        yield return Wait.For(show.RunOutcome(isRight));
    }

    /// <summary>A false equation leaves the display, and stands below it from now on.</summary>
    protected virtual void TellMistake() => (mistakeLabel.Text, userEquationLabelObject.Text) = (userEquationLabelObject.Text, "");

    protected sealed override IEnumerator<Wait> TakeOut(ResponseQuestion_P119 question, bool isRight)
    {
        if (IsTutorial)
            yield break;
        if (isRight)
        {
            yield return Wait.For(show.RunReward());
            userTotalCorrectCount++;
            questionCountLabelObject.Text = $"{userTotalCorrectCount}";
            questionCountLabelObject.Color = userTotalCorrectCount < GoodCount ? HexagonArt.FewPrizes : HexagonArt.ManyPrizes;
            questionCountLabelObject.Object.Pop();
            PlaySound("coin");
        }
        OnCounted(isRight);
        yield return Wait.For(show.RunLeaving());
        userEquationLabelObject.Text = mistakeLabel.Text = "";
    }

    protected virtual void OnCounted(bool isRight) { }
}
