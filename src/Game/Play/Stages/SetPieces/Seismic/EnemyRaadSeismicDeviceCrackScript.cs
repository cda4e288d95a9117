using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Stages;

/// <summary>A crack in the ground. It is only visible when the ground shakes. After <see cref="CrackAndStay"/>, it stays visible.</summary>
[Requires(typeof(Sprite))]
public sealed class EnemyRaadSeismicDeviceCrackScript : Component
{
    private const int RockSpread = 10;

    /// <summary>Seconds until it has faded.</summary>
    public float time = 1;

    /// <summary>Rocks that lie around permanent cracks.</summary>
    public List<ParticleConfigurationAsset> particleConfigList = [];
    public int rocksToSpawn = 3;

    private Sprite sprite = null!;

    public void Crack()
    {
        Work.Cancel(Object);
        sprite.Alpha = 1;
        Tween.Alpha(Object, 0, time);
    }

    public void CrackAndStay()
    {
        Work.Cancel(Object);
        sprite.Alpha = 1;
        if (particleConfigList.Count == 0) return;
        var middle = Transform.Position with { Z = 0 };
        for (var i = 0; i < rocksToSpawn; i++)
        {
            var offset = new Vector3(Rng.Range(-RockSpread, RockSpread), Rng.Range(-RockSpread, RockSpread), 0);
            ParticleSystem.Instance.Spawn(Object, middle + offset, Vector3.UnitX, particleConfigList[Rng.Range(0, particleConfigList.Count)]);
        }
    }

    protected override void OnCreate() => sprite = Get<Sprite>()!;

    protected override void OnEnable() => sprite.Alpha = 0;
}
