/*
 * Keeps what the player has chosen on the wheels for age, picture and the two halves of the
 * nickname. The zones behind the wheels call detectedString with each entry that comes to the
 * middle, and the last report counts. SetUpWheels fills in the words, listens to the wheels and
 * spins a first random name. While a wheel is dragged the next buttons are off, and DragEnd turns
 * them on again and refreshes the name.
 */
using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;

namespace Tolvik.Screens.Hub;

// The four wheels, and what their zones report.
public sealed partial class GameManagerAvatar
{
    public const int WordGap = 80;
    public const float gridCellWidth = 265;

    public ScrollView scrollViewAgeObj, scrollViewAvatarObj, scrollViewFirstName, scrollViewLastName;
    public LabelDetector firstNameDetector, lastNameDetector;

    /// <summary>Each is named by its word's position, from 1.</summary>
    public Label[] firstNameObjArr, lastNameObjArr;
    public Label lblNameTitle;
    public Sprite imgCircle;

    /// <summary>
    /// These hold until a zone reports something else. They are the names of entries, and for the
    /// nicknames that means positions from 1, not words.
    /// </summary>
    private string avatarId = "4", nickname1Id = "1", nickname2Id = "1", ageStr = "5";
    private Vector3 firstNameOriPos, lastNameOriPos;

    private string Nickname => PlayerNames.Shown($"{firstNameDetector.detectedString} {lastNameDetector.detectedString}");

    /// <summary>The picture that the menu will show for the id; the fourth for an id that has none.</summary>
    public static Picture PictureOf(string avatarId, float size) =>
        AvatarPictures.Of(int.TryParse(avatarId, out var id) && id is >= 1 and <= AvatarPictures.Count ? id : 4, size);

    /// <summary>
    /// The resting places are read before the first spin, because every later spin is measured from
    /// them. Read afterwards, they would drift with each throw of the die.
    /// </summary>
    private IEnumerator<Wait> SetUpWheels()
    {
        Fill(firstNameObjArr, NicknameWords.First);
        Fill(lastNameObjArr, NicknameWords.Second);
        (firstNameOriPos, lastNameOriPos) = (scrollViewFirstName.Object.LocalPosition, scrollViewLastName.Object.LocalPosition);
        yield return 0.3f;
        foreach (var wheel in (ScrollView[])[scrollViewAgeObj, scrollViewAvatarObj, scrollViewFirstName, scrollViewLastName])
        {
            wheel.DragStarted.Add(() => AllowNext(false));
            wheel.Stopped.Add(DragEnd);
        }
        yield return 0.5f;
        generateRandomName();
    }

    private static void Fill(Label[] entries, IReadOnlyList<string> words)
    {
        // Zip ends with the shorter list, so a surplus entry keeps its text and a surplus word is
        // dropped.
        foreach (var (entry, word) in entries.Zip(words))
            entry.Text = PlayerNames.Word(word);
    }

    public void detectedString(string type, string detectedStr)
    {
        switch (type)
        {
            case "age": ageStr = detectedStr; break;
            case "avatarID": (avatarId, imgCircle.Picture) = (detectedStr, PictureOf(detectedStr, imgCircle.Width)); break;
            case "nick1": nickname1Id = detectedStr; break;
            case "nick2": nickname2Id = detectedStr; break;
        }
    }

    public void generateRandomName()
    {
        Spin(scrollViewFirstName, firstNameOriPos, firstNameObjArr.Length);
        Spin(scrollViewLastName, lastNameOriPos, lastNameObjArr.Length);
        // Gives the springs a second to carry the words past the zones before the name is read
        // from them.
        After(1, DragEnd);

        static void Spin(ScrollView wheel, Vector3 rest, int words)
        {
            // The offset is a whole number of word steps, so that a word and not a gap comes to
            // rest in the middle. Nine words give a half of 4, and the wheel moves at most 4 × 80
            // = 320 up or down.
            var half = (words - 1) / 2;
            wheel.Object.SpringTo(new(rest.X, rest.Y + WordGap * GameRandom.Range(-half, half), 0), 5);
        }
    }

    private void DragEnd()
    {
        // One wheel at rest is not enough: while another is still held, its own stop will call
        // this again.
        if (scrollViewAgeObj.IsDragging || scrollViewAvatarObj.IsDragging || scrollViewFirstName.IsDragging || scrollViewLastName.IsDragging)
            return;
        GameLog.Debug("Drag Fin");
        AllowNext(true);
        GameLog.Debug($"{firstNameDetector.detectedString} {lastNameDetector.detectedString}");
        lblNameTitle.Text = Nickname;
    }
}
