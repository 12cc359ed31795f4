using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade3.OreGrid;

// The sum before the last one: it is checked as soon as the finger is lifted, and never counts as an answer.
public abstract partial class OreGame
{
    /// <summary>Seconds that a result is looked at.</summary>
    private const float Rest = 0.5f, ColorTime = 0.2f;

    /// <summary>It turns orange, and red over a mistake.</summary>
    private IEnumerator<Wait> RunCheck()
    {
        var isRight = selector.list_Selected.Count == Wanted;
        if (LoadsAtOnce || isRight)
            question_Object.Text = Sign(isSolved: true);
        yield return Wait.For(RunColor(OreArt.Checked));
        if (!isRight)
        {
            PlaySound("miners-groan");
            train.counter.Object.ColorTo(OreArt.Mistake, ColorTime);
            yield return Wait.For(RunColor(OreArt.Mistake));
            if (LoadsAtOnce)
                yield return Wait.For(RunCorrection(selector.list_Selected.Count - Wanted));
        }
        if (LoadsAtOnce)
            field.Disappear();
        else
            FixFirstBlock(isRight);
        yield return OreField.FadeTime + Rest;
        train.counter.Object.ColorTo(Letters.Counter.Color, ColorTime);
        yield return Wait.For(RunColor(OreArt.Ink));
        if (LoadsAtOnce)
            yield return Wait.For(RunSecondTrain());
        question_Object.Text = Sign(isSolved: false);
        ShowTask();
        yield return Wait.For(RunPulse());
        if (LoadsAtOnce)
        {
            field.Refill();
            field.Appear();
            yield return OreField.FadeTime;
        }
        if (IsLastStep)
            tutorialSteps?.ShowAgain(1);
        else
            RandomTScaleScript.ShowHandNow();
    }

    /// <summary>What is too much flies back, what is missing comes along, and either is marked on its way.</summary>
    private IEnumerator<Wait> RunCorrection(int excess)
    {
        for (var i = 0; i < excess; i++)
        {
            var ore = selector.TakeLast();
            ore.FlyHome();
            ore.Mark(true);
        }
        if (excess > 0)
        {
            train.Count -= excess;
            yield return Ore.FlightTime;
        }
        else
            yield return Wait.For(RunLoading([.. field.ores.Where(ore => !ore.IsLoaded)
                .OrderBy(ore => ore.Home.X).ThenByDescending(ore => ore.Home.Y).Take(-excess)], areMarked: true));
        foreach (var ore in field.ores)
            ore.Mark(false);
        yield return Ore.FlightTime;
    }

    /// <summary>The loaded train leaves, and an empty one comes.</summary>
    private IEnumerator<Wait> RunSecondTrain()
    {
        PlaySound("train-whistle");
        train.Leave();
        yield return OreTrain.DriveTime;
        step++;
        train.Columns = Order.Solved.Rows;
        selector.Clear();
        PlaySound("train-whistle");
        train.Arrive();
        yield return OreTrain.DriveTime;
    }

    /// <summary>A right first block stays marked and counts. After a mistake the child takes other ores for the same sum.</summary>
    private void FixFirstBlock(bool isRight)
    {
        foreach (var ore in selector.list_Selected)
            if (isRight)
                ore.Fix();
            else
                ore.Mark(false);
        selector.Clear();
        if (isRight)
            step++;
    }

    private IEnumerator<Wait> RunColor(Color color)
    {
        yield return question_Object.Object.ColorTo(color, ColorTime);
        yield return Rest;
    }
}
