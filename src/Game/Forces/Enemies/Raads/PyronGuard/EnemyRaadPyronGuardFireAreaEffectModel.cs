using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;

namespace Quellmarch.Enemies;

/// <summary>Fire that spreads outward ring by ring. The rings that are already burning flare up again with each new one.</summary>
public sealed class EnemyRaadPyronGuardFireAreaEffectModel : AreaEffectModel
{
    [NameOf("sound")] public string fireImpactSoundName = "";
    public float minFireRadius, maxFireRadius;

    /// <summary>The flame in the center.</summary>
    public ParticleConfigurationAsset? mainParticleConfiguration;

    /// <summary>The flames in the rings.</summary>
    public ParticleConfigurationAsset? particlesConfiguration;

    /// <summary>The number of flames in each ring, starting with the innermost.</summary>
    public int[] particleRings = [];

    /// <summary>Seconds until all rings are burning.</summary>
    public float time = 0.12f;
    public Vector3 offset = new(0, 7, 0);
    public float maxRandomOffset = 5;

    private readonly List<Vector2> positionsList = [];
    private IAudiable fireImpactSound = null!;

    public override void Show(AreaEffectBehaviour areaEffect, Action<AreaEffectModel>? onComplete)
    {
        base.Show(areaEffect, onComplete);
        if (mainParticleConfiguration != null) Light(Vector2.Zero, mainParticleConfiguration);
        if (particlesConfiguration != null) Work.Start(this, Spread(particlesConfiguration));
        fireImpactSound.Play(Transform);
    }

    public override void Hide(Action<AreaEffectModel>? onComplete)
    {
        base.Hide(onComplete);
        Report();
    }

    protected override void OnCreate() => fireImpactSound = new AudioHandlerSoundGroup(fireImpactSoundName);

    private IEnumerator<Wait> Spread(ParticleConfigurationAsset flame)
    {
        positionsList.Clear();
        for (var ring = 0; ring < particleRings.Length; ring++)
        {
            yield return Wait.Seconds(time / (particleRings.Length + 1));
            var radius = minFireRadius + (maxFireRadius - minFireRadius) * ring / particleRings.Length;
            Utils.GetPointsInCircle(radius, particleRings[ring], positionsList, Rng.Range(0, MathF.Tau));
            foreach (var place in positionsList) Light(place + (Rng.InUnitCircle() * maxRandomOffset).ApplyGamePerspective(), flame);
        }
    }

    private void Light(Vector2 place, ParticleConfigurationAsset flame) =>
        ParticleSystem.Instance.Spawn(Object, Transform.Position with { Z = 0 } + new Vector3(place, 0) + offset, Vector3.UnitX, flame);
}
