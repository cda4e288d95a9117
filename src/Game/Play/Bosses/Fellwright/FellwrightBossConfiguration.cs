using System.Text.Json.Serialization;

namespace Quellmarch.Bosses;

/// <summary>
/// How the boss of the Fellwright fights at each place, as defined in its document. The values that come from the scene aren't in the
/// document.
/// </summary>
public sealed class FellwrightBossConfiguration
{
    public FellwrightBossCurrentLocationConfiguration[] locationConfigurations = [];

    /// <summary>Part of the format, but not used.</summary>
    public float travelBetweenLocationsDuration;

    /// <summary>If it is above 0, it replaces the value of every stay below the ground, at all places.</summary>
    public float regenerationTime;
}

/// <summary>A place where the boss comes up.</summary>
public sealed class FellwrightBossCurrentLocationConfiguration
{
    /// <summary>One entry for each time that it hides here.</summary>
    public FellwrightBossHiddenConfiguration[] hiddenStateConfigurations = [];

    /// <summary>One entry for each time that it is up here. The last one repeats.</summary>
    public FellwrightBossAttackingConfiguration[] attackingStateConfigurations = [];

    /// <summary>When its health falls to this value, it blasts the place. At the last place, it stops hiding instead.</summary>
    public float minHealth;

    /// <summary>How many seconds it then charges the blast.</summary>
    public float minHealthBlastTime;

    /// <summary>When its health falls to this value, it even blasts the last place.</summary>
    public float criticalHealth;

    public bool isLastLocation;

    /// <summary>Set by the scene.</summary>
    [JsonIgnore] public FellwrightBossStompConfiguration stompConfiguration = new();

    /// <summary>Set by the scene.</summary>
    [JsonIgnore] public Vector3 blastCenterPosition;
}

/// <summary>One stay above the ground.</summary>
public sealed class FellwrightBossAttackingConfiguration
{
    /// <summary>Seconds.</summary>
    public float time;

    /// <summary>The number of bombs in each throw. The last one repeats.</summary>
    public int[] bombs = [];

    /// <summary>The enemies on board in each throw. The last entry repeats.</summary>
    public FellwrightBossBombsWithEnemiesConfiguration[] bombsWithEnemies = [];

    /// <summary>Seconds.</summary>
    public float bombsCooldown;

    /// <summary>0 for no attacks. Otherwise it attacks as often as the cooldown allows.</summary>
    public int stompAttacksCount;

    /// <summary>Seconds.</summary>
    public float stompCooldown;

    /// <summary>It hides when it has lost this share of the health that it came up with.</summary>
    public float damageFactorToHide;

    /// <summary>Seconds that must pass before it can hide.</summary>
    public float minTimeToHide;

    /// <summary>When its health falls below this share of the maximum, it hides one more time, and then never again.</summary>
    public float totalHealthFactorToHide;

    /// <summary>How many seconds it charges the blast when its time here is over.</summary>
    public float blastTime;

    /// <summary>Only for <see cref="FellwrightBossControllerImplementation.CreateRandomStompAttacks"/>, which no battle calls by itself.</summary>
    public int stompExplosionsPerAttack;
}

/// <summary>One stay below the ground.</summary>
public sealed class FellwrightBossHiddenConfiguration
{
    /// <summary>Seconds.</summary>
    public float time;

    /// <summary>The health that it regains.</summary>
    public float regeneration;

    /// <summary>Its health can't regenerate beyond this value.</summary>
    public float regenerationMaxHealth;

    /// <summary>The number of bombs in each throw. The last one repeats.</summary>
    public int[] bombs = [];

    /// <summary>The enemies on board in each throw. The last entry repeats.</summary>
    public FellwrightBossBombsWithEnemiesConfiguration[] bombsWithEnemies = [];

    /// <summary>Seconds.</summary>
    public float bombsCooldown;

    /// <summary>Seconds until it has regained its health; 0 for the whole stay.</summary>
    public float regenerationTime;
}

/// <summary>The enemies that fly along in bombs.</summary>
public sealed class FellwrightBossBombsWithEnemiesConfiguration
{
    /// <summary>The name of their template.</summary>
    public string enemyName = "";

    public int enemyCountPerBomb;

    /// <summary>How many bombs of a throw carry them.</summary>
    public int bombCount;

    /// <summary>The zone that they go to. If it is empty, they decide for themselves.</summary>
    public string sendToPatrolZone = "";
}
