namespace Tolvik.Games.Grade2.SandBuilder;

public sealed class P02_GameManager_107 : PlainSandGame
{
    protected override float FallSeconds => 2;
}
