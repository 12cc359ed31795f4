using Tolvik.Game.Framework;

namespace Tolvik.Game.Core;

/// <summary>The user map in its newer shape: the same content as <see cref="Contract.UserMap"/> in three replies, one grade at a time.</summary>
public static class UserMapV4
{
    public class UserMapResponse_UserProfile : WWWProcessor.ServerResponse
    {
        public string? username { get; set; }
        public UserMapResponse_UserProfile_Profile? profile { get; set; }
    }

    public class UserMapResponse_GradePlanets : WWWProcessor.ServerResponse
    {
        public string? username { get; set; }
        public UserMapResponse_GradePlanets_SystemPlanet? system_planet { get; set; }
    }

    public class UserMapResponse_AllGamePercentile : WWWProcessor.ServerResponse
    {
        public string? username { get; set; }
        public PercentileCalculator.PercentileInfo[]? percentile_for_all_games { get; set; }
    }

    public class UserMapResponse_UserProfile_Profile
    {
        public string? first_name { get; set; }
        public string? initial { get; set; }
        public string? grade { get; set; }
        public string? age { get; set; }
        public string? user_role { get; set; }
        public UserMapResponse_UserProfile_Profile_Avatar? avatar { get; set; }
        public int total_best_stars { get; set; }
        public int total_best_score { get; set; }
        public string? total_play_time { get; set; }
        public string? last_login { get; set; }
        public int coin { get; set; }
        public bool has_crown { get; set; }
        public UserMapResponse_UserProfile_Profile_DailyMissions[]? daily_missions { get; set; }
    }

    public class UserMapResponse_UserProfile_Profile_Avatar
    {
        public int id { get; set; }
        public string? name { get; set; }
        public string? file { get; set; }
    }

    public class UserMapResponse_UserProfile_Profile_DailyMissions
    {
        public int planet_id { get; set; }
        public string? game_name { get; set; }
        public int coins { get; set; }
        public int number_of_stars_obtained { get; set; }
        public int is_completed { get; set; }
    }

    public class UserMapResponse_GradePlanets_SystemPlanet
    {
        public string? grade { get; set; }
        public List<UserMapResponse_GradePlanets_SystemPlanet_Info>? system_planet { get; set; }
    }

    public class UserMapResponse_GradePlanets_SystemPlanet_Info
    {
        public string? system_id { get; set; }
        public string? name { get; set; }
        public List<UserMapResponse_GradePlanets_SystemPlanet_Info_Subsystem>? subsystem { get; set; }
    }

    public class UserMapResponse_GradePlanets_SystemPlanet_Info_Subsystem
    {
        public string? subsystem_id { get; set; }
        public string? subsystem_name { get; set; }
        public List<UserMapResponse_GradePlanets_SystemPlanet_Info_Subsystem_Planet>? planet { get; set; }
    }

    public class UserMapResponse_GradePlanets_SystemPlanet_Info_Subsystem_Planet
    {
        public string? planet_id { get; set; }
        public string? name { get; set; }
        public string? description { get; set; }
        public string? star { get; set; }
        public int enable { get; set; }
        public int playable { get; set; }
        public SystemPlanetResultProgress? result_progress { get; set; }
    }

    public class SystemPlanetResultProgress
    {
        public int best_stars { get; set; }
        public int best_score { get; set; }
    }
}
