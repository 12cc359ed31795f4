using System.Text.Json.Serialization;

namespace Tolvik.Game.Core;

/// <summary>The players that a test of device files writes.</summary>
public class Save
{
    public List<userprofile> profiles = [];
}

#pragma warning disable CS8981 // Lower-case like the records of the service.
public class userprofile(string userName, string password, bool remember)
#pragma warning restore CS8981
{
    public string userName = userName;

    /// <summary>Stays in memory.</summary>
    [JsonIgnore]
    public string password = password;
    public bool remember = remember;
}
