using Tolvik.Desktop;
using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.StageTool;

/// <summary>
/// The command "sheet": a row of pictures for each scene of a game. One right round is played at level 1 and one wrong
/// round at level 5, where the panel with the right answer has the most to show.
/// </summary>
internal sealed class GameSheet(Snapshots snapshots, string scene)
{
    private const int Width = 324;

    /// <summary>So long after it has come, an instruction is in the middle of its move.</summary>
    private const float IntoInstruction = 1;

    private readonly List<Shot> first = [], moments = [], outcomes = [];

    public static int Run(Words words)
    {
        var (folder, file) = (words.Next(), words.Next());
        words.End();
        var scenes = ScenesOf(folder);
        if (scenes.Count == 0)
            throw new InvalidOperationException($"No game has the folder or the scene {folder}");
        using var snapshots = new Snapshots();
        var (rows, isWell) = (new List<Row>(), true);
        foreach (var scene in scenes)
        {
            var sheet = new GameSheet(snapshots, scene);
            isWell &= sheet.PlayRound(level: 1, rightly: true) && sheet.PlayRound(level: 5, rightly: false);
            rows.Add(new(scene, [.. sheet.first, .. sheet.moments, .. sheet.outcomes]));
        }
        Montage.Save(rows, file);
        return isWell ? 0 : 1;
    }

    /// <summary>Those that the menu opens come first.</summary>
    private static List<string> ScenesOf(string folder) =>
    [
        .. from scene in Catalog.Scenes.Values
        where scene.Attribute is PlanetAttribute && (scene.Name == folder || $"{scene.Type.Namespace}.".Contains($".{folder}."))
        orderby PlanetCatalog.All.Any(planet => planet.SceneName == scene.Name) descending
        select scene.Name,
    ];

    private bool PlayRound(int level, bool rightly)
    {
        using var own = new OwnStage(scene, new(level));
        var stage = own.Stage;
        Shot Shoot(string caption) => Shot.Of(snapshots, stage, caption, Width);
        Outcome? outcome = null;
        Shot? panel = null;
        void Hear(string moment)
        {
            if (moment is "instruction" or "tutorial" && first.Count == 0)
            {
                stage.Seconds(IntoInstruction);
                first.Add(Shoot(moment));
            }
            else if (moment == "question 1")
            {
                first.Add(Shoot($"level {level}"));
                outcome = new(() => Shoot($"{(rightly ? "right" : "wrong")}, level {level}"));
                stage.BeforeFrame = outcome.Watch;
                stage.OnMoment = name => moments.AddRange(moments.Exists(shot => shot.Caption == name) ? [] : [Shoot(name)]);
            }
            else if (moment == "right answer" && outcome is not null)
                panel ??= Shoot("answer panel");
        }
        try
        {
            new Playthrough(stage) { Rightly = _ => rightly, WithTutorial = first.Count == 0, OnMoment = Hear }.PlayRounds(1);
            outcomes.AddRange(new[] { outcome?.Height, panel }.OfType<Shot>());
            return !stage.Errors.Any();
        }
        catch (Exception stuck) when (OwnStage.IsStuck(stuck))
        {
            Console.Error.WriteLine($"{scene} at level {level}: {stuck.Message}");
            outcomes.Add(Shoot("STUCK"));
            return false;
        }
    }
}
