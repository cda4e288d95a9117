using Quellmarch.Meta;

namespace Quellmarch.Menus;

/// <summary>The stars below the markers of a planet: one for each difficulty up to the highest at which a stage was won, and three at most.</summary>
public readonly record struct PlanetStars(int Won, int All)
{
    private const int OfStage = 3;

    public PlanetStars(StagesManager stages, Planet planet) : this(0, 0)
    {
        foreach (var stage in stages.GetStageDefinitions().Values)
        {
            if (stage.planet != planet || stage.specialMission) continue;
            All += OfStage;
            if (stages.GetStageProgress(stage.stageId, createIfNotExists: false) is { } progress && progress.IsCompleted())
                Won += Math.Min((int)progress.difficulty + 1, OfStage);
        }
    }
}
