using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Kindergarten.CountingSnake;

/// <summary>The game that the quest map's alarm calls to.</summary>
[Scene(QuestScenes.Game)]
sealed class QuestScene : BoardScene<P30_GameManager_300_Proto>
{
    protected override void Build(P30_GameManager_300_Proto game)
    {
        const int corner = 450, size = 140;
        base.Build(game);
        (game.planetID, game.isLinearTutorial) = ("300", true);
        game.prototypeResultPage = Templates.Make<QuestEnd>(QuestEnd.Template, Here);
        IconButton("to the map", -corner, -870, Icon.Back, size).Calls(game.ClickBackPrototypeButton);
        if (Installation.IsDevelopment)
            IconButton("end", corner, -870, Icon.FastForward, size).Calls(game.OnClickFastEndButton);
    }
}
