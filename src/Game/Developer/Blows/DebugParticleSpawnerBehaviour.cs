using Quellmarch.Engine;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Developer;

/// <summary>Leaves a picture that doesn't move wherever it is, with each physics step. They stay for ever.</summary>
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
