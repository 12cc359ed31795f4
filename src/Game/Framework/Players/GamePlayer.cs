using Tolvik.Engine;

namespace Tolvik.Game.Framework;

/// <summary>
/// Plays a game in a child's place: for tests and tools, and for the hand of a tutorial, which shows its next press. It stands in the
/// game's folder, its name ends with "Player", and it is found by the game it names, which may be a base that several builds share. It
/// only answers; <see cref="Playthrough"/> does what is alike in all games.
/// </summary>
/// <typeparam name="TGame">The game, whose fields tell where its controls are.</typeparam>
public abstract class GamePlayer<TGame> : GamePlayer where TGame : Behaviour, IAsks
{
    /// <summary>
    /// Answers the question that is on the screen, through the controls alone, up to the submit. Called once for each question,
    /// as soon as the game takes an answer.
    /// </summary>
    /// <param name="rightly">False asks for an answer that the game takes and finds wrong.</param>
    protected abstract void Answer(TGame game, IHand hand, bool rightly);

    /// <summary>What has to be tapped before the game asks, where it shows something of its own: a card, a start button.</summary>
    protected virtual SceneObject? InTheWay(TGame game) => null;

    internal sealed override Type Game => typeof(TGame);

    internal sealed override void Answer(IAsks game, IHand hand, bool rightly) => Answer((TGame)game, hand, rightly);

    internal sealed override SceneObject? InTheWay(IAsks game) => InTheWay((TGame)game);
}

/// <inheritdoc cref="GamePlayer{TGame}"/>
public abstract class GamePlayer
{
    private static readonly Lazy<IReadOnlyDictionary<Type, Type>> ByGame = new(() =>
        Catalog.Kinds<GamePlayer>("Player").ToDictionary(player => Make(player).Game));

    internal abstract Type Game { get; }

    internal abstract void Answer(IAsks game, IHand hand, bool rightly);

    internal abstract SceneObject? InTheWay(IAsks game);

    /// <summary>Who plays this kind of game: the player that names it, or else the nearest of its bases. Null when nobody does.</summary>
    public static GamePlayer? For(Type game)
    {
        for (var kind = game; kind is not null; kind = kind.BaseType)
            if (ByGame.Value.TryGetValue(kind, out var player))
                return Make(player);
        return null;
    }

    private static GamePlayer Make(Type player) => (GamePlayer)Activator.CreateInstance(player, nonPublic: true)!;
}
