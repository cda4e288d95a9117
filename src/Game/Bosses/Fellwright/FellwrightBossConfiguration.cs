using System.Numerics;
using System.Text.Json.Serialization;

namespace Quellmarch.Bosses;

/// <summary>How the boss of the Fellwright fights at each place, as its document says. What the scene adds is not in the document.</summary>
public class FellwrightBossConfiguration
{
    public FellwrightBossCurrentLocationConfiguration[] locationConfigurations = [];

    /// <summary>Only part of the format.</summary>
    public float travelBetweenLocationsDuration;

    /// <summary>Above 0 it holds for every stay below the ground, at all places.</summary>
    public float regenerationTime;
}

/// <summary>One place at which the boss comes up.</summary>
public class FellwrightBossCurrentLocationConfiguration
{
    /// <summary>One for each time that it hides here.</summary>
    public FellwrightBossHiddenConfiguration[] hiddenStateConfigurations = [];

    /// <summary>One for each time that it is up here; the last one repeats.</summary>
    public FellwrightBossAttackingConfiguration[] attackingStateConfigurations = [];

    /// <summary>With this much health left it blasts the place, or stops hiding if it is the last one.</summary>
    public float minHealth;

    /// <summary>Seconds for which it then charges the blast.</summary>
    public float minHealthBlastTime;

    /// <summary>With this much it blasts even the last place.</summary>
    public float criticalHealth;

    public bool isLastLocation;

    /// <summary>From the scene.</summary>
    [JsonIgnore] public FellwrightBossStompConfiguration stompConfiguration = new();

    /// <summary>From the scene.</summary>
    [JsonIgnore] public Vector3 blastCenterPosition;
}

/// <summary>One stay above the ground.</summary>
public class FellwrightBossAttackingConfiguration
{
    /// <summary>Seconds.</summary>
    public float time;

    /// <summary>For each throw its number of bombs; the last one repeats.</summary>
    public int[] bombs = [];

    /// <summary>For each throw the passengers; the last ones repeat.</summary>
    public FellwrightBossBombsWithEnemiesConfiguration[] bombsWithEnemies = [];

    /// <summary>Seconds.</summary>
    public float bombsCooldown;

    /// <summary>0 for none, else as often as the cooldown allows.</summary>
    public int stompAttacksCount;

    /// <summary>Seconds.</summary>
    public float stompCooldown;

    /// <summary>It hides when it has lost this part of the health with which it came up.</summary>
    public float damageFactorToHide;

    /// <summary>Seconds, before which it doesn't hide.</summary>
    public float minTimeToHide;

    /// <summary>Below this part of its whole health it hides once more, then never again.</summary>
    public float totalHealthFactorToHide;

    /// <summary>Seconds for which it charges the blast when its time here is over.</summary>
    public float blastTime;

    public int stompExplosionsPerAttack;
}

/// <summary>One stay below the ground.</summary>
public class FellwrightBossHiddenConfiguration
{
    /// <summary>Seconds.</summary>
    public float time;

    /// <summary>Health that it wins back.</summary>
    public float regeneration;

    /// <summary>It never wins back more than this.</summary>
    public float regenerationMaxHealth;

    /// <summary>For each throw its number of bombs; the last one repeats.</summary>
    public int[] bombs = [];

    /// <summary>For each throw the passengers; the last ones repeat.</summary>
    public FellwrightBossBombsWithEnemiesConfiguration[] bombsWithEnemies = [];

    /// <summary>Seconds.</summary>
    public float bombsCooldown;

    /// <summary>Seconds in which it heals; 0 for the whole stay.</summary>
    public float regenerationTime;
}

/// <summary>Enemies that fly along in bombs.</summary>
public class FellwrightBossBombsWithEnemiesConfiguration
{
    /// <summary>Their template.</summary>
    public string enemyName = "";

    public int enemyCountPerBomb;

    /// <summary>How many bombs of a throw carry them.</summary>
    public int bombCount;

    /// <summary>Where they go; empty to leave it to them.</summary>
    public string sendToPatrolZone = "";
}
