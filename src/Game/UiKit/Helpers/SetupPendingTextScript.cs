using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Game.UiKit;

/// <summary>Sees to it that there is a file for results that wait for the service. One that is there keeps what it holds.</summary>
public sealed class SetupPendingTextScript : Behaviour
{
    protected override void Start() => GameSetting.CreateEmptyPendingPostTXT();
}
