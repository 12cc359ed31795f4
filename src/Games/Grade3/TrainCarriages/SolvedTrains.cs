using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.TrainCarriages;

/// <summary>The same trains on the answer panel, with as many people in each carriage.</summary>
public sealed class SolvedTrains : Behaviour
{
    private const float Room = 880, Largest = 0.92f;

    public SceneObject trains;
    public Train train1, train2;

    /// <summary>Below them, the whole division.</summary>
    public Label sum;

    /// <summary>Who sits in them.</summary>
    public Cast.Creature[] people = [];

    public void Show(Sharing sharing)
    {
        sum.Text = Sums.Write($"{sharing.Sum}=?", $"{sharing.Each}") + sharing.Rest;
        trains.LocalScale = new(Math.Min(Largest, Room / (Train.Pitch * (sharing.InFirstTrain + 1))));
        Fill(train1, sharing.InFirstTrain, sharing.Each);
        Fill(train2, sharing.InSecondTrain, sharing.Each);
    }

    private void Fill(Train train, int carriages, int each)
    {
        train.Object.Active = carriages > 0;
        train.PutTogether(carriages);
        train.Centre();
        foreach (var (i, carriage) in train.Shown.Index())
            carriage.Show([.. Enumerable.Range(i, each).Select(place => people[place % people.Length])]);
    }
}
