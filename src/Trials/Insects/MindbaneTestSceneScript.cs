using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Heroes;
using Quellmarch.Settings;

namespace Quellmarch.Developer;

/// <summary>
/// A stream of mindbanes and other enemies around an object that jumps from place to place and hurts all of them. Zud-Arud's pole kills
/// with every shot.
/// </summary>
internal sealed class MindbaneTestSceneScript : BaseTestSceneScript
{
    private const int Spread = 150;

    /// <summary>They come to places around this object, and it hurts them.</summary>
    public SceneObject spawnObject = null!;

    /// <summary>The first one is created.</summary>
    public List<Template> templatesToCreate = [];
    public Template enemyTemplate = null!;

    /// <summary>Seconds between two enemies of the first kind, two others, and two hits.</summary>
    public float spawnTime = 0.6f, spawnTime2 = 0.6f, spawnTime3 = 0.6f;

    public Damage testDamage = new() { rangeType = RangeType.Area, areaDamageRange = 999, distributedDamage = true, minDamage = 500, maxDamage = 1000 };

    private readonly List<string> enemies = [Players.PLAYER_1];
    private float timer, timer2, timer3;

    /// <summary>Replaces the usual beginning of such scenes.</summary>
    protected override void OnStart()
    {
        var settings = CreateLauncherSettings();
        var launchers = new List<HeroZudArudLaserLauncherRangeAttackBehaviour>();
        SceneObject.FindAll(launchers);
        foreach (var launcher in launchers) launcher.OnConfiguration(settings);
    }

    protected override void OnPhysicsStep()
    {
        if (IsTime(ref timer, spawnTime)) Create(templatesToCreate[0]);
        if (IsTime(ref timer2, spawnTime2)) Create(enemyTemplate);
        if (!IsTime(ref timer3, spawnTime3)) return;
        Utils.DoDamage(spawnObject, spawnObject.Transform.Position, new DamageParameter { targetPlayers = enemies, damage = testDamage });
        spawnObject.Transform.Place((Rng.InUnitCircle() * Spread).ToVector3());
    }

    private static bool IsTime(ref float timer, float time)
    {
        timer += Time.Delta;
        if (timer < time) return false;
        timer = 0;
        return true;
    }

    private static Configuration CreateLauncherSettings() => Block().i("unitSize", 1).i("targetRangeType", -1)
        .dict("range", Block().f("reload", 0.06f).f("minRange", 0).f("maxRange", 200))
        .dict("damage", Block().f("minDamage", 9999).f("maxDamage", 9999).f("armorPenetration", 0).f("areaDamageRange", 0)
            .i("rangeType", 1).i("damageType", 0).i("targetType", -1).i("movementTargetType", -1));

    private static Configuration Block() => ConfigurationFactory.createConfiguration();

    private void Create(Template template)
    {
        var offset = new Vector2(Rng.Range(-Spread, Spread), Rng.Range(-Spread, Spread));
        template.Instantiate().Transform.Place(spawnObject.Transform.Position + offset.ToVector3());
    }
}
