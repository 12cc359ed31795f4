namespace Tolvik.Pack;

/// <summary>Packs the pictures that the lists name. Each line gives a name and a sign, whose picture it takes.</summary>
public static class Pictures
{
    public const string Folder = "pictures";

    private const string Package = "@lobehub/fluent-emoji-3d";

    public static void Pack(Lists lists, Packages? packages, Output output)
    {
        foreach (var (list, name, sign) in lists.Lines(Folder))
            if (packages == null)
                output.StandIn(name, 256, 256);
            else if (FindFile(packages, sign) is { } file)
                output.Copy(name + ".webp", file);
            else
                output.Complain(list, $"there is no picture of {sign} for \"{name}\".");
    }

    /// <summary>Files are named by the sign's code points. Some carry a mark that asks for colour, which may be typed or not.</summary>
    public static string? FindFile(Packages packages, string sign)
    {
        const string colour = "-fe0f";
        var code = string.Join('-', sign.EnumerateRunes().Select(rune => rune.Value.ToString("x4")));
        return new[] { code, code.Replace(colour, ""), code + colour }
            .Select(name => packages.File(Package, $"assets/{name}.webp")).FirstOrDefault(File.Exists);
    }
}

/// <summary>Packs the typefaces of the game, with their licences.</summary>
public static class Letters
{
    public const string Chinese = "@expo-google-fonts/noto-sans-sc", ChineseLicence = "licences/letters-chinese.txt";

    public const string Package = "@expo-google-fonts/fredoka";

    private const string Italics = "@expo-google-fonts/lora";

    public static void Pack(Packages? packages, Output output)
    {
        if (packages == null)
            return;
        foreach (var (weight, folder) in new[] { ("Regular", "400Regular"), ("Medium", "500Medium"), ("SemiBold", "600SemiBold"), ("Bold", "700Bold") })
            output.Copy($"fonts/Fredoka-{weight}.ttf", packages.File(Package, $"{folder}/Fredoka_{folder}.ttf"));
        output.Copy("licences/letters.txt", packages.File(Package, "LICENSE_FONT"));
        output.Copy("fonts/LoraItalic-Bold.ttf", packages.File(Italics, "700Bold_Italic/Lora_700Bold_Italic.ttf"));
        output.Copy("licences/italic-letters.txt", packages.File(Italics, "LICENSE_FONT"));
        // These letters lie in a bundle, but their notice is shown before that is opened.
        output.Copy(ChineseLicence, packages.File(Chinese, "LICENSE_FONT"));
    }
}
