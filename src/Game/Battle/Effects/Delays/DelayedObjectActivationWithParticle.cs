namespace Quellmarch.Effects;

/// <summary>Shows a particle shortly before the object is enabled.</summary>
public sealed class DelayedObjectActivationWithParticle : DelayedObjectActivation
{
    private ProjectileParticleConfiguration activationEffect = new();
    private float effectDelay;
    private bool effectOnFloor;

    public void ConfigureActivationEffect(in ProjectileParticleConfiguration activationEffect, float effectDelay, bool onFloor) =>
        (this.activationEffect, this.effectDelay, effectOnFloor) = (activationEffect, effectDelay, onFloor);

    protected override void OnPhysicsStep()
    {
        base.OnPhysicsStep();
        if (effectDelay <= 0 || target == null) return;
        effectDelay -= Time.Delta;
        if (effectDelay > 0) return;
        var place = target.Transform.Position;
        if (effectOnFloor) place.Z = 0;
        ParticleSystem.Instance.Spawn(Object, place, Vector3.Zero, activationEffect, 1);
    }
}
