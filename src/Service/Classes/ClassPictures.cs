using Tolvik.Engine;

namespace Tolvik.Service.Classes;

/// <summary>The pictures of test questions, in a folder beside the teacher's file.</summary>
sealed class ClassPictures(string dataFolder)
{
    public const string Folder = "pictures", Route = "/class-pictures/";

    /// <summary>The value names a picture, and is no text to show.</summary>
    public static bool IsMeant(string value) =>
        value.EndsWith(".png", StringComparison.OrdinalIgnoreCase) || value.EndsWith(".jpg", StringComparison.OrdinalIgnoreCase);

    /// <summary>Whether the name stays inside the folder on every system.</summary>
    public static bool IsPlainName(string name) => !name.Any(c => c is '/' or '\\' or ':' || char.IsControl(c));

    /// <summary>A value as the game gets it: a picture by its address, a text as it stands.</summary>
    public static string Sent(string value, string origin) => IsMeant(value) ? origin + Route + Uri.EscapeDataString(value) : value;

    public bool Has(string name) => Read(name) is not null;

    public Task Serve(HttpContext context)
    {
        if (Read(context.Request.RouteValues["name"] as string ?? "") is not var (content, type))
        {
            context.Response.StatusCode = StatusCodes.Status404NotFound;
            return Task.CompletedTask;
        }
        (context.Response.ContentType, context.Response.ContentLength) = (type, content.Length);
        return context.Response.Body.WriteAsync(content, 0, content.Length);
    }

    /// <summary>Null for all but a picture that lies in the folder.</summary>
    private (byte[] Content, string Type)? Read(string name)
    {
        try
        {
            return (IsMeant(name) && IsPlainName(name) ? File.ReadAllBytes(Path.Join(dataFolder, Folder, name)) : []) switch
            {
                [0x89, (byte)'P', (byte)'N', (byte)'G', ..] png => (png, "image/png"),
                [0xFF, 0xD8, 0xFF, ..] jpeg => (jpeg, "image/jpeg"),
                _ => null,
            };
        }
        catch (Exception refused) when (SafeFile.IsRefusal(refused))
        {
            return null;
        }
    }
}
