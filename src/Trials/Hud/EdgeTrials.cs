using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Hud;

namespace Quellmarch.Developer;

/// <summary>Makes things happen out of sight.</summary>
internal sealed class EdgeTrials : Component
{
    private const int Blows = 12;

    /// <summary>Out of the camera's view at the beginning.</summary>
    public HealthBehaviour farStructure = null!;

    /// <summary>The template of a goal's marker, which is shown at this object's position.</summary>
    public Template goalTemplate = null!;

    private readonly Accumulator nextBlow = new() { total = 0.5f };
    private int blowsLeft;
    private ObjectiveIndicatorScript? goal;

    public void HitFarStructure() => blowsLeft = Blows;

    public void SwitchFarGoal()
    {
        if (goal != null) goal.Hide();
        goal = goal != null ? null : PoolManager.Spawn(goalTemplate)!.Get<ObjectiveIndicatorScript>()!;
        if (goal != null) goal.Show(Transform.Position.ToVector2(), null);
    }

    protected override void OnStart() => TrialColumn.Add(this, new Vector2(-130, 130), ("Far attack", HitFarStructure), ("Far goal", SwitchFarGoal));

    protected override void OnPhysicsStep()
    {
        if (blowsLeft == 0 || farStructure == null) return;
        nextBlow.Increase(Time.Delta);
        if (!nextBlow.IsFull()) return;
        nextBlow.Deplete();
        blowsLeft--;
        farStructure.doDamage(new DamageData { damage = farStructure.initHealth / (2 * Blows) });
    }
}
