using System.Globalization;

namespace Tolvik.Service.Http;

static class Times
{
    /// <summary>As the game reads a date: in UTC, without saying so.</summary>
    public static string Sent(this DateTimeOffset time) => time.UtcDateTime.ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture);
}
