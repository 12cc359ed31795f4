using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Menus;

/// <summary>The quest's spoken lines as clips, since its screens wait for their lengths.</summary>
static class QuestVoice
{
    /// <summary>Null where nobody has spoken it; the log then says what is missing.</summary>
    public static AudioClip? Line(string text) => Narrator.Knows(text) ? Resources.Sound("VoiceOver/us/us_Game_" + Narrator.ClipOf(text)) : null;
}
