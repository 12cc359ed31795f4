using Tolvik.Engine;

namespace Tolvik.Games.Grade1.BreakingTens;

// The other team drives onto the parked cars.
public sealed partial class GameManager_P218
{
    /// <summary>How far from its bay a car begins its charge.</summary>
    private const float RunUp = 1200;

    private IEnumerator<Wait> RunBreaking()
    {
        var spare = Waiting.ToArray();
        foreach (var car in spare)
        {
            car.CanBeDragged = false;
            car.Pose("Leave");
        }
        task.ShowTerm(Layout.SetsAnswer ? "How many are left?" : "Find the missing number");
        Highlight(SetLabel);
        inputgroup.MoveTo(0, 0, Slide, Ease.Out);
        teamlogoB.MoveTo(-SideOfA * LogoX, LogoY, Slide, Ease.Out);
        subtract.MoveTo(0, SignY, Slide, Ease.Out);
        PlaySound("whoosh");
        yield return Slide;
        foreach (var car in spare)
            car.Object.Hide();
        var breakers = Layout.SetsAnswer ? Asked.Taken / 10 : 0;
        if (breakers == 0)
            yield break;
        foreach (var (car, bay) in Others.Zip(fixedcarpos).Take(breakers))
        {
            car.Object.MoveTo(bay.X - RunUp, bay.Y, 0);
            car.Object.MoveTo(bay.X, bay.Y, Slide, Ease.Out);
            car.Pose("Charge");
        }
        PlaySound("engine");
        yield return Slide;
        ShowOthers(breakers);
        PlaySound("hit");
    }

    /// <summary>Shows this many cars of the other team in the bays. Where two share a bay, the one that takes away is on top.</summary>
    private void ShowOthers(int count)
    {
        foreach (var (bay, car) in Others.Index())
        {
            car.Object.MoveTo(fixedcarpos[bay].X, fixedcarpos[bay].Y, 0);
            var isBroken = bay < count && bay < parked.Count;
            if (bay < count)
                Stand(car, isBroken);
            else
                car.Object.Hide();
            if (bay < parked.Count)
                Stand(parked[bay], isBroken);
        }
    }

    private static void Stand(CrashTenDrag car, bool isBroken) => car.Pose(!isBroken ? "Stand" : car.TeamA ? "Crushed" : "OnTop");

    private IEnumerable<CrashTenDrag> Unbroken()
    {
        var others = Others.FindAll(car => car.Object.Active);
        return parked.Skip(others.Count).Concat(others.Skip(parked.Count));
    }
}
