using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Screens.Menus;

// What the title tells the flight, and the flight remembers between two visits.
public sealed partial class SystemMenuV4 : Behaviour
{
    public enum Gender { None, Male, Female }

    private sealed class Notes
    {
        public bool ShowsIntro;
        public Vector3 ShipPosition = new(0, -2500, 0);
        public string Name = "";
        public Gender Gender;
        public int ShipType;
    }

    private static readonly Shared<Notes> Kept = new(() => new());

    private static Notes Now => Kept.Value;

    /// <summary>The next visit begins with the intro.</summary>
    public static bool showIntroCutscenes { get => Now.ShowsIntro; set => Now.ShowsIntro = value; }

    public static Vector3 playerShipLastPosition { get => Now.ShipPosition; set => Now.ShipPosition = value; }

    public static string stringPlayerName { get => Now.Name; set => Now.Name = value; }

    public static Gender playerGender { get => Now.Gender; set => Now.Gender = value; }

    public static int playerShipType { get => Now.ShipType; set => Now.ShipType = value; }
}
