using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade1.SpyDrop;

public sealed class JsonResponse_P215 : JsonResponse<ResponseData_P215>;

public sealed class ResponseData_P215 : ResponseData<ResponseQuestion_P215>;

/// <summary>The answer is the rope length in case lengths, 1 to 10.</summary>
public sealed class ResponseQuestion_P215 : ResponseQuestion;
