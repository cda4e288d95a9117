using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;

namespace Quellmarch.Heroes;

// The pieces that fly out of the pod, and the smoke around it.
public partial class SquadsDropshipScript
{
    private static readonly AttackTarget nobody = new();
    private static readonly Range evenly = new();

    [Authored] private ParticleConfigurationAsset? _smokeParticleAsset = null;

    // The smoke's distance from the pod, the number of clouds, and the seconds from one to the next.
    [Authored] private Range _smokeParticleRange = new();
    [Authored] private int _smokeParticles = 0;
    [Authored] private float _smokeDelayBetweenParticles = 0;

    /// <summary>
    /// The pictures of the pieces, in order. The last one is used for all others. If the list is empty, the pieces keep their own pictures.
    /// </summary>
    [NameOf("sprite")] public List<string> particleSpritesArray = [];

    /// <summary>One of these is picked at random for each piece.</summary>
    [Authored] private List<Template> _projectileTemplates = [];
    [Authored] private int _projectilesCount = 1;
    [Authored] private int _projectilesPerSpawn = 1;
    [Authored] private Range _projectilesSpawnRange = new(20, 50);

    /// <summary>Seconds from one piece to the next. With 0, there is one in each physics step.</summary>
    [Authored] private float _projectilesDelay = 0;

    private readonly List<Vector2> _smokePositions = [], _projectilesPositions = [];

    private IEnumerator<Wait> Smoke()
    {
        yield return Wait.Frame;
        _smokePositions.Clear();
        Utils.RandomizePositionsInCircle(_smokeParticles, _smokeParticleRange, evenly, _smokePositions);
        if (_smokeParticleAsset == null) yield break;
        for (var left = _smokeParticles - 1; left >= 0; left--)
        {
            var place = Transform.Position with { Z = 0 } + _smokePositions[left].ToVector3();
            if (ParticleSystem.Instance.Spawn(Object, place, Vector3.UnitX, _smokeParticleAsset) == null) yield break;
            yield return Wait.Seconds(_smokeDelayBetweenParticles);
        }
    }

    private IEnumerator<Wait> ThrowDebris()
    {
        if (_projectileTemplates.Count == 0) yield break;
        _projectilesPositions.Clear();
        Utils.RandomizePositionsInCircle(_projectilesCount, _projectilesSpawnRange, evenly, _projectilesPositions);
        for (var index = 0; index < _projectilesCount;)
        {
            for (var thrown = 0; thrown < Math.Max(1, _projectilesPerSpawn) && index < _projectilesCount; thrown++) Throw(index++);
            yield return _projectilesDelay > 0 ? Wait.Seconds(_projectilesDelay) : Wait.Physics;
        }
    }

    private void Throw(int index)
    {
        var piece = PoolManager.Spawn(_projectileTemplates[Rng.Range(0, _projectileTemplates.Count)]);
        if (piece == null) return;
        if (particleSpritesArray.Count > 0)
            piece.GetInChildren<NamedSpriteComponent>()!.SetSpriteWithName(particleSpritesArray[Math.Min(index, particleSpritesArray.Count - 1)]);
        var place = Transform.Position with { Z = 0 };
        piece.Get<ParabolaBehaviour>()!.Fire(place, place + _projectilesPositions[index].ToVector3(), nobody);
    }
}
