using Tolvik.Engine;
using static Tolvik.Screens.Hub.MissionState;

namespace Tolvik.Screens.Hub;

/// <summary>A panel on which a route leads from the first planet over the second to a reward.</summary>
public abstract class MissionRoute : MissionPanel
{
    public const string FillRoute = "FillRoute";

    /// <summary>Seconds from the end of the panel's growing to the news.</summary>
    protected const float Breath = 0.3f;

    public Label planetgamename1, planetgamename2;
    public SceneObject planet1glow, planet2glow, planet3glow;
    public ScaleTween reward1scale, reward2scale, reward3scale;

    /// <summary>A segment is filled when it has its whole width.</summary>
    public List<Animator> route1 = [], route2 = [];

    private bool fillroute1, fillroute2;

    protected bool IsRoute1Due => fillroute1 && !IsFilled(route1);

    protected bool IsRoute2Due => fillroute2 && !IsFilled(route2);

    /// <summary>Puts a tween at its end or its start without playing it.</summary>
    protected static void Put(Tween tween, bool atEnd)
    {
        tween.Reset();
        if (atEnd)
            tween.Forward().Finish();
    }

    protected static IEnumerator<Wait> Fill(List<Animator> route, float secondsEach)
    {
        foreach (var segment in route)
        {
            segment.Play(FillRoute, 0);
            yield return secondsEach;
        }
    }

    /// <summary>Routes and rewards stand as they were last seen; the glow is at what comes next.</summary>
    protected void Lay(MissionState state, string gamename1, string gamename2)
    {
        planetgamename1.ShowTerm(gamename1);
        planetgamename2.ShowTerm(gamename2);
        setplanetA();
        setplanetB();
        var (seen, reached) = state switch
        {
            FirstNew => (0, 1), BothNew => (0, 2), FirstDone => (1, 1), SecondNew => (1, 2), AllDone => (2, 2), _ => (0, 0),
        };
        (fillroute1, fillroute2) = (seen < 1 && reached >= 1, seen < 2 && reached >= 2);
        (planet1glow.Active, planet2glow.Active, planet3glow.Active) = (reached == 0, reached == 1, reached == 2);
        Put(reward1scale, seen == 0);
        Put(reward2scale, seen == 1);
        Put(reward3scale, seen == 2);
        route1.ForEach(segment => segment.Object.LocalScale = new(seen >= 1 ? 1 : 0, 1, 1));
        route2.ForEach(segment => segment.Object.LocalScale = new(seen >= 2 ? 1 : 0, 1, 1));
        if (fillroute1)
            iscompleted1 = 1;
        if (fillroute2)
            iscompleted2 = 1;
    }

    private static bool IsFilled(List<Animator> route) => route[0].Object.LocalScale.X == 1;
}
