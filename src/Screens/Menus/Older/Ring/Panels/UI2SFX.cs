using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Menus.Older.Ring;

/// <summary>The ring menu's sounds, on its hub.</summary>
public sealed class UI2SFX : Behaviour
{
    public AudioClip? swipeClip, confirmClip, selectClip, subButtonClip, cancelButton;
    public AudioSource a;

    public bool isPlayingClip => a.IsSounding;

    public void PlaySwipeClip() => Play(swipeClip);

    public void PlayConfirmClip() => Play(confirmClip);

    public void PlaySelectClip() => Play(selectClip);

    public void PlaySubButtonClip() => Play(subButtonClip);

    public void PlayCancelButtonClip() => Play(cancelButton);

    private void Play(AudioClip? clip)
    {
        if (clip is null)
            GameLog.Debug("Assign an audio clip in the inspector");
        else
            a.PlayOneShot(clip);
    }
}

/// <summary>Plays its tunes one after the other, as loud as the player wants music to be.</summary>
public sealed class UI2BgMusic : Behaviour
{
    public AudioClip[] bgMusic = [];

    public float volume = 0.6f;

    public bool loopOneMusic, randomPlay;

    /// <summary>The tune that comes next.</summary>
    public int musicIndex;

    [NotCopied] public AudioSource? backgroundMusicSource;

    protected override void Start()
    {
        if (bgMusic.Length == 0)
            return;
        backgroundMusicSource = new SceneObject("audio", Object).Add<AudioSource>().Follows(AudioSettingType.BACKGROUND_MUSIC, volume);
        PlayNext();
    }

    protected override void Update()
    {
        if (backgroundMusicSource is not { } source)
            return;
        source.Loop = loopOneMusic;
        if (!source.IsPlaying)
            PlayNext();
    }

    private void PlayNext()
    {
        musicIndex = randomPlay ? GameRandom.Range(0, bgMusic.Length) : musicIndex % bgMusic.Length;
        backgroundMusicSource!.Loop = loopOneMusic;
        backgroundMusicSource.Play(bgMusic[musicIndex++]);
    }
}

/// <summary>A button that does no more than sound.</summary>
public sealed class PlaySFXButton : Behaviour
{
    public UI2SFX sfx;

    public void OnClick() => sfx.PlayCancelButtonClip();
}

/// <summary>Leads out of the menu; so does the back key.</summary>
public sealed class BackBtnUI2 : RingPiece
{
    public string sceneToLoad = "";

    public void OnClick()
    {
        Sounds?.PlaySubButtonClip();
        LoadScene();
    }

    public void LoadScene()
    {
        if (objr.isLeaving)
            return;
        objr.isLeaving = true;
        objr.planetsRing.Hide();
        RingRoad.Open(sceneToLoad);
    }

    protected override void Update()
    {
        if (Keys.Pressed(Key.Escape))
            LoadScene();
    }
}
