using System.Globalization;
using Quellmarch.Bosses;
using Quellmarch.Combat;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Toolbox;

// The head throws bombs, some of them with enemies inside.
public partial class FellwrightBossHeadScript
{
    public Template bossAttackBombTemplate = null!;

    /// <summary>How many seconds a bomb flies.</summary>
    public float bombTime = 1.5f;

    public Damage bombDamage = new();
    public PoisonCloudConfiguration poisonCloudConfiguration = new();

    private readonly List<Template> unitsToSpawnOnBombExplosion = [];
    private string[] enemyPackTemplatesNames = new string[10];
    [Setting("spawnbomb_attack?.enemy_packs", null)] private Configuration? bombPacksConfiguration;
    private string enemyPackToSpawn = "";
    private Vector2 targetPosition;

    /// <summary>False unless the head is idle.</summary>
    /// <param name="enemyPack">One of the packs in the settings. For any other name, the bomb is empty.</param>
    public virtual bool AttackBomb(Vector2 target, string enemyPack)
    {
        if (HeadState != BossHeadState.Idle) return false;
        HeadState = BossHeadState.Attack;
        (targetPosition, enemyPackToSpawn) = (target, enemyPack);
        animationController.PlayAnimation(bombAnimationName);
        return true;
    }

    public void OnConfiguration(Configuration configuration)
    {
        ReadSettings(configuration);
        if (configuration.GetConfiguration("spawnbomb_attack", null) is not { } bombs) return;
        DuelDamage.Read(bombs, bombDamage);
        if (bombs.GetConfiguration("gas", null) is { } gas) DuelDamage.Read(gas, poisonCloudConfiguration.poisonCloudDamage, needsRange: false);
    }

    protected virtual void InternalSpawnBombAttack()
    {
        var bomb = PoolManager.Spawn(bossAttackBombTemplate);
        if (bomb == null) return;
        PickPassengers();
        bomb.Get<ParabolaBehaviour>()!.t1 = bombTime;
        bomb.Get<FellwrightBossBombScript>()!.Fire(Object, Transform.Position with { Z = 0 } + spawnOffset, targetPosition.ToVector3(), bombDamage,
            targetable.EnemyPlayers, unitsToSpawnOnBombExplosion, poisonCloudConfiguration);
    }

    private void PickPassengers()
    {
        unitsToSpawnOnBombExplosion.Clear();
        var pack = bombPacksConfiguration?.GetConfiguration(enemyPackToSpawn, null);
        if (pack?.GetKeys() is not { Count: > 0 and var variants }) return;
        var variant = Rng.Range(0, variants).ToString(CultureInfo.InvariantCulture);
        var needed = pack.GetItemsCount<string>(variant);
        if (enemyPackTemplatesNames.Length < needed) enemyPackTemplatesNames = new string[needed];
        var count = pack.GetStringArray(variant, enemyPackTemplatesNames);
        var spawner = UniqueGameObjects.GetCreepSpwaner();
        for (var i = 0; i < count && spawner != null; i++)
            if (spawner.GetTemplate(enemyPackTemplatesNames[i]) is { } template) unitsToSpawnOnBombExplosion.Add(template);
    }
}
