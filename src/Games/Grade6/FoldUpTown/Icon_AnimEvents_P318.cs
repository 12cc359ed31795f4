using Tolvik.Engine;

namespace Tolvik.Games.Grade6.FoldUpTown;

/// <summary>The architect's sounds, which his clips call.</summary>
public sealed class Icon_AnimEvents_P318 : Behaviour
{
    public NetsGame manager;

    public void Audio_Whoosh() => manager.PlaySound("whoosh");

    public void Audio_Hello() => manager.PlaySound("nets/hello");

    public void Audio_Yay() => manager.PlaySound("cheer");

    public void Audio_Nay() => manager.PlaySound("nets/nay");
}
