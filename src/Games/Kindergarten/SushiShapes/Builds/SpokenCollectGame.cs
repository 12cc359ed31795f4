using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.SushiShapes;

/// <summary>The adaptive kindergarten builds: they greet the child, go by her level, and have a chef for each.</summary>
public abstract class SpokenCollectGame : CollectGame
{
    private bool isIntro = true;

    protected abstract string Greeting { get; }

    protected override Entrance Entrance => new(0.5f, 0.1f, 1.3f);

    protected override int BoardLevel => CurrentLevel;

    protected override bool PanelShowsOthers => false;

    public override string[] SpokenOrder()
    {
        string[] lines = isIntro && TimesAsked == 1 ? [Greeting, .. base.SpokenOrder()] : base.SpokenOrder();
        isIntro = false;
        return lines;
    }
}

public sealed class P01_Dorivudizu_K_502_ScriptManager_Proto : SpokenCollectGame
{
    private const float EmptyBoardTime = 0.1f;

    protected override string Greeting => "Welcome to the sushi bar!";

    protected override IEnumerator<Wait> ResetQuestion()
    {
        ClearAway();
        yield return EmptyBoardTime;
        yield return Wait.For(base.ResetQuestion());
    }
}

public sealed class P01_Dorivudizu_K_503_ScriptManager_Proto : SpokenCollectGame
{
    protected override string Greeting => "Our guests are hungry!";
}
