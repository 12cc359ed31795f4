/*
 * Reads the stored Christmas flag when a scene starts and switches the scene's snow, panel, Santa,
 * hat and music to match. The two behaviours work apart from each other and share only
 * ChristmasSetting.ReadFlag; each keeps the number it read in a public field. The flag is read in
 * Start alone, so a later change of it shows only when a new instance starts.
 */
using Mirell.GameObjectExtensions;
using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

/// <summary>Dresses a scene for Christmas once the family has shared the game. Dates play no part.</summary>
public sealed class PMChristmasSetting : Behaviour
{
    public SceneObject? feedbackSnowSpriteObject, christmasThemePanel;
    public SnowGenerator? snowParent;
    public SantanClauseMovement? santanClauseScriptObject;
    [NotCopied] public int dataIsSharedForChristmas;

    protected override void Start()
    {
        dataIsSharedForChristmas = ChristmasSetting.ReadFlag();
        // Only 1 means Christmas; 0 or another number leaves the scene plain.
        var isChristmas = dataIsSharedForChristmas == 1;
        feedbackSnowSpriteObject.SetActive_MRL(isChristmas);
        // Needed in a plain scene too: the call hides Santa and his trail and clears isMoving,
        // which a scene may have set.
        if (!isChristmas)
            santanClauseScriptObject?.SetSantanClauseOnOff(false);
        christmasThemePanel.SetActive_MRL(isChristmas);
        if (!isChristmas)
            return;
        snowParent?.SetupSnowGenerator(true);
        santanClauseScriptObject?.SetSantanClauseOnOff(true);
    }
}

/// <inheritdoc cref="PMChristmasSetting"/>
public sealed class CDChristmasSetting : Behaviour
{
    public SceneObject? feedbackSnowSpriteObject, christmasThemePanel;
    public SnowGenerator? snowParent;
    public SceneObject? christmasHatSpriteObject;

    /// <summary>The usual music, and that of Christmas.</summary>
    public SceneObject? bgmAudioSource, christmasAudioSource;
    [NotCopied] public int dataIsSharedForChristmas;

    protected override void Start()
    {
        dataIsSharedForChristmas = ChristmasSetting.ReadFlag();
        var isChristmas = dataIsSharedForChristmas == 1;
        feedbackSnowSpriteObject.SetActive_MRL(isChristmas);
        christmasThemePanel.SetActive_MRL(isChristmas);
        christmasHatSpriteObject.SetActive_MRL(isChristmas);
        christmasAudioSource.SetActive_MRL(isChristmas);
        // Takes the opposite value, so one music object goes off as the other comes on.
        bgmAudioSource.SetActive_MRL(!isChristmas);
        if (isChristmas)
            snowParent?.SetupSnowGenerator(true);
    }
}
