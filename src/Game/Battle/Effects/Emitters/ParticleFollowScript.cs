namespace Quellmarch.Effects;

/// <summary>Keeps a particle at a moving object for a while. After that, this component is removed and the particle stays.</summary>
public sealed class ParticleFollowScript : Component
{
    [NotAuthored] public System.Numerics.Vector2 offset;

    private readonly Accumulator duration = new() { total = 10 };
    private SceneObject? target;
    private ParticleScript? particle;

    public void Configure(SceneObject target, float time)
    {
        this.target = target;
        duration.total = time;
        duration.Deplete();
    }

    protected override void OnCreate() => particle = Get<ParticleScript>();

    protected override void OnLateFrame()
    {
        duration.Increase(Time.Delta);
        var isOver = duration.IsFull() || (particle != null && !particle.IsRunning);
        if (!isOver && target != null && target.ActiveInScene)
        {
            Transform.SetPosition2(target.Transform.Shown.ToVector2() + offset);
            return;
        }
        target = null;
        Destroy();
    }
}
