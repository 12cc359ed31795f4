using Tolvik.Desktop;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Stage;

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
    private bool isWell = true;

    public static int Run(Words words)
    {
        var (folder, file) = (words.Next(), words.Next());
        words.End();
        var scenes = ScenesOf(folder);
        if (scenes.Count == 0)
            throw new InvalidOperationException($"No game has the folder or the scene {folder}");
        using var snapshots = new Snapshots();
        var (rows, allAreWell) = (new List<Row>(), true);
        foreach (var scene in scenes)
        {
            var sheet = new GameSheet(snapshots, scene);
            if (sheet.ShowInstruction() && sheet.PlayRound(level: 1, rightly: true))
                sheet.PlayRound(level: 5, rightly: false);
            allAreWell &= sheet.isWell;
            rows.Add(new(scene, [.. sheet.first, .. sheet.moments, .. sheet.outcomes]));
        }
        Montage.Save(rows, file);
        return allAreWell ? 0 : 1;
    }

    /// <summary>Those that the menu opens come first.</summary>
    private static List<string> ScenesOf(string folder) =>
    [
        .. from scene in Catalog.Scenes.Values
        where scene.Attribute is PlanetAttribute && (scene.Attribute.Name == folder || $"{scene.Type.Namespace}.".Contains($".{folder}."))
        orderby PlanetCatalog.All.Any(planet => planet.SceneName == scene.Attribute.Name) descending
        select scene.Attribute.Name,
    ];

    /// <summary>A visit of its own: what a tutorial leaves on the stage would lie over the first question.</summary>
    private bool ShowInstruction() => Visit(level: 1, (stage, _) =>
    {
        void Hear(string moment)
        {
            if (moment is "instruction" or "tutorial" && first.Count == 0)
                first.Add(Shoot(stage.Seconds(IntoInstruction), moment));
        }
        var playthrough = new Playthrough(stage) { WithTutorial = true, OnMoment = Hear };
        if (playthrough.ReachQuestion() && stage.Find<IAsks>().IsTutorial)
            Hear("tutorial");
    });

    private bool PlayRound(int level, bool rightly) => Visit(level, (stage, layout) =>
    {
        Outcome? outcome = null;
        Shot? panel = null;
        void Hear(string moment)
        {
            layout.Hear(moment);
            if (moment == "question 1")
            {
                first.Add(Shoot(stage, $"level {level}"));
                outcome = new(() => Shoot(stage, $"{(rightly ? "right" : "wrong")}, level {level}"));
                stage.BeforeFrame = outcome.Watch;
            }
            else if (moment == "right answer")
                panel ??= Shoot(stage, "answer panel");
        }
        stage.OnMoment = name =>
        {
            if (!moments.Exists(shot => shot.Caption == name))
                moments.Add(Shoot(stage, name));
        };
        new Playthrough(stage) { Rightly = _ => rightly, OnMoment = Hear }.PlayRounds(1);
        outcomes.AddRange(new[] { outcome?.Height, panel }.OfType<Shot>());
    });

    /// <summary>False where the game gets stuck; the row then ends with the picture of that.</summary>
    private bool Visit(int level, Action<PlayStage, LayoutWatch> play)
    {
        using var own = new OwnStage(scene, new(level));
        try
        {
            play(own.Stage, own.Layout);
            isWell &= own.IsWell;
            return true;
        }
        catch (Exception stuck) when (OwnStage.IsStuck(stuck))
        {
            Console.Error.WriteLine($"{scene} at level {level}: {stuck.Message}");
            outcomes.Add(Shoot(own.Stage, "STUCK"));
            return isWell = false;
        }
    }

    private Shot Shoot(PlayStage stage, string caption) => Shot.Of(snapshots, stage, caption, Width);
}
