using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>A lane of the damage field where a squad does a job.</summary>
internal abstract class JobLane
{
    protected const float FightSeconds = 40; // some attacks grow for a quarter of a minute

    /// <summary>How well the job was done so far. More is better.</summary>
    public float Result { get; protected set; }

    public bool IsOver { get; protected set; }

    /// <param name="squad">Null to see what the rangers do without it.</param>
    public static JobLane Open(DamageField field, Job job, SquadKind? squad) =>
        job.kind == JobKind.Hurt ? new HurtLane(field, job, squad) : new CrowdLane(field, job, squad);

    /// <param name="time">The seconds since the beginning.</param>
    public abstract void Step(float time);
}
