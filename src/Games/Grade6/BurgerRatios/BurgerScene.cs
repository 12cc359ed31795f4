using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade6.BurgerRatios;

[Planet("153", GameBuild.Adaptive, typeof(GameManager_P153_AL))]
[Planet("153", GameBuild.First, typeof(P11_GameManagerScript))]
[Planet("154", GameBuild.First, typeof(P11_GameManagerScript))]
[Planet("173", GameBuild.First, typeof(P11_GameManagerScript))]
[Planet("174", GameBuild.First, typeof(P11_GameManagerScript))]
[Planet("175", GameBuild.First, typeof(P11_GameManagerScript))]
[Planet("176", GameBuild.First, typeof(P11_GameManagerScript))]
[Planet("183", GameBuild.First, typeof(P11_GameManagerScript))]
sealed class BurgerScene : BurgerStage<BurgerGame>
{
    protected override string Planet => Attribute.Id;

    /// <summary>The menu opens the adaptive build where there is one.</summary>
    private bool IsForMenu => Attribute.Build == GameBuild.Adaptive || Planet != "153";

    protected override void Build(BurgerGame game)
    {
        base.Build(game);
        if (game is P11_GameManagerScript first)
            Kitchen(first, isTimed: Planet is not ("153" or "154"));
        if (IsForMenu)
            Coach(game);
    }
}
