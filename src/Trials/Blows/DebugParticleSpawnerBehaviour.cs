using Quellmarch.Engine.Sprites;

namespace Quellmarch.Developer;

/// <summary>Leaves a picture at its position in each physics step. The pictures stay forever.</summary>
internal sealed class DebugParticleSpawnerBehaviour : Component
{
    public Template particle = null!;

    protected override void OnStart() => Work.Start(this, SpawnParticle());

    private IEnumerator<Wait> SpawnParticle()
    {
        while (true)
        {
            var copy = particle.Instantiate();
            copy.Transform.Place(Transform.Position);
            copy.Get<SpriteAnimator>()?.Destroy();
            yield return Wait.Physics;
        }
    }
}
