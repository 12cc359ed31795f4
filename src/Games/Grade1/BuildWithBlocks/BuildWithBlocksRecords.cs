using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade1.BuildWithBlocks;

public sealed class JsonResponse_P315 : JsonResponse<ResponseData_P315>;

public sealed class ResponseData_P315 : ResponseData<ResponseQuestion_P315>;

/// <summary>The question lists as many solids as its level, for example "Cone, Cube, Cuboid".</summary>
public sealed class ResponseQuestion_P315 : ResponseQuestion;
