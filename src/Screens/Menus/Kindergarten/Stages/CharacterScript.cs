using Tolvik.Engine;

namespace Tolvik.Screens.Menus;

/// <summary>The child on a planet's map.</summary>
public sealed class CharacterScript : Behaviour
{
    public enum CharacterState { IDLE, WALKING, DENY }

    public const string Idle = "CharacterIdle 1", Run = "CharacterRun", Deny = "CharacterDeny";

    public AudioClip? s_walk;

    [NotCopied] public CharacterState charState;
    [NotCopied] public float lastX;

    [NotCopied] private Animator figure;
    [NotCopied] private AudioSource steps;

    /// <summary>The girl is the first child of the object, the boy the second.</summary>
    public void setGender(bool isMale)
    {
        Object.Child(0).Active = !isMale;
        Object.Child(1).Active = isMale;
        figure = Object.Child(isMale ? 1 : 0).Need<Animator>();
    }

    protected override void OnCreated()
    {
        steps = Object.Need<AudioSource>();
        setGender(false);
    }

    protected override void Start() => lastX = Object.X;

    protected override void Update()
    {
        switch (charState)
        {
            case CharacterState.IDLE:
                figure.Play(Idle);
                break;
            case CharacterState.DENY:
                figure.Play(Deny);
                break;
            default:
                figure.Play(Run);
                var x = Object.X;
                Object.LocalScale = new(x < lastX ? 1 : -1, 1, 1);
                lastX = x;
                if (!steps.IsSounding && s_walk is not null)
                    steps.PlayOneShot(s_walk);
                break;
        }
    }
}
