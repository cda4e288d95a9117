
namespace Quellmarch.Developer;

/// <summary>The jobs for which squads are compared.</summary>
public sealed class JobsDataAsset : DataAsset
{
    public List<JobMoment> moments = [];
}

/// <summary>A stage of the campaign, with the squads that the player has by then.</summary>
public sealed class JobMoment
{
    public int stage;
    public List<Job> jobs = [];
}
