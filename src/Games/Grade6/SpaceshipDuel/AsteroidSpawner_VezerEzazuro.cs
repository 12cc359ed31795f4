using Tolvik.Engine;

namespace Tolvik.Games.Grade6.SpaceshipDuel;

/// <summary>Rocks drift down behind the duel. One that has left comes back from above as another.</summary>
public sealed class AsteroidSpawner_VezerEzazuro : Behaviour
{
    private const float Side = 560, Top = 1300, Bottom = -1100;

    private static readonly (float Least, float Most) Size = (0.3f, 0.75f), Speed = (30, 110);

    public SceneObject[] gameObjectList = [];

    private float[] speeds = [];

    protected override void Start()
    {
        speeds = new float[gameObjectList.Length];
        for (var i = 0; i < speeds.Length; i++)
            Spawn(i, GameRandom.Range(Bottom, Top));
    }

    protected override void Update()
    {
        for (var i = 0; i < speeds.Length; i++)
        {
            var rock = gameObjectList[i];
            rock.LocalPosition -= new System.Numerics.Vector3(0, speeds[i] * GameClock.FrameTime, 0);
            if (rock.Y < Bottom)
                Spawn(i, Top);
        }
    }

    private void Spawn(int i, float y)
    {
        var rock = gameObjectList[i];
        rock.LocalPosition = new(GameRandom.Range(-Side, Side), y, 0);
        rock.LocalScale = new(GameRandom.Range(Size.Least, Size.Most));
        rock.Angle = GameRandom.Range(0f, 360);
        speeds[i] = GameRandom.Range(Speed.Least, Speed.Most);
    }
}
