namespace Tolvik.Games.Grade3.HexagonEquations.Demo;

/// <summary>What the event's service answers to a kiosk. The game reads the questions from the same text.</summary>
public sealed class JsonResponseP119_Demo_FullDetail
{
    /// <summary>"success" when all is well.</summary>
    public string? status { get; set; }
    public JsonResponseP119_Demo_FullDetail_data? data { get; set; }
}

public sealed class JsonResponseP119_Demo_FullDetail_data
{
    public List<ResponseQuestion_P119>? questions { get; set; }

    /// <summary>Best first.</summary>
    public List<JsonResponseP119_Demo_UserDetail>? top_players { get; set; }

    /// <summary>The id for the next player.</summary>
    public int current_player_id { get; set; }
}

/// <summary>A player of the event, in the order in which this is sent and kept.</summary>
public sealed class JsonResponseP119_Demo_UserDetail
{
    public string? user_id { get; set; }
    public string? name { get; set; }
    public string? email { get; set; }
    public string? score { get; set; }

    /// <summary>The company at a business event.</summary>
    public string? school { get; set; }
    public string? state { get; set; }
    public string? phone { get; set; }
}

public sealed class LeaderBoard_Data
{
    public string? status { get; set; }
    public LeaderBoard_List? data { get; set; }
}

public sealed class LeaderBoard_List
{
    /// <summary>In the service's order.</summary>
    public List<JsonResponseP119_Demo_UserDetail>? leader_board { get; set; }
}
