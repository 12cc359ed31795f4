using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using static Tolvik.Game.Core.WWWProcessor;

namespace Tolvik.Screens.Multiplayer;

/// <summary>
/// The duel: two children, or one and a robot, each whack the mole with the right answer. Ten right answers win. The games
/// share nothing but the two flags and the calls for the beginning and the end. Whoever comes without a room plays a robot.
/// </summary>
public sealed partial class WhackAMoleGameManager : RoomBehaviour, IAsks, IPlaysOffline
{
    /// <summary>The flags below "Rooms/": that of the room's master, and the other one.</summary>
    public const string MasterFlag = "Flag Player1", OtherFlag = "Flag Player2";

    /// <summary>Seconds for which somebody who is ready waits for the other child.</summary>
    private const float Patience = 30;

    public networkmanager roomManager;
    public SceneObject lounge, readyPanel, waitOpponentPanel, gamePanel, resultPanel;
    public ScaleTween circletweenscale;

    /// <summary>Both stand in the lounge, before the duel and after it.</summary>
    public TolvikMulti_ZivoreroParts playerzivorero, opponentzivorero;
    public SceneObject robotMarks;

    public SceneObject flagparent, startflag;
    public int flagBarWidth;

    /// <summary>Says that a robot has taken a child's place.</summary>
    public SceneObject takeoverNotice;
    public ConfirmationDialogBox leaveDialog;
    public Narrator narrator;
    public AudioSource sfxAudioSource;
    public AudioClip readyCountdownAudio, yayAudio, booAudio, explosionAudio, optionInAudio, hittingAudio, victoryAudio, defeatedAudio;

    /// <summary>The other racer is a robot.</summary>
    [NotCopied] public bool isSinglePlayerMode;

    private ZivoreroOutfit player, opponent = ZivoreroOutfit.OfAvatar(AvatarPictures.Usual);
    private string? duel;
    private Queue<DuelQuestion> easySums = new();

    /// <summary>The name of the robot that races in place of a child.</summary>
    private string? robot;
    private bool isHost, hadOpponent, firstsetup, setupagain, hasBegun, hasEnded, isLeaving;
    private float waited, widthPerJump;

    /// <summary>As the service knows the other child, or the robot's.</summary>
    private string otherName
    {
        get;
        set => resultOpponentNameLabel.Text = (field = value) == robot ? DuelRobot.Shown(value) : PlayerNames.Shown(value);
    } = "";

    /// <summary>The own flag and the other one, as soon as this child is ready.</summary>
    public OptionAndFlagScript? flagPlayerScript { get; private set; }

    public OptionAndFlagScript? flag3Script { get; private set; }

    public int currentGrade { get; private set; }

    public bool IsTutorial => false;

    protected override void OnCreated()
    {
        var profile = UserProfileManager.GetCurrentLoggedInUserMap()?.data?.profile;
        currentGrade = DuelRules.GradeOf(profile?.grade);
        if (profile?.grade is "K" or "k" or "0")
            easySums = new(DuelQuestion.SmallestFirst());
        player = ZivoreroOutfit.Of(profile);
        playerzivorero.Wear(player);
    }

    protected override void Start()
    {
        if (!Rooms.IsInRoom)
        {
            // The scene opens anew as soon as there is a room.
            if (Rooms.IsConnected)
                OnReadyToMatch();
            else
                Rooms.Connect();
            return;
        }
        circletweenscale.Forward();
        (duel, isHost) = (Rooms.Duel, Rooms.IsMaster);
        if (isHost)
            Rooms.Shut();
        roomManager.Object.Show();
        WWWProcessorManager.CallAPI(
            GameSetting.DOMAIN_NAME + "multi-player-game/player/1",
            WWWProcessorManager.GetApiRequestHeadersWithCurrentLoggedInGameCode(RequestMethodType.GET), t);
        SetUpBoard();
        widthPerJump = flagBarWidth / DuelRules.Steps;
        hadOpponent = Rooms.Players.Count > 1;
        resultPlayerNameLabel.Text = PlayerNames.Shown(Rooms.Me!.Name);
        if (hadOpponent)
            otherName = Rooms.Players.First(static player => player != Rooms.Me).Name;
        else
            BringRobot();
        lounge.Show();
        readyPanel.Show();
    }

    protected internal override void OnReadyToMatch()
    {
        if (duel is null)
            Rooms.Open(1);
    }

    protected internal override void OnRoomJoined() => Rooms.LoadScene(RoomRules.DuelScene);

    /// <summary>The ready button. Goes on in later frames until both flags are there.</summary>
    public void OnClickReadyMultiplayerButton()
    {
        readyPanel.Hide();
        Rooms.FollowsScenes = false;
        if (firstsetup)
            return;
        waitOpponentPanel.Show();
        var flags = Finder.All<OptionAndFlagScript>().ToArray();
        var (own, other) = isHost ? (MasterFlag, OtherFlag) : (OtherFlag, MasterFlag);
        flagPlayerScript = Array.Find(flags, flag => flag.IsMine && flag.Object.Name.Contains(own));
        flag3Script = Array.Find(flags, flag => flag.Object.Name.Contains(other));
        setupagain = flagPlayerScript is null || flag3Script is null;
        if (setupagain)
        {
            if (robot is null && (waited += GameClock.FrameTime) >= Patience)
            {
                BringRobot();
                Rooms.Make(other);
            }
            return;
        }
        firstsetup = true;
        Place(flagPlayerScript!, "You", isOwn: true);
        Place(flag3Script!, "2", isOwn: false);
        flagPlayerScript!.readytostart = true;
        flagPlayerScript.playerusername = Rooms.Me!.Name;
        if (robot is not null)
            RaceRobot();
    }

    /// <summary>Both are ready. This may be told twice, and the first time counts; or too early, by a game that doesn't wait.</summary>
    public void BeginCountdown()
    {
        if (!firstsetup || hasBegun || hasEnded)
            return;
        hasBegun = true;
        StartRoutine(RunCountdown());
    }

    [RoomCall]
    public void sendzivorerodetails(string gender, string[] str)
    {
        if (robot is null)
            DressOpponent(opponent.With(gender, str));
    }

    /// <summary>Their flag goes after this call, unless the robot keeps it.</summary>
    protected internal override void OnPlayerLeft(RoomPlayer player)
    {
        if (duel is null || hasEnded)
            return;
        BringRobot();
        if (firstsetup)
            LetRobotRace();
        else
            Rooms.Make(isHost ? OtherFlag : MasterFlag);
    }

    protected override void Update()
    {
        if (Keys.Pressed(Key.Escape) && !Pointer.EventsIgnored)
            ClickBack();
        if (isCalculateTimer)
            timerScore -= GameClock.FrameTime;
        if (setupagain)
            OnClickReadyMultiplayerButton();
        else if (firstsetup && !hasBegun)
            WaitForOther();
    }

    /// <summary>Keeps the outfit for the own Zivorero, and shows it to the other child.</summary>
    private void t(ResponseStatusType status, string reply)
    {
        if (!this.Exists() || status != ResponseStatusType.SUCCESS ||
            GameJson.ReadOrNull<MultiplayerProfile_Json>(reply)?.data?.player_status is not { current.Length: >= 4 } worn)
            return;
        player = player.With(worn.gender, worn.current[..4]);
        playerzivorero.Wear(player);
        ShowFace(flagPlayerScript, player, isOwn: true);
        if (Rooms.Players.Count > 1)
            CallOthers(nameof(sendzivorerodetails), player.gender, player.arr_CurrentClothes);
    }

    private void WaitForOther()
    {
        if (flagPlayerScript!.readytostart && flag3Script!.readytostart)
        {
            flagPlayerScript.readytostart = false;
            if (isSinglePlayerMode)
                flagPlayerScript.rundown();
            else
                flagPlayerScript.CallRundown();
        }
        else if (!isSinglePlayerMode && (waited += GameClock.FrameTime) >= Patience)
        {
            BringRobot();
            RaceRobot();
        }
    }

    /// <summary>If another child is still here, each goes on against a robot: this one now, and the other one when they are ready.</summary>
    private void RaceRobot()
    {
        LetRobotRace();
        if (Rooms.Players.Count < 2)
            return;
        // It would lead out of the scene.
        roomManager.Object.Hide();
        Rooms.Leave();
    }

    /// <summary>Brings a robot. In place of a child who was there it wears the same, and the child here is told.</summary>
    private void BringRobot()
    {
        otherName = robot = GameRandom.Pick(DuelRobot.randomnames);
        DressOpponent(hadOpponent ? opponent : DuelRobot.Outfit(player.gender));
        if (!hadOpponent)
            return;
        takeoverNotice.Replay();
        narrator.Say("A robot takes over!");
    }

    /// <summary>
    /// Lets the robot race on from where the other flag stands. From now on this duel needs neither room nor connection.
    /// </summary>
    private void LetRobotRace()
    {
        isSinglePlayerMode = true;
        flagPlayerScript!.RoomObject?.TakeOver();
        flag3Script!.RoomObject?.TakeOver();
        // Also if this game had called the countdown already: the call may find the flag gone from the room.
        flagPlayerScript.readytostart = flag3Script.readytostart = true;
        flag3Script.playerusername = robot!;
        if (hasBegun)
            flag3Script.InitalizeFlags(widthPerJump, DuelRules.Steps, $"{currentGrade}");
        flag3Script.OnOffIsCalculatingJump(isCalculateTimer);
    }

    private void Place(OptionAndFlagScript flag, string who, bool isOwn)
    {
        flag.Object.SetParent(flagparent, Keep.Local);
        (flag.Object.LocalScale, flag.Object.LocalPosition) = (System.Numerics.Vector3.One, new(-flagBarWidth / 2f, 0, 0));
        flag.flagObject.Show();
        flag.who.ShowTerm(who);
        ShowFace(flag, isOwn ? player : opponent, isOwn);
    }

    private void DressOpponent(ZivoreroOutfit outfit)
    {
        opponent = outfit;
        opponentzivorero.Wear(outfit);
        robotMarks.Active = robot is not null;
        ShowFace(flag3Script, outfit, isOwn: false);
    }

    /// <summary>On one bar the child's face is above it and the other one below.</summary>
    private void ShowFace(OptionAndFlagScript? flag, ZivoreroOutfit outfit, bool isOwn)
    {
        if (flag is null)
            return;
        var side = isOwn ? 1 : -1;
        flag.face.Picture = DuelArt.Face(outfit, isOwn, isRobot: !isOwn && robot is not null);
        flag.face.At(0, side * 82);
        flag.who.At(114, side * 96);
    }
}
