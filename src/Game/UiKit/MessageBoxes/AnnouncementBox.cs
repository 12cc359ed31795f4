/*
 * Opens message boxes whose picture follows a numeric announcement type. The methods for 2D, 3D
 * and universal boxes each choose a template and go through the private overload, which adds the
 * usual heights and offset, to the public one. That one has GameMessageBox build the box, fits its
 * height to the message and lets the AnnouncementBox found on it choose the picture.
 */
using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

/// <summary>A message box with a large picture for the kind of news that it brings.</summary>
public sealed class AnnouncementBox : Behaviour
{
    public Sprite messageTypeIcon;
    public MessageTypeIconData[] iconDataList = [];

    [CopiedWithOwner]
    public sealed class MessageTypeIconData
    {
        public int iconTypeId;
        public string iconSpritePath = "";
    }

    public static GameMessageBox ShowAnnouncementBox2D(int announcementType, string title, string message, params GameMessageBox.OnClickCallback?[] callbacks) =>
        ShowAnnouncementBox("Prefabs/AnnouncementBox_2D", announcementType, title, message, callbacks);

    public static GameMessageBox ShowAnnouncementBox3D(int announcementType, string title, string message, params GameMessageBox.OnClickCallback?[] callbacks) =>
        ShowAnnouncementBox("Prefabs/AnnouncementBox_3D", announcementType, title, message, callbacks);

    public static GameMessageBox ShowAnnouncementBoxUniversal(int announcementType, string title, string message, params GameMessageBox.OnClickCallback?[] callbacks)
    {
        var box = ShowAnnouncementBox("Prefabs/AnnouncementBox_Universal", announcementType, title, message, callbacks);
        // Only a three-dimensional game gets a new depth here; otherwise the call returns at once.
        // It follows the placing of the panel, which writes a z of its own.
        box.StepInFront();
        return box;
    }

    public static GameMessageBox ShowAnnouncementBox(
        string templatePath, int extraHeightForBoxResizingBasedOnMessage, int maximumBoxHeight,
        int announcementType, string title, string message, params GameMessageBox.OnClickCallback?[] callbacks)
    {
        // The text has to be in the label before the height is fitted, because the fitting reads
        // the label's height.
        var box = GameMessageBox.ShowMessageBox(templatePath, title, message, callbacks)
            .SetAutoHeightBasedOnMessage(extraHeightForBoxResizingBasedOnMessage, maximumBoxHeight);
        // A template without this behaviour still gives a working box, only with no picture chosen
        // by type.
        box.Object.Find<AnnouncementBox>()?.SetUp(announcementType);
        return box;
    }

    /// <summary>A kind without a picture of its own keeps the template's.</summary>
    public void SetUp(int announcementType)
    {
        if (GetIconData(announcementType) is not { } icon)
            return;
        messageTypeIcon.Use(icon.iconSpritePath);
        // The size is taken after the picture is set, so that it belongs to the new one.
        messageTypeIcon.UseNaturalSize();
    }

    /// <summary>
    /// The first entry wins where two share an id, and null means that none has it.
    /// </summary>
    public MessageTypeIconData? GetIconData(int typeId) => Array.Find(iconDataList, icon => icon.iconTypeId == typeId);

    /// <summary>
    /// With 1270 extra and a limit of 1720, a message 300 high makes a box of 1570. Above 450 the
    /// box stays at 1720, and the label is held to 450 with its text shrunk.
    /// </summary>
    private static GameMessageBox ShowAnnouncementBox(
        string templatePath, int announcementType, string title, string message, GameMessageBox.OnClickCallback?[] callbacks) =>
        ShowAnnouncementBox(templatePath, 1270, 1720, announcementType, title, message, callbacks).SetLocalPosition(new(0, 15, 0));
}
