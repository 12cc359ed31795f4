namespace Tolvik.Games.Kindergarten.TenFrames;

static class CellSounds
{
    public const string Appear = "cells/appear", Disappear = "cells/disappear", Jiggle = "cells/jiggle", Evolve = "cells/evolve";
    public const string Hatch = "crack", MonsterYay = "cells/yay", MonsterNay = "cells/nay";
}
