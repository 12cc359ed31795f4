using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Screens.DevTools.MockLogins;

/// <summary>
/// An account for trying out the mock logins; it exists nowhere else. Passcodes and passwords are in the secrets file.
/// </summary>
sealed record MockAccount(string Name, string Passcode)
{
    public static readonly string[] Names = ["Tester11", "Tester22", "Tester33", "Tester44"];

    public string Login => Name.ToLowerInvariant();

    public bool IsRemembered
    {
        get => StoredSettings.GetText("_test" + Login) == "true";
        set => StoredSettings.SetText("_test" + Login, value ? "true" : "false");
    }

    public static MockAccount[] LoadAll()
    {
        var passcodes = Installation.ToolSecrets("123456789", 4, [.. Names.Select(static name => "mock_passcode_" + name[^2..])]);
        return [.. Names.Zip(passcodes, static (name, passcode) => new MockAccount(name, passcode))];
    }
}
